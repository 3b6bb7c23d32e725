import { useState } from 'react'
import {
  TextInput as NativeTextInput,
  type TextInputProps as NativeTextInputProps,
  View as NativeView,
  Platform,
  type ViewProps,
} from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import type { Style } from '../style/merge'
import { type TextKind, textKinds } from '../typed'
import { forScreenReaders, type Kit } from './kitProps'
import { textDefaults } from './Text'
import { View } from './View'

export type TextInputProps = Kit<NativeTextInputProps> & {
  /** What is typed here. What else the field is told wins over what follows from that. */
  kind?: TextKind
  /** Frames the field by `withBorder` while it has the focus and by `withoutBorder` otherwise. */
  focusHighlight?: boolean
}

/** Inside the field: the browser's own ring has a white edge, which glares in dark themes and is cut off beside full-width fields. */
const focusRing = Platform.OS === 'web' && ({ outlineStyle: 'solid', outlineWidth: 2, outlineOffset: -2 } as const)

const places: Record<string, string> = { 'postal-address-locality': 'address-level2', 'postal-address-region': 'address-level1' }
/** Browsers fill in the same things under other names. */
const asInBrowsers = (name: TextInputProps['autoComplete']) =>
  Platform.OS === 'web' && places[name!] ? (places[name!] as typeof name) : name

/** The customer sees what he has typed, the owner of the field gets what counts of it. */
function useTypedText(kind: TextKind, { value, maxLength, onChangeText }: NativeTextInputProps): NativeTextInputProps {
  const { clean, isShownClean } = textKinds[kind]
  const [typed, setTyped] = useState('')
  // The limit counts what is left: a code of six digits may be pasted with a blank.
  if (isShownClean) {
    return { value, maxLength: undefined, onChangeText: text => onChangeText?.(clean(text).slice(0, maxLength)) }
  }
  return {
    // What somebody else makes of it wins.
    value: value !== undefined && clean(typed) === value ? typed : value,
    maxLength,
    onChangeText(text) {
      setTyped(text)
      onChangeText?.(clean(text))
    },
  }
}

/** Below this size the browsers of iPhones enlarge the whole page at each field. */
const LEAST_IN_BROWSERS = 16
const inBrowsers = ({ fontSize }: Style) => Platform.OS === 'web' && { fontSize: Math.max(fontSize ?? 0, LEAST_IN_BROWSERS) }

export const TextInput = bindStyle('brivola.ui.TextInput')<TextInputProps>(
  ({ kind = 'text', focusHighlight, style, styleName, onFocus, onBlur, ...given }) => {
    const props = { ...textKinds[kind].typing, ...given }
    const text = useTypedText(kind, given)
    const [isFocused, setFocused] = useState(false)
    const border: Style | undefined = isFocused ? style.withBorder : style.withoutBorder
    return (
      <NativeTextInput
        placeholderTextColor={style.placeholderTextColor}
        selectionColor={style.selectionColor}
        underlineColorAndroid={style.underlineColorAndroid}
        {...textDefaults()}
        {...forScreenReaders(props)}
        {...text}
        autoComplete={asInBrowsers(props.autoComplete)}
        onFocus={event => {
          setFocused(true)
          onFocus?.(event)
        }}
        onBlur={event => {
          setFocused(false)
          onBlur?.(event)
        }}
        style={[leafStyle(style), inBrowsers(style), isFocused && focusRing, focusHighlight && border && leafStyle(border)]}
      />
    )
  },
)

/** A field with its caption. The inner view is what the app style's rules for fields in a group go by. */
export const FormGroup = bindStyle('brivola.ui.FormGroup')<Kit<ViewProps>>(({ style, styleName, children, ...props }) => (
  <NativeView {...forScreenReaders(props)} style={leafStyle(style)}>
    <View>{children}</View>
  </NativeView>
))
