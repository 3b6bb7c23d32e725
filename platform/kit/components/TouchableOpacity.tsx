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
  // The page would scroll.
  event.preventDefault()
  if (!repeat) currentTarget.click()
}

/** react-native-web lets the space bar press buttons; check boxes, radio buttons and menus need it just as much. */
const spaceKey = Platform.OS === 'web' ? { onKeyDownCapture: pressWithSpace } : undefined

const asButton = { accessibilityRole: 'button' } as const

/** As large as a thumb, around the middle of what is drawn: neighbours keep their own middle. */
const asThumb = {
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

/** Browsers know no `hitSlop`: there this lies behind what is drawn and hands its clicks on. */
const TouchArea = ({ slop }: { slop: number | Insets }) => (
  <View style={{ position: 'absolute', zIndex: -1, ...(typeof slop === 'number' ? asThumb : beyond(slop)) }} />
)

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
      {Platform.OS === 'web' && props.hitSlop ? <TouchArea slop={props.hitSlop} /> : null}
      {children}
    </NativeTouchableOpacity>
  )
}

export const TouchableOpacity = bindStyle('brivola.ui.TouchableOpacity', columnByDefault)<PressedProps>(Pressed)
