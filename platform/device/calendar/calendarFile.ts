import type { CalendarEntry } from './dev'

const asText = (text: string) => text.replace(/[\\;,]/g, '\\$&').replace(/\r\n|\r|\n/g, '\\n')
const time = (date: Date) => `${date.toISOString().slice(0, 19).replace(/[-:]/g, '')}Z`

/** Returns the event in the .ics format, which all calendars can read. */
export function calendarFile({ title, url, start, end, location }: CalendarEntry, now = new Date()): string {
  const lines = [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//app//calendar//EN',
    'BEGIN:VEVENT',
    `UID:${time(start)}-${encodeURIComponent(title)}`,
    `DTSTAMP:${time(now)}`,
    `DTSTART:${time(start)}`,
    `DTEND:${time(end)}`,
    `SUMMARY:${asText(title)}`,
    location && `LOCATION:${asText(location)}`,
    url && `URL:${url.replace(/\s/g, '')}`,
    'END:VEVENT',
    'END:VCALENDAR',
  ]
  return `${lines.filter(Boolean).join('\r\n')}\r\n`
}
