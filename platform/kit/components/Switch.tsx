import { Switch as NativeSwitch, type SwitchProps as NativeSwitchProps, Platform } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { contrast } from '../style/look'
import { themeColour } from '../style/variables'
import { forScreenReaders, type Kit } from './kitProps'

export type SwitchProps = Kit<Omit<NativeSwitchProps, 'value' | 'onValueChange'>> & {
  value: boolean
  onValueChange: (value: boolean) => void
  /** Colour of the track while the switch is off. `onTintColor` is its colour while the switch is on. */
  tintColor?: string
  onTintColor?: string
}

/** Always shows `value`. If the parent doesn't change `value` after a press, the switch moves back. */
export const Switch = bindStyle('brivola.ui.Switch')<SwitchProps>(
  ({ style, styleName, tintColor, onTintColor, thumbColor, children, ...props }) => {
    const onTrack = onTintColor ?? style.onTintColor
    const usualThumb = thumbColor ?? style.thumbColor ?? undefined
    // Without this, black-and-white clients would have a white thumb on a white track.
    const isInvisible = props.value && (contrast(usualThumb ?? '#FFFFFF', onTrack) ?? 21) < 1.3
    const thumb = isInvisible ? themeColour('backgroundColor') : usualThumb
    return (
      <NativeSwitch
        {...forScreenReaders(props)}
        {...(Platform.OS === 'web' && { activeThumbColor: thumb ?? '#FFFFFF' })}
        trackColor={{ false: tintColor ?? style.tintColor, true: onTrack }}
        thumbColor={thumb}
        style={leafStyle({ ...style, tintColor: null })}
      />
    )
  },
)
