import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import { getDateFormat } from 'tarvik.vrelmont/app/texts/formats'

dayjs.extend(customParseFormat)

export type DateValue = string | Date | null | undefined

/** Uses noon, because midnight could fall on another day when converted to another time zone. */
const atNoon = (date: Dayjs) => date.hour(12).toDate()

interface Bounds {
  minDate?: DateValue
  maxDate?: DateValue
}

/** Reads a date in the given format. Also accepts the server's format and the German one. Undefined if the text isn't a date. */
export function getValidMomentDate(value: unknown, format = 'YYYY-MM-DD'): Dayjs | undefined {
  if (value instanceof Date) return dayjs(value)
  return [format, 'YYYY-MM-DD', 'DD.MM.YYYY'].map(one => dayjs(String(value), one, true)).find(date => date.isValid())
}

/** Returns the date at which the date picker opens: the field's date, otherwise today or the allowed day nearest to today. */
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

/** Formats a date for the customer. Returns an empty string if the value isn't a date. */
export const shownDate = (value: unknown, format = getDateFormat().date): string =>
  getValidMomentDate(value)?.format(format) ?? ''

/** Formats a date for the server. Returns an empty string if the value isn't a date. */
export const sentDate = (value: unknown): string => getValidMomentDate(value)?.format('YYYY-MM-DD') ?? ''
