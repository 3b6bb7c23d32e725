import { setDateLocale } from 'brivola.i18n/app/dateLocale'
import { relativeTime } from './relativeTime'

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-10T12:00:00Z') }))

test.each([
  ['in German, a time three days ago is written "vor 3 Tagen"', 'de-AT', '2026-05-07T12:00:00Z', true, 'vor 3 Tagen'],
  ['in German, a time three days ago can be written without "vor"', 'de-AT', '2026-05-07T12:00:00Z', false, '3 Tage'],
  ['in English, a time three days ago is written "3 days ago"', 'en', '2026-05-07T12:00:00Z', true, '3 days ago'],
  ['in English, a time two hours ahead is written "in 2 hours"', 'en', '2026-05-10T14:00:00Z', true, 'in 2 hours'],
  ['an invalid time is written as an empty string', 'en', 'soon', true, ''],
  ['null in place of a time is written as an empty string', 'en', null, true, ''],
  ['a missing time is written as an empty string', 'en', undefined, true, ''],
])('%s', (_, locale, time, hasDirection, text) => {
  setDateLocale(locale)
  expect(relativeTime(time, hasDirection)).toBe(text)
})
