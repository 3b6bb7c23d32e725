import { type Style, Text } from '@app/kit'
import { spokenTime } from 'brivola.i18n/app/dateLocale'
import dayjs from 'dayjs'
import { useTicking } from 'tarvik.vrelmont/app/device/timing'
import { t } from './texts'

interface ClockProps {
  formatString?: string
  style?: Style
  styleName?: string
  allowFontScaling?: boolean
}

/** A running clock, which proves to the staff that the customer isn't showing a screenshot. */
export function Clock({ formatString = 'DD.MM.YYYY - HH:mm', styleName = '', ...props }: ClockProps) {
  const text = useTicking(() => dayjs().format(formatString))
  const label = t('accessibility.currentDateTimeLabel', { dateTime: spokenTime(dayjs()) })
  return (
    <Text accessible accessibilityLabel={label} testID="clock" styleName={styleName} {...props}>
      {text}
    </Text>
  )
}
