import { uses24HourClock } from '@app/device/locale'
import dayjs from 'dayjs'
import { t } from './texts'

/** Nothing for a time that is missing or can't be read. */
function readTime(stamp?: string) {
  const time = dayjs(stamp ?? '')
  return time.isValid() ? time : undefined
}

const weekday = (day: number) => t(`eventDay.${(day || 7) as 1 | 2 | 3 | 4 | 5 | 6 | 7}`)

/** "Fri • May 3 • 18:30", in the language of the app and with the clock of the device. */
export function formatDate(stamp?: string): string {
  const time = readTime(stamp)
  if (!time) return ''
  return [weekday(time.day()), time.format(t('eventDate')), time.format(uses24HourClock() ? 'HH:mm' : 'hh:mm A')].join(' • ')
}

/** When the event is; without an end, or with one before its start, it takes an hour. */
export function eventSpan({ startTime, endTime }: { startTime?: string; endTime?: string }) {
  const start = readTime(startTime)
  if (!start) return undefined
  const end = readTime(endTime)
  return { start: start.toDate(), end: (end?.isAfter(start) ? end : start.add(1, 'hour')).toDate() }
}
