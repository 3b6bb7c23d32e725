import { CodePicture } from '@app/device/code-picture'
import { type ReactElement, useMemo } from 'react'
import { drawQrCode } from './drawQrCode'

type Props = {
  value: string
  /** Includes the white edge. */
  size: number
  color?: string
  backgroundColor?: string
}

/** Scanners need this much white around the code, in squares of the code. */
const EDGE = 2

/** Renders nothing if the value is empty or too long. */
export function QrCode({ value, size, color, backgroundColor = 'white' }: Props): ReactElement | null {
  const code = useMemo(() => drawQrCode(value), [value])
  if (!code) return null
  const squares = code.size + 2 * EDGE
  return (
    <CodePicture
      name="QR code"
      width={size}
      height={size}
      area={[-EDGE, -EDGE, squares, squares]}
      drawing={code.drawing}
      color={color}
      backgroundColor={backgroundColor}
    />
  )
}
