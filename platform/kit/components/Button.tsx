import { Children } from 'react'
import { View, type ViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { forScreenReaders, type Kit } from './kitProps'
import { Text } from './Text'
import { Touchable, type TouchableProps } from './TouchableOpacity'
import { rowByDefault } from './View'

const namesFromProps = (props: TouchableProps) => (props.disabled ? `disabled ${rowByDefault(props)}` : rowByDefault(props))

/** Extra touch area around buttons without padding. Their icon alone is too small for a thumb. */
const ICON_HIT_SLOP = 12
/** Buttons are at least 40 points high. This extra area above and below makes the touchable area 44 points high. */
const BUTTON_HIT_SLOP = 2

/** Strings inside are drawn as `Text`, so that they get the button's colour. */
export const Button = bindStyle(
  'brivola.ui.Button',
  namesFromProps,
)<TouchableProps>(({ children, ...props }) => (
  <Touchable hitSlop={/\btight\b/.test(props.styleName ?? '') ? ICON_HIT_SLOP : BUTTON_HIT_SLOP} {...props}>
    {Children.map(children, child => (typeof child === 'string' || typeof child === 'number' ? <Text>{child}</Text> : child))}
  </Touchable>
))

type ButtonGroupProps = Kit<ViewProps> & { shadow?: boolean; gutter?: 'sm' | 'md' | 'lg' }

const groupNames = (props: ButtonGroupProps) =>
  `${rowByDefault(props)} gap-${props.gutter ?? 'sm'}${props.shadow ? ' shadow' : ''}`

export const ButtonGroup = bindStyle(
  'brivola.ui.ButtonGroup',
  groupNames,
)<ButtonGroupProps>(({ shadow, gutter, style, styleName, ...props }) => (
  <View {...forScreenReaders(props)} style={leafStyle(style)} />
))
