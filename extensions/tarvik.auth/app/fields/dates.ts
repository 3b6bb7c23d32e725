import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { getDateFormat } from 'tarvik.vrelmont/app/texts/formats'

dayjs.extend(customParseFormat)

export type DateValue = string | Date | null | undefined

/** Noon, so that no time zone moves the day. */
const atNoon = (date: Dayjs) => date.hour(12).toDate()

interface Bounds {
  minDate?: DateValue
  maxDate?: DateValue
}

/** The day that a text names in the field's own format, as the server writes it, or the German way; nothing for any other text. */
export function getValidMomentDate(value: unknown, format = 'YYYY-MM-DD'): Dayjs | undefined {
  if (value instanceof Date) return dayjs(value)
  return [format, 'YYYY-MM-DD', 'DD.MM.YYYY'].map(one => dayjs(String(value), one, true)).find(date => date.isValid())
}

/** Where the picker begins: on the field's date, else today, or on the nearest day that may be chosen. */
export function toDate(value: DateValue, format: string, { minDate, maxDate }: Bounds = {}): Date {
  const known = getValidMomentDate(value, format)
  if (known) return atNoon(known)
  const today = atNoon(dayjs())
  const earliest = minDate ? toDate(minDate, format) : today
  const latest = maxDate ? toDate(maxDate, format) : today
  if (today < earliest) return earliest
  if (today > latest) return latest
  return today
}

/** A date of the profile as the customer's country writes it; empty for any other text. */
export const shownDate = (value: unknown, format = getDateFormat().date): string =>
  getValidMomentDate(value)?.format(format) ?? ''

/** The same as the server takes it. */
export const sentDate = (value: unknown): string => getValidMomentDate(value)?.format('YYYY-MM-DD') ?? ''
