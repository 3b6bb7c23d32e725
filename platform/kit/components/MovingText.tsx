import { Animated } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './kitProps'
import { type TextProps, textDefaults } from './Text'

export const MovingText = bindStyle('brivola.ui.Text')<TextProps>(({ style, styleName, ...props }) => (
  <Animated.Text {...textDefaults()} {...forScreenReaders(props)} style={leafStyle(style)} />
))
