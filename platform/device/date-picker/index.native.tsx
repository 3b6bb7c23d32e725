/*
 * Lets customers pick a date or a time with the system's own controls. On iOS, wheels appear
 * inside the app's dialog, and the choice stays in state until it is confirmed. Elsewhere, an
 * effect opens Android's dialogs, whose callbacks report the result. Both variants exist only
 * while `open` is true, so closing the picker discards an unconfirmed choice.
 */
import { dialogStyles, isLookDark } from '@app/device/dialog-look'
import { Text } from '@app/device/dialog-look/Text'
import { Pressable } from '@app/device/double-tap'
import { platform } from '@app/device/platform'
import SystemPicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { type ReactElement, useEffect, useEffectEvent, useState } from 'react'
import { DateDialog } from './DateDialog'
import type { DatePickerProps } from './types'

export type { DatePickerProps } from './types'

export function DatePicker(props: DatePickerProps): ReactElement | null {
  if (!props.open) return null
  return platform.os === 'ios' ? <WheelsInDialog {...props} /> : <AndroidDialogs {...props} />
}

function WheelsInDialog(props: DatePickerProps) {
  // `props.date` is only the initial value: if it changes while the dialog is open, the wheels
  // stay where they are.
  const [chosen, setChosen] = useState(props.date)
  const look = dialogStyles()
  return (
    <DateDialog {...props} onConfirm={() => props.onConfirm(chosen)}>
      <SystemPicker
        value={chosen}
        mode={props.mode}
        display="spinner"
        locale={props.locale}
        minimumDate={props.minimumDate}
        maximumDate={props.maximumDate}
        textColor={look.text.color}
        themeVariant={isLookDark() ? 'dark' : 'light'}
        onValueChange={(_, date) => setChosen(date)}
      />
      {props.clearText && (
        <Pressable role="button" testID="datePicker.clear" onPress={props.onClear} style={look.button}>
          <Text style={look.label}>{props.clearText}</Text>
        </Pressable>
      )}
    </DateDialog>
  )
}

/** Android has separate dialogs for date and time. To ask for both, they are opened one after the other. */
function AndroidDialogs({ mode = 'date', ...props }: DatePickerProps) {
  // The answer to the first of two dialogs. It stays undefined unless `mode` is "datetime".
  const [day, setDay] = useState<Date>()
  const step = mode === 'datetime' ? (day ? 'time' : 'date') : mode
  // With "datetime", the first answer only sets `day`. This changes `step` from "date" to "time",
  // so the effect below opens the second dialog, whose answer goes to `onConfirm`. As an effect
  // event, it sees the current `day` and props even when called from a dialog opened earlier.
  const confirm = useEffectEvent((date: Date) => (mode === 'datetime' && !day ? setDay(date) : props.onConfirm(date)))
  const cancel = useEffectEvent(() => props.onCancel())
  const clear = useEffectEvent(() => props.onClear?.())
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      value: day ?? props.date,
      mode: step,
      minimumDate: props.minimumDate,
      maximumDate: props.maximumDate,
      startOnYearSelection: props.startsWithYear,
      positiveButton: { label: props.confirmText },
      negativeButton: { label: props.cancelText },
      neutralButton: props.clearText ? { label: props.clearText } : undefined,
      onValueChange: (_, date) => confirm(date),
      onDismiss: () => cancel(),
      onNeutralButtonPress: () => clear(),
    }),
  )
  // Opens each dialog only once. `SystemPicker` would open it again on later renderings, and so undo what the customer has chosen.
  useEffect(() => {
    open()
    // Closes the dialog of the step that has ended, also when the picker is unmounted.
    return () => void DateTimePickerAndroid.dismiss(step)
  }, [step])
  return null
}
