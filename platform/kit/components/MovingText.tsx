import { Animated } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { type TextProps, textProps } from './Text'

export const MovingText = bindStyle('brivola.ui.Text')<TextProps>(({ style, styleName, ...props }) => (
  <Animated.Text {...textProps(props)} style={leafStyle(style)} />
))
