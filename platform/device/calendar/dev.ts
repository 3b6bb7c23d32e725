import { addControl } from '@app/device/dev'
import type { AddToCalendar, CalendarEntry } from './types'

export type { AddToCalendar, CalendarEntry } from './types'

type CalendarControl = { answer: 'added' | 'cancelled' | 'denied'; entries: CalendarEntry[] }

declare module '@app/device/dev' {
  interface Dev {
    calendar: CalendarControl
  }
}

const control = addControl('calendar', () => ({ answer: 'added', entries: [] }))

export const addToCalendar: AddToCalendar = async entry => {
  if (control.answer === 'added') control.entries.push(entry)
  return control.answer
}
