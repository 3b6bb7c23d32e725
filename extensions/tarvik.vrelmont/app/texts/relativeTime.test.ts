import { setDateLocale } from 'brivola.i18n/app/dateLocale'
import { relativeTime } from './relativeTime'

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-10T12:00:00Z') }))

test.each([
  ['de-AT', '2026-05-07T12:00:00Z', true, 'vor 3 Tagen'],
  ['de-AT', '2026-05-07T12:00:00Z', false, '3 Tage'],
  ['en', '2026-05-07T12:00:00Z', true, '3 days ago'],
  ['en', '2026-05-10T14:00:00Z', true, 'in 2 hours'],
  ['en', 'soon', true, ''],
  ['en', null, true, ''],
  ['en', undefined, true, ''],
])('in the language %s, the time %s (with "ago" or "in": %s) is written "%s"', (locale, time, hasDirection, text) => {
  setDateLocale(locale)
  expect(relativeTime(time, hasDirection)).toBe(text)
})
