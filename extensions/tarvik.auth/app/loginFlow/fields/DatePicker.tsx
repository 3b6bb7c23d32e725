/*
 * Shows a date field that works in two ways. Inside a form the value is read from the form and
 * written back to it by name; without a form the date and its change handler come from the owner's
 * props. The look of a fault is worked out once and shared by the row, the date and the
 * placeholder.
 */
import { variable } from '@app/kit'
import { type ComponentProps, useEffect } from 'react'
import { VrelIcon } from 'tarvik.vrelmont/app/buttons/VrelIcon'
import { useForm, useFormDispatch } from '../../fields/formState'
import { VrelDatePicker } from '../../fields/VrelDatePicker'
import { FieldFrame, type FieldProps, fieldLook, useFault } from './FieldFrame'

interface DatePickerProps
  extends FieldProps,
    Partial<Pick<ComponentProps<typeof VrelDatePicker>, 'date' | 'onDateChange' | 'format' | 'minDate' | 'maxDate' | 'mode'>> {
  defaultValue?: string
  placeholder?: string
  touchBodyStyle?: object
  dateInputStyle?: object
  dateTextStyle?: object
  placeholderTextStyle?: object
  iconStyle?: object
}

/** A day, chosen with the device's own picker. Outside a form its owner keeps it. */
export function DatePicker({ name = '', defaultValue = '', date, onDateChange, placeholder, ...props }: DatePickerProps) {
  // This default covers only a missing testID; an empty one is replaced further down, where it is
  // handed to the picker.
  const { label, labelProps, containerStyle, testID = 'datePicker', format, minDate, maxDate, mode } = props
  // Null here means there is no form, and that decides below whether the field's value or the date
  // prop is shown.
  const dispatch = useFormDispatch()
  const field = useForm<string>(name, { defaultValue })
  const fault = useFault(name)
  const look = fieldLook(fault)
  // Used only when no onDateChange is given. An owner who passes one inside a form has to write
  // the value there himself, or the field keeps showing the old day.
  const write = (text: string) => dispatch?.({ type: 'UPDATE', name, value: text })
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first showing fills in the default
  useEffect(() => void (field.value === defaultValue && write(defaultValue)), [])
  // Placeholders start from this style too, so a caller's dateTextStyle reaches them unless
  // placeholderTextStyle says otherwise.
  const text = { ...look.text, ...props.dateTextStyle }
  // The accessibility label joins what is there: 'Birthday' and '2000-01-31' are read as
  // 'Birthday: 2000-01-31', and without a date just as 'Birthday'.
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <VrelDatePicker
        {...{ format, minDate, maxDate, mode }}
        // Without one the field would show today.
        placeholder={placeholder || ' '}
        testID={testID || 'datePicker'}
        accessibilityLabel={[label, dispatch ? field.value : date].filter(Boolean).join(': ') || undefined}
        date={dispatch ? field.value : date}
        disabled={dispatch !== null && field.processing}
        icon={
          <VrelIcon iconName="calendar" defaultIcon="events" iconStyle={{ color: variable('text.color'), ...props.iconStyle }} />
        }
        onDateChange={onDateChange ?? write}
        style={{
          dateTouchBody: { height: undefined, ...look.row, ...props.touchBodyStyle },
          dateInput: {
            width: 'auto',
            height: 'auto',
            flex: 1,
            paddingHorizontal: 0,
            paddingVertical: 0,
            ...props.dateInputStyle,
          },
          dateText: text,
          placeholderText: { ...text, ...look.placeholder, ...props.placeholderTextStyle },
        }}
      />
    </FieldFrame>
  )
}
