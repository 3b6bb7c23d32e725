import { Animated, type TextProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'
import { textDefaults } from './textDefaults'

/** A text whose style may hold animated values. */
export const AnimatedText = bindStyle('brivola.ui.Text')(({ style, styleName, ...props }: Kit<TextProps>) => (
  <Animated.Text {...textDefaults()} {...forScreenReaders(props)} style={leafStyle(style)} />
))
