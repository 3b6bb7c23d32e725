import { bindStyle, Text, TextInput, TouchableOpacity, View } from '@app/kit'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { vrelmont } from '../names'
import { changedAmount } from './amountText'

interface AmountPickerProps {
  /** The text as typed. An empty string means no amount. */
  amount: string
  onChangeAmount: (amount: string) => void
  /** "currency" allows two decimals. */
  mode?: string
  decimalDelimiter?: string
  maxLength?: number
  max?: number
  currencySymbol?: string
  placeholder?: string
  prefixComponent?: ReactNode
  suffixComponent?: ReactNode
  autoFocus?: boolean
  testID?: string
  accessibilityLabel?: string
}

/** The on-screen keyboard opens after this delay, when the screen's transition has ended. */
const FOCUS_DELAY_MS = 100

/** Hides the row around the field from screen readers. They can select the field itself. */
const hiddenFromReaders = { accessible: false, focusable: false, accessibilityRole: 'none' } as const

/** Removes the field's usual padding, so that the amount is right next to the currency symbol. */
const inputStyle = { flexShrink: 1, minWidth: 0, width: 160, paddingHorizontal: 0 }

export const AmountPicker = bindStyle(vrelmont('AmountPicker'))<AmountPickerProps>(props => {
  const { amount, onChangeAmount, mode = 'integer', decimalDelimiter = ',', maxLength = 6, max, style } = props
  const { currencySymbol = '', placeholder = '0', prefixComponent, suffixComponent, autoFocus } = props
  const input = useRef<{ focus: () => void }>(null)
  const focus = () => input.current?.focus()

  // Ignores later changes of `autoFocus`, so that the field takes the focus only once.
  const [takesFocus] = useState(autoFocus)
  useEffect(() => {
    if (!takesFocus) return undefined
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY_MS)
    return () => clearTimeout(timer)
  }, [takesFocus])

  function handleText(text: string) {
    const changed = changedAmount(text, amount, { mode, decimalDelimiter, maxLength, max })
    if (changed !== null) onChangeAmount(changed)
  }
  return (
    <TouchableOpacity {...hiddenFromReaders} activeOpacity={1} style={style.container} onPress={focus}>
      {prefixComponent && <View>{prefixComponent}</View>}
      <View style={style.inputWrapper}>
        {mode === 'currency' && currencySymbol !== '' && (
          <Text styleName="bold-font" style={style.inputCurrencySymbol} onPress={focus}>
            {currencySymbol}
          </Text>
        )}
        <TextInput
          ref={input}
          kind="number"
          testID={props.testID}
          accessibilityLabel={props.accessibilityLabel ?? (amount || '0')}
          placeholder={placeholder}
          placeholderTextColor={style.inputPlaceholderColor}
          value={amount}
          onChangeText={handleText}
          style={{ ...inputStyle, ...style.input }}
        />
      </View>
      {suffixComponent && <View style={style.suffixComponentWrapper}>{suffixComponent}</View>}
    </TouchableOpacity>
  )
})
