import { dev } from '@app/device/dev'
import { setDateLocale } from 'brivola.i18n/app/dateLocale'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { addToCalendar } from './addToCalendar'
import { getMarkersFromEvents } from './eventPlaces'
import { eventSpan, formatDate } from './formatEventTime'
import { brivola } from './texts'

beforeEach(() => {
  dev.reset()
  I18n.translations = getTranslationsFromExtensions({ events: { brivola } })
})

/** Has no time zone, so it is in the device's local time. */
const stamp = '2024-05-03T18:30:00'
/** Has an offset and milliseconds, as servers send them. In the device's local time, it is 12:30. */
const sunday = new Date(2024, 4, 5, 12, 30, 0, 250).toISOString().replace('Z', '+00:00')

test.each([
  ['with a 24-hour clock, the start of an event is "Fri • May 3 • 18:30"', 'en', true, stamp, 'Fri • May 3 • 18:30'],
  ['with a 12-hour clock, the start of an event is "Fri • May 3 • 06:30 PM"', 'en', false, stamp, 'Fri • May 3 • 06:30 PM'],
  ['in German, the start of an event is "So • 5. Mai • 12:30"', 'de', true, sunday, 'So • 5. Mai • 12:30'],
  ['an event with an unreadable start shows no time', 'en', true, 'soon', ''],
  ['an event without a start shows no time', 'en', true, undefined, ''],
])('%s', (_, locale, uses24HourClock, time, text) => {
  I18n.locale = locale
  setDateLocale(locale)
  dev.locale.uses24HourClock = uses24HourClock
  expect(formatDate(time)).toBe(text)
})

test.each([
  ['an event from 18:30 to 20:00 lasts 90 minutes', { startTime: stamp, endTime: '2024-05-03T20:00:00' }, 90],
  ['an event without an end lasts one hour', { startTime: stamp }, 60],
  ['an event with an unreadable end lasts one hour', { startTime: stamp, endTime: 'late' }, 60],
  ['an event that ends before it starts lasts one hour', { startTime: stamp, endTime: '2024-05-02T20:00:00Z' }, 60],
  ['an event without a start has no length', { endTime: stamp }, undefined],
])('%s', (_, event, minutes) => {
  const span = eventSpan(event)
  expect(span && (span.end.getTime() - span.start.getTime()) / 60_000).toBe(minutes)
})

test('a customer who has refused access to the calendar is offered the settings', async () => {
  dev.calendar.answer = 'denied'
  await addToCalendar({ id: '1', name: 'Tasting', startTime: stamp })
  expect(dev.alert.shown?.buttons).toHaveLength(2)
})

test('a double tap adds an event to the calendar only once', async () => {
  const event = { id: '1', name: 'Tasting', startTime: stamp }
  await Promise.all([addToCalendar(event), addToCalendar(event)])
  expect(dev.calendar.entries).toHaveLength(1)
})

test('an event with a mistyped position has no pin on the map', () => {
  const events = [48.2, 4820].map((latitude, id) => ({
    id: String(id),
    name: 'Tasting',
    location: { latitude, longitude: '16.4' },
  }))
  expect(getMarkersFromEvents(events)).toEqual([{ placeId: '0', name: 'Tasting', latitude: 48.2, longitude: 16.4 }])
})
