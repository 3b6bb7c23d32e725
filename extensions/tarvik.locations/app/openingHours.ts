import type { OpeningHours, OpeningPeriod } from './places'
import { t } from './texts'

const days = {
  mon: 'monday',
  tue: 'tuesday',
  wed: 'wednesday',
  thu: 'thursday',
  fri: 'friday',
  sat: 'saturday',
  sun: 'sunday',
} as const
type Day = keyof typeof days

export const getDayTranslated = (day: string): string => (Object.hasOwn(days, day) ? t(`placeDetails.${days[day as Day]}`) : '')

interface WeekLine {
  text: string
  isToday: boolean
}

/** Returns a line such as "Monday: 08:00-12:00 13:00-18:00" for each day of the week, or none if the place has no hours. */
export function weekLines({ open }: OpeningHours, now: Date): WeekLine[] {
  if (!Array.isArray(open) || !open.length) return []
  const today = (now.getDay() + 6) % 7
  return Object.keys(days).map((day, index) => {
    const periods = open.filter(period => period?.day === day && period.from_hour && period.to_hour)
    const hours = periods.map(({ from_hour, to_hour }) => ` ${from_hour}-${to_hour}`).join('')
    return { text: `${getDayTranslated(day)}:${hours || ` ${t('placeDetails.closedText')}`}`, isToday: index === today }
  })
}

const dayKeys = ['sun', 'mon', 'tue', 'wed', 'thu', 'fri', 'sat'] as const
type DayKey = (typeof dayKeys)[number]

export interface OpenState {
  isOpen?: boolean
  title: string
  message: string
}

const twoDigits = (value: number) => String(value).padStart(2, '0')
/** Formats the time with two digits each, so that times can be compared as strings. */
const timeOf = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`

function nextOpening(
  open: OpeningPeriod[],
  today: number,
  now: string,
): { day: DayKey; offset: number; from: string } | undefined {
  for (let offset = 0; offset < 7; offset++) {
    const day = dayKeys[(today + offset) % 7]!
    const times = open
      .filter(period => period?.day === day && period.from_hour && (offset > 0 || period.from_hour > now))
      .map(period => period.from_hour!)
      .sort()
    if (times[0]) return { day, offset, from: times[0] }
  }
  return undefined
}

/** Returns whether a place is open, and when it closes or opens next. Returns undefined if its hours are unknown. */
export function openStateAt(hours: OpeningHours | undefined, date: Date): OpenState | undefined {
  const open = hours?.open
  if (!Array.isArray(open) || !open.length) return undefined
  const now = timeOf(date)
  const [yesterday, today] = [dayKeys[(date.getDay() + 6) % 7], dayKeys[date.getDay()]]
  const current = open.find(period => {
    const { day, from_hour: from, to_hour: to } = period ?? {}
    if (!from || !to) return false
    // `to` before `from` means that the place closes after midnight. The same time for both means 24 hours.
    if (to <= from) return (day === today && from <= now) || (day === yesterday && now <= to)
    return day === today && from <= now && now <= to
  })
  if (current) {
    const message = `${t('preferredLocation.openingTimeMessages.until')} ${current.to_hour}`
    return { isOpen: true, title: t('preferredLocation.openStatusTexts.opened'), message }
  }
  const next = nextOpening(open, date.getDay(), now)
  const opens = t('preferredLocation.openingTimeMessages.opens')
  const prefix = next && next.offset > 0 ? `${t(`preferredLocation.dayPrefixes.${next.day}`) ?? ''} ` : ''
  return {
    isOpen: false,
    title: t('preferredLocation.openStatusTexts.closed'),
    message: next ? `${opens} ${prefix}${next.from}` : '',
  }
}

/** Returns whether the place is closed temporarily or for good, which overrides its hours. */
export function getAvailabilityStatus({ temporarily_closed, permanently_closed }: OpeningHours = {}) {
  if (!temporarily_closed && !permanently_closed) return { isAvailable: true }
  return { isAvailable: false, availabilityStatus: t('preferredLocation.openStatusTexts.closed') }
}
