import { type Style, Text } from '@app/kit'
import { spokenTime } from 'brivola.i18n/app/dateLocale'
import dayjs from 'dayjs'
import { useEffect, useRef, useState } from 'react'
import { t } from './texts'

/** A value that follows the time. Whoever asks is drawn only when it has changed, not every second. */
export function useTicking<Value extends string | number>(read: () => Value): Value {
  const [value, setValue] = useState(read)
  const latest = useRef(read)
  latest.current = read
  useEffect(() => {
    const timer = setInterval(() => setValue(latest.current()), 1000)
    return () => clearInterval(timer)
  }, [])
  return value
}

interface ClockProps {
  formatString?: string
  style?: Style
  styleName?: string
}

/** Shows the staff that what they see is no picture of a screen. */
export function Clock({ formatString = 'DD.MM.YYYY - HH:mm', style, styleName = '' }: ClockProps) {
  const text = useTicking(() => dayjs().format(formatString))
  const label = t('accessibility.currentDateTimeLabel', { dateTime: spokenTime(dayjs()) })
  return (
    <Text accessible accessibilityLabel={label} testID="clock" style={style} styleName={styleName}>
      {text}
    </Text>
  )
}
