import { dialogStyles, isLookDark } from '@app/device/dialog-look'
import { type CSSProperties, type ReactElement, useRef, useState } from 'react'
import { DateDialog } from './DateDialog'
import { fromInputText, inputTypes, isWithin, toInputText, withWholeYear } from './inputText'
import type { DatePickerProps } from './types'

export type { DatePickerProps } from './types'

export function DatePicker(props: DatePickerProps): ReactElement | null {
  return props.open ? <OpenPicker {...props} /> : null
}

function OpenPicker(props: DatePickerProps) {
  const { date, mode = 'date', minimumDate, maximumDate, onClear } = props
  const [text, setText] = useState(() => toInputText(date, mode))
  const input = useRef<HTMLInputElement>(null)
  const chosen = fromInputText(text, mode, date)
  const isValid = chosen ? isWithin(chosen, mode, props) : !text && Boolean(onClear)
  return (
    <DateDialog
      {...props}
      onConfirm={() => {
        if (!isValid) return
        if (chosen) props.onConfirm(chosen)
        // The text is also empty while a part of the date is missing. The browser then says so.
        else if (input.current?.reportValidity()) onClear?.()
      }}
    >
      <input
        ref={input}
        // biome-ignore lint/a11y/noAutofocus: the customer has just pressed the field that opens this dialog
        autoFocus
        type={inputTypes[mode]}
        data-testid="datePicker.input"
        aria-label={props.label}
        aria-invalid={!isValid}
        lang={props.locale}
        min={minimumDate && toInputText(minimumDate, mode)}
        max={maximumDate && toInputText(maximumDate, mode)}
        value={text}
        onChange={event => setText(event.target.value)}
        // Completes a year with two digits, but only when the customer leaves the input: "19" may be the beginning of 1990.
        onBlur={() => setText(withWholeYear(text))}
        style={{ ...inputStyle, ...inputLook(), borderColor: isValid ? '#8a887d' : '#b3261e' }}
      />
    </DateDialog>
  )
}

/** Returns colours for the browser's date input. `colorScheme` adapts its icon and its calendar to dark themes. */
const inputLook = () => ({
  color: dialogStyles().text.color,
  background: dialogStyles().card.backgroundColor,
  colorScheme: isLookDark() ? 'dark' : 'light',
})

const inputStyle: CSSProperties = {
  boxSizing: 'border-box',
  width: '100%',
  minHeight: 52,
  padding: '0 16px',
  border: '1px solid',
  borderRadius: 12,
  font: '18px/24px system-ui, sans-serif',
}
