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
  expect(weekLines({}, new Date())).toEqual([])
})

test.each([
  [usual, monday('12:00'), 'Open Until 12:00'],
  [usual, monday('12:01'), 'Closed Opens 13:00'],
  [usual, monday('18:30'), 'Closed Opens Tue 09:00'],
  [['sat 14:00-18:00', 'sat 09:00-12:00'], monday('20:00', 4), 'Closed Opens Sat 09:00'],
  [['mon 08:00-12:00'], monday('13:00'), 'Closed '],
  [['sat 22:00-02:00'], monday('21:00', 5), 'Closed Opens 22:00'],
  [['sat 22:00-02:00'], monday('23:00', 5), 'Open Until 02:00'],
  [['sat 22:00-02:00'], monday('01:30', 6), 'Open Until 02:00'],
  [['mon 00:00-00:00'], monday('10:00'), 'Open Until 00:00'],
  [['sun 08:00-08:00', 'mon 08:00-08:00'], monday('07:00'), 'Open Until 08:00'],
  [['sat 22:00-02:00'], monday('02:30', 6), 'Closed Opens Sat 22:00'],
])('with the hours %p, at %p the place is %p', (periods, date, expected) => {
  const state = openStateAt({ open: periods.map(period) }, date)
  expect(`${state?.title} ${state?.message}`).toBe(expected)
})

test.each([undefined, {}, { open: [] }, { open: 'always' as any }])(
  'with the hours %p, it is unknown whether the place is open',
  hours => expect(openStateAt(hours, monday('10:00'))).toBeUndefined(),
)
