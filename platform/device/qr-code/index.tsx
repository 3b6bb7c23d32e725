import { Svg, shapeOf } from '@app/device/svg'
import { type ReactElement, useMemo } from 'react'
import { View } from 'react-native'
import { drawQrCode } from './drawQrCode'

type Props = { value: string; size: number; color?: string; backgroundColor?: string }

const Path = shapeOf('path')

/** Renders nothing if the value is empty or too long. */
export function QrCode({ value, size, color = 'black', backgroundColor = 'white' }: Props): ReactElement | null {
  const code = useMemo(() => drawQrCode(value), [value])
  if (!code) return null
  return (
    <View style={{ width: size, height: size, backgroundColor }}>
      <Svg width={size} height={size} viewBox={`0 0 ${code.size} ${code.size}`}>
        <Path d={code.drawing} fill={color} />
      </Svg>
    </View>
  )
}
