import { Svg, shapeOf } from '@app/device/svg'
import { type ReactElement, useMemo } from 'react'
import { View } from 'react-native'
import { drawBars, encodeBars } from './encodeBars'

type Props = {
  value: string
  format?: string
  height?: number
  /** If the barcode would be wider than this, its bars become narrower. */
  maxWidth?: number
  singleBarWidth?: number
  lineColor?: string
  backgroundColor?: string
}

const Path = shapeOf('path')

/** Renders nothing if the value can't be encoded. */
export function Barcode(props: Props): ReactElement | null {
  const { value, format = 'CODE128', height = 100, maxWidth = Number.POSITIVE_INFINITY, singleBarWidth = 2 } = props
  const bars = useMemo(() => encodeBars(value, format), [value, format])
  if (!bars) return null
  const width = Math.min(bars.length * singleBarWidth, maxWidth)
  return (
    <View style={{ width, height, backgroundColor: props.backgroundColor }}>
      <Svg width={width} height={height} viewBox={`0 0 ${bars.length} ${height}`} preserveAspectRatio="none">
        <Path d={drawBars(bars, height)} fill={props.lineColor ?? 'black'} />
      </Svg>
    </View>
  )
}
