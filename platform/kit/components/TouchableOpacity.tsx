import { useTap } from '@app/device/double-tap'
import type { KeyboardEvent } from 'react'
import {
  TouchableOpacity as NativeTouchableOpacity,
  Platform,
  TouchableNativeFeedback,
  type TouchableOpacityProps,
  View,
} from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Style } from '../style/merge'
import { forScreenReaders, type Kit } from './kitProps'
import { columnByDefault } from './View'

function pressWithSpace(event: KeyboardEvent<HTMLElement>): void {
  const { key, repeat, target, currentTarget } = event
  if (key !== ' ' || target !== currentTarget || ['button', 'link'].includes(currentTarget.role ?? '')) return
  // The page would scroll.
  event.preventDefault()
  if (!repeat) currentTarget.click()
}

/** react-native-web lets the space bar press buttons; check boxes, radio buttons and menus need it just as much. */
const spaceKey = Platform.OS === 'web' ? { onKeyDownCapture: pressWithSpace } : undefined

const asButton = { accessibilityRole: 'button' } as const

export type PressedProps = Kit<TouchableOpacityProps>

/** A box that answers to a press: with the ripple that its style names, which only Android has, else by growing paler. */
export function Pressed({ style, styleName, activeOpacity, children, onPress, ...props }: PressedProps & { style: Style }) {
  const tap = useTap(onPress)
  const pressable = { ...spaceKey, ...forScreenReaders({ ...asButton, ...props }), onPress: tap }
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
    <NativeTouchableOpacity {...pressable} activeOpacity={opacity} style={leafStyle(style)}>
      {children}
    </NativeTouchableOpacity>
  )
}

export const TouchableOpacity = bindStyle('brivola.ui.TouchableOpacity', columnByDefault)<PressedProps>(Pressed)
