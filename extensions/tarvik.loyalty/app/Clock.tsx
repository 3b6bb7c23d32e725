import { Text } from '@app/kit'
import { spokenTime } from 'brivola.i18n/app/dateLocale'
import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import { t } from './texts'

interface ClockProps {
  formatString?: string
  style?: any
  styleName?: string
}

/** Shows the staff that what they see is no picture of a screen. */
export function Clock({ formatString = 'DD.MM.YYYY - HH:mm', style, styleName = '' }: ClockProps) {
  const [now, setNow] = useState(() => dayjs())
  useEffect(() => {
    const timer = setInterval(() => setNow(dayjs()), 1000)
    return () => clearInterval(timer)
  }, [])
  const label = t('accessibility.currentDateTimeLabel', { dateTime: spokenTime(now) })
  return (
    <Text accessible accessibilityLabel={label} testID="clock" style={style} styleName={styleName}>
      {now.format(formatString)}
    </Text>
  )
}
