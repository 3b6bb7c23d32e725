import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { brivola } from '../texts'
import { openStateAt } from './openingState'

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

test.each([
  [usual, monday('12:00'), 'Open Until 12:00'],
  [usual, monday('12:01'), 'Closed Opens 13:00'],
  [usual, monday('18:30'), 'Closed Opens Tue 09:00'],
  [['sat 14:00-18:00', 'sat 09:00-12:00'], monday('20:00', 4), 'Closed Opens Sat 09:00'],
  [['mon 08:00-12:00'], monday('13:00'), 'Closed '],
  [['sat 22:00-02:00'], monday('21:00', 5), 'Closed Opens 22:00'],
])('%p at %p: %p', (periods, date, expected) => {
  const state = openStateAt({ open: periods.map(period) }, date)
  expect(`${state?.title} ${state?.message}`).toBe(expected)
})

test.each([undefined, null, {}, { open: null }, { open: [] }, { open: 'always' as any }])('%p says nothing', hours =>
  expect(openStateAt(hours, monday('10:00'))).toBeUndefined(),
)
