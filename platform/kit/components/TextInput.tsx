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
import { withAlpha } from '../style/look'
import type { Style } from '../style/merge'
import { type TextKind, textKinds } from '../typed'
import { buttonNames } from './buttonNames'
import { forScreenReaders, type Kit } from './kitProps'
import { textDefaults } from './Text'
import { View } from './View'

export type TextInputProps = Kit<NativeTextInputProps> & {
  /**
   * The kind of text that customers type, such as "email". It sets the on-screen keyboard and other props, unless they are given.
   */
  kind?: TextKind
  /** Applies the style part `withBorder` while the field is focused, and `withoutBorder` otherwise. */
  focusHighlight?: boolean
}

/**
 * A focus ring that is drawn inside the field. The browser's own ring has a white edge, which is too bright in dark themes, and
 * it is cut off if the field is as wide as the screen.
 */
const focusRing = Platform.OS === 'web' && ({ outlineStyle: 'solid', outlineWidth: 2, outlineOffset: -2 } as const)

const places: Record<string, string> = { 'postal-address-locality': 'address-level2', 'postal-address-region': 'address-level1' }
/** Returns the name that browsers use for a kind of autocompletion. Some differ from React Native's names. */
const asInBrowsers = (name: TextInputProps['autoComplete']) =>
  Platform.OS === 'web' && places[name!] ? (places[name!] as typeof name) : name

/** Passes the cleaned text to the parent. Most kinds of fields still show the text as typed. */
function useTypedText(kind: TextKind, { value, maxLength, onChangeText }: NativeTextInputProps): NativeTextInputProps {
  const { clean, isShownClean } = textKinds[kind]
  const [typed, setTyped] = useState('')
  // `maxLength` limits the cleaned text, because a six-digit code may be pasted with spaces.
  if (isShownClean) {
    return { value, maxLength: undefined, onChangeText: text => onChangeText?.(clean(text).slice(0, maxLength)) }
  }
  // Shows the text as typed, unless the parent has set a different value.
  const shown = value !== undefined && clean(typed) === value ? typed : value
  return {
    value: shown,
    // If a stored text is longer than `maxLength`, iPhones would refuse to delete single letters.
    maxLength: maxLength && Math.max(maxLength, shown?.length ?? 0),
    onChangeText(text) {
      setTyped(text)
      onChangeText?.(clean(text))
    },
  }
}

/** On iPhones, browsers zoom in on fields with a font size below this. */
const MIN_BROWSER_FONT_SIZE = 16
/** Browsers cut off the text at the edge of its line, and letters such as "g" reach far down in some fonts. */
const BROWSER_LINE_HEIGHT = 1.4

function inBrowsers({ fontSize: wanted = 0 }: Style) {
  if (Platform.OS !== 'web') return undefined
  const fontSize = Math.max(wanted, MIN_BROWSER_FONT_SIZE)
  return { fontSize, lineHeight: Math.round(fontSize * BROWSER_LINE_HEIGHT) }
}

/**
 * On iPhones, keyboards with digits have no key that closes them, so React Native adds a button. Its own text is always English.
 * The selection's colour is also used for the cursor, and iPhones make it paler for the selection.
 */
const onIphones = (selectionColor: TextInputProps['selectionColor']) =>
  Platform.OS === 'ios' && {
    inputAccessoryViewButtonLabel: buttonNames.closeKeyboard(),
    selectionColor: withAlpha(selectionColor, 1),
  }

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
        {...onIphones(props.selectionColor ?? style.selectionColor)}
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

/** A field with its label. Some themes need the inner `View` to style the text field. */
export const FormGroup = bindStyle('brivola.ui.FormGroup')<Kit<ViewProps>>(({ style, styleName, children, ...props }) => (
  <NativeView {...forScreenReaders(props)} style={leafStyle(style)}>
    <View>{children}</View>
  </NativeView>
))
