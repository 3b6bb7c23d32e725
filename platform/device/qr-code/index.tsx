import { Svg, shapeOf } from '@app/device/svg'
import { type ReactElement, useMemo } from 'react'
import { View } from 'react-native'
import { drawQrCode } from './drawQrCode'

type Props = {
  value: string
  /** Includes the white edge. */
  size: number
  color?: string
  backgroundColor?: string
}

const Path = shapeOf('path')

/** Scanners need this much white around the code, in squares of the code. */
const EDGE = 2

/** Renders nothing if the value is empty or too long. */
export function QrCode({ value, size, color = 'black', backgroundColor = 'white' }: Props): ReactElement | null {
  const code = useMemo(() => drawQrCode(value), [value])
  if (!code) return null
  const squares = code.size + 2 * EDGE
  return (
    <View style={{ width: size, height: size, backgroundColor }}>
      <Svg width={size} height={size} viewBox={`${-EDGE} ${-EDGE} ${squares} ${squares}`}>
        <Path d={code.drawing} fill={color} />
      </Svg>
    </View>
  )
}
