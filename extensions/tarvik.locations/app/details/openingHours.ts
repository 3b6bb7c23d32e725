import type { OpeningHours } from '../places'
import { t } from '../texts'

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

export interface WeekLine {
  text: string
  isToday: boolean
}

/** "Monday: 08:00-12:00 13:00-18:00", for each day of the week; nothing without a list of hours. */
export function weekLines({ open }: OpeningHours, now: Date): WeekLine[] {
  if (!Array.isArray(open)) return []
  const today = (now.getDay() + 6) % 7
  return Object.keys(days).map((day, index) => {
    const periods = open.filter(period => period?.day === day && period.from_hour && period.to_hour)
    const hours = periods.map(({ from_hour, to_hour }) => ` ${from_hour}-${to_hour}`).join('')
    return { text: `${getDayTranslated(day)}:${hours || ` ${t('placeDetails.closedText')}`}`, isToday: index === today }
  })
}
