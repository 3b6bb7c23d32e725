import type { DatePickerProps } from './types'

type Mode = NonNullable<DatePickerProps['mode']>

export const inputTypes: Record<Mode, string> = { date: 'date', time: 'time', datetime: 'datetime-local' }

const two = (number: number) => String(number).padStart(2, '0')
const dayText = (date: Date) =>
  `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
const timeText = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`

/** Returns the date as a string for the browser's date input. It is in local time, without a time zone. */
export function toInputText(date: Date, mode: Mode): string {
  if (mode === 'date') return dayText(date)
  return mode === 'time' ? timeText(date) : `${dayText(date)}T${timeText(date)}`
}

/** A year with two digits is at most this many years in the future. In 2026, "31" means 2031, but "32" means 1932. */
const YEARS_AHEAD = 5

/** Adds the century to a year with two digits. If customers type "17.05.90", browsers return a day in the year 0090. */
export function withWholeYear(text: string): string {
  return text.replace(/^00(\d\d)(?=-)/, (_, digits) => {
    const year = 2000 + Number(digits)
    return String(year > new Date().getFullYear() + YEARS_AHEAD ? year - 100 : year)
  })
}

/**
 * Returns the chosen date. If only the day or only the time can be entered, the other part comes from `date`. Returns null if the
 * input is empty or incomplete.
 */
export function fromInputText(typed: string, mode: Mode, date: Date): Date | null {
  const text = withWholeYear(typed)
  const isUnfinishedYear = mode !== 'time' && text.startsWith('0')
  if (!text || isUnfinishedYear) return null
  const day = mode === 'time' ? dayText(date) : text.slice(0, 10)
  const time = mode === 'date' ? timeText(date) : text.slice(-5)
  const chosen = new Date(`${day}T${time}`)
  return Number.isNaN(chosen.getTime()) ? null : chosen
}

/** Returns whether a date is within the limits. Browsers only enforce them in their calendar, not for typed dates. */
export function isWithin(
  date: Date,
  mode: Mode,
  { minimumDate, maximumDate }: Pick<DatePickerProps, 'minimumDate' | 'maximumDate'>,
) {
  const text = toInputText(date, mode)
  return (!minimumDate || text >= toInputText(minimumDate, mode)) && (!maximumDate || text <= toInputText(maximumDate, mode))
}
