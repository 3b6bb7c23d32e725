import type { DatePickerProps } from './types'

type Mode = NonNullable<DatePickerProps['mode']>

export const inputTypes: Record<Mode, string> = { date: 'date', time: 'time', datetime: 'datetime-local' }

const two = (number: number) => String(number).padStart(2, '0')
const dayText = (date: Date) =>
  `${String(date.getFullYear()).padStart(4, '0')}-${two(date.getMonth() + 1)}-${two(date.getDate())}`
const timeText = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`

/** What the browser's field takes: local time, without a zone. */
export function toInputText(date: Date, mode: Mode): string {
  if (mode === 'date') return dayText(date)
  return mode === 'time' ? timeText(date) : `${dayText(date)}T${timeText(date)}`
}

/** The field's choice; the part it does not ask for stays as in `date`. An emptied field gives null. */
export function fromInputText(text: string, mode: Mode, date: Date): Date | null {
  if (!text) return null
  const day = mode === 'time' ? dayText(date) : text.slice(0, 10)
  const time = mode === 'date' ? timeText(date) : text.slice(-5)
  const chosen = new Date(`${day}T${time}`)
  return Number.isNaN(chosen.getTime()) ? null : chosen
}

/** Browsers let a typed date leave the limits that their calendar keeps. */
export function isWithin(
  date: Date,
  mode: Mode,
  { minimumDate, maximumDate }: Pick<DatePickerProps, 'minimumDate' | 'maximumDate'>,
) {
  const text = toInputText(date, mode)
  return (!minimumDate || text >= toInputText(minimumDate, mode)) && (!maximumDate || text <= toInputText(maximumDate, mode))
}
