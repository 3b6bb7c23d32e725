import { uses24HourClock } from '@app/device/locale'
import dayjs from 'dayjs'
import { t } from './texts'

/** Returns undefined if the time is missing or can't be read. */
function readTime(stamp?: string) {
  const time = dayjs(stamp ?? '')
  return time.isValid() ? time : undefined
}

const weekday = (day: number) => t(`eventDay.${(day || 7) as 1 | 2 | 3 | 4 | 5 | 6 | 7}`)

/** Formats a time like "Fri • May 3 • 18:30", in the app's language and with the device's 12- or 24-hour clock. */
export function formatDate(stamp?: string): string {
  const time = readTime(stamp)
  if (!time) return ''
  return [weekday(time.day()), time.format(t('eventDate')), time.format(uses24HourClock() ? 'HH:mm' : 'hh:mm A')].join(' • ')
}

/** Returns an event's start and end. An event without a valid end lasts an hour. */
export function eventSpan({ startTime, endTime }: { startTime?: string; endTime?: string }) {
  const start = readTime(startTime)
  if (!start) return undefined
  const end = readTime(endTime)
  return { start: start.toDate(), end: (end?.isAfter(start) ? end : start.add(1, 'hour')).toDate() }
}
