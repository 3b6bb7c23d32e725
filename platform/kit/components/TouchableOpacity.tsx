import { useTap } from '@app/device/double-tap'
import type { KeyboardEvent } from 'react'
import {
  type Insets,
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
  // Otherwise, the page would scroll.
  event.preventDefault()
  if (!repeat) currentTarget.click()
}

/** react-native-web presses only buttons and links with the space bar. This adds it for check boxes, radio buttons and menus. */
const spaceKey = Platform.OS === 'web' ? { onKeyDownCapture: pressWithSpace } : undefined

const asButton = { accessibilityRole: 'button' } as const

/** A touch area of at least 44 points around the centre, so that close neighbours each keep their own centre. */
const thumbSized = {
  top: '50%',
  left: '50%',
  width: '100%',
  height: '100%',
  minWidth: 44,
  minHeight: 44,
  transform: [{ translateX: '-50%' }, { translateY: '-50%' }],
} as const

const beyond = ({ top = 0, right = 0, bottom = 0, left = 0 }: Insets) => ({
  top: -top,
  right: -right,
  bottom: -bottom,
  left: -left,
})

/** Browsers don't support `hitSlop`. This view extends the touch area behind the button, and passes clicks on to it. */
const TouchArea = ({ slop }: { slop: number | Insets }) => (
  <View style={{ position: 'absolute', zIndex: -1, ...(typeof slop === 'number' ? thumbSized : beyond(slop)) }} />
)

export type PressedProps = Kit<TouchableOpacityProps>

/** A pressable box. Shows a ripple if its style defines one, which only Android supports. Otherwise it fades. */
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
      {Platform.OS === 'web' && props.hitSlop ? <TouchArea slop={props.hitSlop} /> : null}
      {children}
    </NativeTouchableOpacity>
  )
}

export const TouchableOpacity = bindStyle('brivola.ui.TouchableOpacity', columnByDefault)<PressedProps>(Pressed)
