import { Svg, shapeOf } from '@app/device/svg'
import { type ReactElement, useMemo } from 'react'
import { View } from 'react-native'
import { drawQrCode } from './drawQrCode'

type Props = { value: string; size: number; color?: string; backgroundColor?: string }

const Path = shapeOf('path')

/** Scanners need this much white around the code, in squares of the code. */
const EDGE = 2

/** Renders nothing if the value is empty or too long. */
export function QrCode({ value, size, color = 'black', backgroundColor = 'white' }: Props): ReactElement | null {
  const code = useMemo(() => drawQrCode(value), [value])
  if (!code) return null
  const edge = (EDGE * size) / code.size
  const outerSize = size + 2 * edge
  return (
    // The negative margin keeps the code in its place.
    <View style={{ width: outerSize, height: outerSize, margin: -edge, padding: edge, backgroundColor }}>
      <Svg width={size} height={size} viewBox={`0 0 ${code.size} ${code.size}`}>
        <Path d={code.drawing} fill={color} />
      </Svg>
    </View>
  )
}
