import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { openStateAt, weekLines } from './openingHours'
import { brivola } from './texts'

const period = (text: string) => {
  const [day, from_hour, to_hour] = text.split(/[ -]/) as [string, string, string]
  return { day, from_hour, to_hour }
}
const monday = (time: string, days = 0) => new Date(`2026-12-${21 + days}T${time}:00`)
const usual = ['mon 08:00-12:00', 'mon 13:00-18:00', 'tue 09:00-17:00']

beforeAll(() => {
  I18n.translations = getTranslationsFromExtensions({ places: { brivola } })
  I18n.locale = 'en'
})

test('every day is listed with its opening hours, and today is marked', () => {
  const open = [
    { day: 'mon', from_hour: '08:00', to_hour: '12:00' },
    { day: 'mon', from_hour: '13:00', to_hour: '18:00' },
    { day: 'tue', from_hour: '08:00' },
    { day: 'holiday', from_hour: '08:00', to_hour: '12:00' },
  ]
  const lines = weekLines({ open }, new Date('2026-12-20T12:00:00'))
  expect(lines).toHaveLength(7)
  expect(lines[0]).toEqual({ text: 'Monday: 08:00-12:00 13:00-18:00', isToday: false })
  expect(lines[1]?.text).toBe('Tuesday: closed')
  expect(lines[6]).toEqual({ text: 'Sunday: closed', isToday: true })
})

test.each([
  ['a place is still open in the minute in which it closes', usual, monday('12:00'), 'Open Until 12:00'],
  ['during its lunch break, a place shows when it opens again', usual, monday('12:01'), 'Closed Opens 13:00'],
  ['in the evening, a place shows when it opens the next day', usual, monday('18:30'), 'Closed Opens Tue 09:00'],
  [
    'a closed place shows its earliest opening time, even if the times are not in order',
    ['sat 14:00-18:00', 'sat 09:00-12:00'],
    monday('20:00', 4),
    'Closed Opens Sat 09:00',
  ],
  [
    'a place that opens only once a week shows no opening time after it has closed',
    ['mon 08:00-12:00'],
    monday('13:00'),
    'Closed ',
  ],
  ['an hour before it opens, a place shows its opening time', ['sat 22:00-02:00'], monday('21:00', 5), 'Closed Opens 22:00'],
  ['a place that closes at 2:00 at night is open in the evening', ['sat 22:00-02:00'], monday('23:00', 5), 'Open Until 02:00'],
  ['a place that closes at 2:00 at night is still open at 1:30', ['sat 22:00-02:00'], monday('01:30', 6), 'Open Until 02:00'],
  [
    'a place with opening hours from midnight to midnight is open all day',
    ['mon 00:00-00:00'],
    monday('10:00'),
    'Open Until 00:00',
  ],
  [
    'a place with opening hours from 8:00 to 8:00 is still open the next morning',
    ['sun 08:00-08:00', 'mon 08:00-08:00'],
    monday('07:00'),
    'Open Until 08:00',
  ],
  ['a place that closes at 2:00 at night is closed at 2:30', ['sat 22:00-02:00'], monday('02:30', 6), 'Closed Opens Sat 22:00'],
])('%s', (_, periods, date, expected) => {
  const state = openStateAt({ open: periods.map(period) }, date)
  expect(`${state?.title} ${state?.message}`).toBe(expected)
})

test.each([
  ['no opening hours', undefined],
  ['empty opening hours', {}],
  ['an empty list of opening hours', { open: [] }],
  ['opening hours in an unknown format', { open: 'always' as any }],
])('a place with %s is shown neither as open nor as closed', (_, hours) => {
  expect(openStateAt(hours, monday('10:00'))).toBeUndefined()
  expect(weekLines(hours ?? {}, monday('10:00'))).toEqual([])
})
