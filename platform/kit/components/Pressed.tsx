import { TouchableNativeFeedback, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders } from './forScreenReaders'
import type { Kit } from './kitProps'
import { spaceKey } from './spaceKey'

export type PressedProps = Kit<TouchableOpacityProps>

/** A box that answers to a press: with the ripple that its style names, which only Android has, else by growing paler. */
export function Pressed({ style, styleName, activeOpacity, children, ...props }: PressedProps) {
  const pressable = { accessibilityRole: 'button', ...spaceKey, ...forScreenReaders(props) } as const
  const ripple = style.touchableNativeFeedback?.background
  if (ripple) {
    return (
      <TouchableNativeFeedback {...pressable} background={ripple}>
        <View style={leafStyle(style)}>{children}</View>
      </TouchableNativeFeedback>
    )
  }
  const opacity = activeOpacity ?? style.touchableOpacity?.activeOpacity ?? 0.8
  return (
    <TouchableOpacity {...pressable} activeOpacity={opacity} style={leafStyle(style)}>
      {children}
    </TouchableOpacity>
  )
}
