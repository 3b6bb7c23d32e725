import { CodePicture } from '@app/device/code-picture'
import { type ReactElement, useMemo } from 'react'
import { drawBars, encodeBars } from './encodeBars'

type Props = {
  value: string
  format?: string
  height?: number
  /** If the barcode and the empty space beside it would be wider than this, its bars become narrower. */
  maxWidth?: number
  singleBarWidth?: number
  lineColor?: string
  backgroundColor?: string
}

/** Scanners need this much empty space on each side, in bars. */
const EDGE = 10

/** Renders nothing if the value can't be encoded. */
export function Barcode(props: Props): ReactElement | null {
  const { value, format = 'CODE128', height = 100, maxWidth = Number.POSITIVE_INFINITY, singleBarWidth = 2 } = props
  const bars = useMemo(() => encodeBars(value, format), [value, format])
  if (!bars) return null
  const parts = bars.length + 2 * EDGE
  const width = Math.min(parts * singleBarWidth, maxWidth)
  return (
    <CodePicture
      name="Barcode"
      width={width}
      height={height}
      area={[-EDGE, 0, parts, height]}
      drawing={drawBars(bars, height)}
      color={props.lineColor}
      backgroundColor={props.backgroundColor ?? 'white'}
    />
  )
}
