import { addControl } from '@app/device/dev'

export type CalendarEntry = { title: string; url?: string; start: Date; end: Date; location?: string }

export type AddToCalendar = (entry: CalendarEntry) => Promise<'added' | 'cancelled' | 'denied'>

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
