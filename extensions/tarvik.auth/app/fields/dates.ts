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

/** The date that a field's value stands for: today when it has none, or the nearest day that may be chosen. */
export function toDate(value: DateValue, format: string, { minDate, maxDate }: Bounds = {}): Date {
  if (value instanceof Date) return atNoon(dayjs(value))
  if (value) {
    const parsed = dayjs(value, format, true)
    return atNoon(parsed.isValid() ? parsed : dayjs())
  }
  const today = atNoon(dayjs())
  const earliest = minDate ? toDate(minDate, format) : today
  const latest = maxDate ? toDate(maxDate, format) : today
  if (today < earliest) return earliest
  if (today > latest) return latest
  return today
}

/** A date as the server or as a German form writes it; nothing for any other text. */
export function getValidMomentDate(text: unknown): Dayjs | undefined {
  return ['YYYY-MM-DD', 'DD.MM.YYYY'].map(format => dayjs(String(text), format, true)).find(date => date.isValid())
}

/** A date of the profile as the customer's country writes it; empty for any other text. */
export const shownDate = (value: unknown, format = getDateFormat().date): string =>
  getValidMomentDate(value)?.format(format) ?? ''

/** The same as the server takes it. */
export const sentDate = (value: unknown): string => getValidMomentDate(value)?.format('YYYY-MM-DD') ?? ''
