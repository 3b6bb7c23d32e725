import { dev } from '@app/device/dev'
import { setDateLocale } from 'brivola.i18n/app/dateLocale'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { addToCalendar } from './addToCalendar'
import { getEventLocation, getMarkersFromEvents, regionOfMarkers } from './eventPlaces'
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

const at = (latitude: unknown, longitude: unknown) => ({ id: '1', location: { latitude, longitude } }) as any
const regionOf = (...places: [unknown, unknown][]) => regionOfMarkers(getMarkersFromEvents(places.map(place => at(...place))))

test.each([
  ['without events, the map gets no region to show', [], undefined],
  ['the map shows the surroundings of a single event', [['48.2', '16.4']], [48.2, 16.4, 0.015, 0.015]],
  [
    'the map shows all events, except those with unreadable coordinates',
    [
      [48, 16],
      ['north', 16],
      [48.2, 16.4],
      [undefined, 3],
    ],
    [48.1, 16.2, 0.3, 0.6],
  ],
  [
    'the map shows all events, even if most of them are in one place',
    [
      [48, 16],
      [48, 16],
      [48, 16],
      [48, 16],
      [48.2, 16.4],
    ],
    [48.1, 16.2, 0.3, 0.6],
  ],
  [
    'the map shows all events, even if one is exactly east of the other',
    [
      [48, 16],
      [48, 17],
    ],
    [48, 16.5, 0.015, 1.5],
  ],
] as [string, [unknown, unknown][], number[] | undefined][])('%s', (_, places, frame) => {
  const region = regionOf(...places)
  const numbers = region && [region.latitude, region.longitude, region.latitudeDelta, region.longitudeDelta]
  expect(numbers?.map(number => Number(number.toFixed(6)))).toEqual(frame)
})

test('a coordinate of 0 counts as a position', () => expect(getEventLocation(at(0, '0'))).toBeDefined())
