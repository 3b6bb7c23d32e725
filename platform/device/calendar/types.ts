export type CalendarEntry = { title: string; url?: string; start: Date; end: Date; location?: string }

export type AddToCalendar = (entry: CalendarEntry) => Promise<'added' | 'cancelled' | 'denied'>
