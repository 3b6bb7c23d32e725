import { DatePicker } from '@app/device/date-picker'
import { bindStyle, Text, TouchableOpacity, View } from '@app/kit'
import dayjs from 'dayjs'
import { type ReactNode, useState } from 'react'
import { Keyboard } from 'react-native'
import { getDateFormat } from 'tarvik.vrelmont/app/texts/formats'
import { ext } from '../names'
import { t } from '../texts'
import { type DateValue, getValidMomentDate, toDate } from './dates'

interface VrelDatePickerProps {
  /** A text that isn't a date counts as empty. */
  date?: DateValue
  onDateChange: (text: string, date: Date) => void
  /** Called when the customer removes the date. */
  onClear?: () => void
  placeholder?: string
  /** Defaults to the app's date format. */
  format?: string
  /** This field always opens at 12:00. To let customers choose a time, use `DatePicker` from `@app/device/date-picker`. */
  mode?: 'date' | 'time' | 'datetime'
  minDate?: DateValue
  maxDate?: DateValue
  testID?: string
  accessibilityLabel?: string
  disabled?: boolean
  /** Shown at the end of the field. */
  icon?: ReactNode
}

const MAX_FONT_SCALE = 2.5

/** Shows a date. Pressing it opens the device's date picker. */
export const VrelDatePicker = bindStyle(ext('VrelDatePicker'))<VrelDatePickerProps>(props => {
  const { date, onDateChange, onClear, placeholder, mode = 'date', minDate, maxDate, testID = 'datePicker', style } = props
  const format = props.format || getDateFormat().date
  const [isOpen, setOpen] = useState(false)

  function open() {
    Keyboard.dismiss()
    setOpen(true)
  }
  function confirm(picked: Date) {
    setOpen(false)
    onDateChange?.(dayjs(picked).format(format), picked)
  }
  function clear() {
    setOpen(false)
    onClear?.()
  }
  const shown = getValidMomentDate(date, format)?.format(format)
  const bound = (value: DateValue) => (value ? toDate(value, format) : undefined)
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      accessibilityValue={{ text: shown }}
      disabled={props.disabled}
      style={style.dateTouchBody}
      onPress={open}
    >
      <View style={style.dateInput}>
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={shown ? style.dateText : style.placeholderText}>
          {shown ?? (placeholder || t('loginFlow.choosePlaceholder'))}
        </Text>
      </View>
      {props.icon}
      <DatePicker
        open={isOpen}
        date={toDate(date, format, { minDate, maxDate })}
        mode={mode}
        minimumDate={bound(minDate)}
        maximumDate={bound(maxDate)}
        // Only birthdays are years away from today. Fields with an earliest day ask for others.
        startsWithYear={!shown && !minDate}
        locale={dayjs.locale()}
        label={props.accessibilityLabel ?? placeholder}
        confirmText={t('vrelDatePicker.confirmButtonText')}
        cancelText={t('vrelDatePicker.cancelButtonText')}
        clearText={shown && onClear && t('vrelDatePicker.clearButtonText')}
        onConfirm={confirm}
        onClear={onClear && clear}
        onCancel={() => setOpen(false)}
      />
    </TouchableOpacity>
  )
})
