import { Svg, shapeOf } from '@app/device/svg'
import { View } from 'react-native'
import type { CodePictureProps } from './props'

const Path = shapeOf('path')

/** Draws a QR code or barcode. */
export const CodePicture = ({ name, width, height, area, drawing, color = 'black', backgroundColor }: CodePictureProps) => (
  <View accessible accessibilityRole="image" accessibilityLabel={name} style={{ width, height, backgroundColor }}>
    <Svg width={width} height={height} viewBox={area.join(' ')} preserveAspectRatio="none">
      <Path d={drawing} fill={color} />
    </Svg>
  </View>
)
