import { useTap } from '@app/device/double-tap'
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
import { keysThatPress } from './keysThatPress'
import { forScreenReaders, type Kit } from './kitProps'
import { columnByDefault } from './View'

const asButton = { accessibilityRole: 'button' } as const

/** A touch area of at least 44 × 44 points. If the areas of two buttons overlap, each button still reacts at its own centre. */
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

/** Replaces `hitSlop`, which browsers don't support: an invisible view inside the button that extends beyond its edges. */
const TouchArea = ({ slop }: { slop: number | Insets }) => (
  <View style={{ position: 'absolute', zIndex: -1, ...(typeof slop === 'number' ? thumbSized : beyond(slop)) }} />
)

export type TouchableProps = Kit<TouchableOpacityProps>

/** A pressable box. While pressed, it shows a ripple if its style defines one (only on Android). Otherwise, it fades. */
export function Touchable({ style, styleName, activeOpacity, children, onPress, ...props }: TouchableProps & { style: Style }) {
  const tap = useTap(onPress)
  const pressable = { ...keysThatPress, ...forScreenReaders({ ...asButton, ...props }), onPress: tap }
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

export const TouchableOpacity = bindStyle('brivola.ui.TouchableOpacity', columnByDefault)<TouchableProps>(Touchable)
