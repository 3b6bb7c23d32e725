import { Switch as NativeSwitch, type SwitchProps as NativeSwitchProps, Platform } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { include, type Style } from '../style/merge'
import { themeColour, variable } from '../style/variables'
import { forScreenReaders, type Kit } from './kitProps'

export type SwitchProps = Kit<Omit<NativeSwitchProps, 'value' | 'onValueChange'>> & {
  value: boolean
  onValueChange: (value: boolean) => void
  /** The track while off, and while on. */
  tintColor?: string
  onTintColor?: string
}

/** Shows `value` alone: a change that the owner refuses snaps back. */
export const Switch = bindStyle('brivola.ui.Switch')(
  ({ style, styleName, tintColor, onTintColor, thumbColor, children, ...props }: SwitchProps) => {
    const thumb = thumbColor ?? style.thumbColor ?? undefined
    return (
      <NativeSwitch
        {...forScreenReaders(props)}
        {...(Platform.OS === 'web' && { activeThumbColor: thumb ?? '#FFFFFF' })}
        trackColor={{ false: tintColor ?? style.tintColor, true: onTintColor ?? style.onTintColor }}
        thumbColor={thumb}
        style={leafStyle({ ...style, tintColor: null })}
      />
    )
  },
)

export const switchEntries = (): Style => ({
  'brivola.ui.Switch': {
    [include]: ['guttersMargin'],
    onTintColor: themeColour('featuredColor'),
    tintColor: themeColour('lineColor'),
    // iOS and the browser draw a white thumb by themselves.
    thumbColor: Platform.OS === 'android' ? variable('text.color') : undefined,
  },
})
