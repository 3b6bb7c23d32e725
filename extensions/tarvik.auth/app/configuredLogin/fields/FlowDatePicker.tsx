import { variable } from '@app/kit'
import dayjs from 'dayjs'
import type { ComponentProps } from 'react'
import { VrelIcon } from 'tarvik.core-ui/app/buttons/VrelIcon'
import { sentDate } from '../../fields/dates'
import { VrelDatePicker } from '../../fields/VrelDatePicker'
import { useFault, useField } from '../form/useField'
import { FieldFrame, type FieldProps, fieldLook } from './FieldFrame'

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

/** With a `name`, the form keeps the date. Without one, the parent keeps it, through `date` and `onDateChange`. */
export function FlowDatePicker({ name = '', defaultValue = '', date, onDateChange, placeholder, ...props }: DatePickerProps) {
  const { label, labelProps, containerStyle, testID = 'datePicker', format, minDate, maxDate, mode = 'date' } = props
  const { value, isLocked, enter } = useField(name, sentDate(defaultValue) || defaultValue)
  const fault = useFault(name)
  const look = fieldLook(fault)
  const text = { ...look.text, ...props.dateTextStyle }
  return (
    <FieldFrame {...{ name, label, labelProps, containerStyle }}>
      <VrelDatePicker
        {...{ format, minDate, maxDate, mode }}
        placeholder={placeholder}
        testID={testID || 'datePicker'}
        accessibilityLabel={label || undefined}
        date={name ? value : date}
        disabled={name !== '' && isLocked}
        icon={
          <VrelIcon iconName="calendar" defaultIcon="events" iconStyle={{ color: variable('text.color'), ...props.iconStyle }} />
        }
        onDateChange={onDateChange ?? ((written, day) => enter(mode === 'date' ? dayjs(day).format('YYYY-MM-DD') : written))}
        onClear={name ? () => enter('') : undefined}
        style={{
          dateTouchBody: { height: 'auto', ...look.row, ...props.touchBodyStyle },
          dateInput: {
            width: 'auto',
            height: 'auto',
            minHeight: 0,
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
