import { calendarFile } from './calendarFile'
import type { AddToCalendar } from './dev'

export type { AddToCalendar, CalendarEntry } from './dev'

/** Downloads a file that the customer's calendar can open. */
export const addToCalendar: AddToCalendar = async entry => {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([calendarFile(entry)], { type: 'text/calendar' }))
  link.download = `${entry.title.replace(/[^\p{L}\p{N} -]/gu, '').trim() || 'event'}.ics`
  link.click()
  // The file must still exist for a while, because the browser only reads it after `click` has returned.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  return 'added'
}
