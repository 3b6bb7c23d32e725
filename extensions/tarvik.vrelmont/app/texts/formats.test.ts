import { setCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { setLocale } from 'brivola.i18n/app/state'
import { startStore } from 'tarvik.auth/test/startStore'
import { formatNumberWithLocale, formatTime } from './formats'

test.each([
  ["numbers are formatted for the country, not for the app's language", 'AT', 'en', { showDecimalPart: true }, '12 345,50'],
  ['Hungarian money has no decimals', 'HU', 'hu', { isCurrencyFormat: true, showDecimalPart: true }, '12 346 Ft'],
  ['Swiss money has apostrophes between the thousands', 'CH', 'de', { isCurrencyFormat: true }, "CHF 12'345.50"],
  ["numbers are formatted for the app's language if the country is unknown", 'US', 'hu', {}, '12 345,5'],
  ['numbers are formatted as in Germany if country and language are unknown', '', 'xx', {}, '12.345,5'],
])('%s', (_, defaultCountryCode, locale, options, expected) => {
  const store = startStore()
  store.setConfiguration({ defaultCountryCode })
  store.dispatch(setLocale(locale))
  expect(formatNumberWithLocale(12345.5, options).replace(/\s/g, ' ').replace('’', "'")).toBe(expected)
})

test('clients can turn off the formatting of numbers', () => {
  startStore().setSettings({ application: { number_locale_formatting: false } })
  expect(formatNumberWithLocale(1234.5)).toBe('1234.5')
})

test('an invalid or missing number is shown as 0', () => {
  startStore().setSettings({ application: { number_locale_formatting: false } })
  expect([formatNumberWithLocale(Number.NaN), formatNumberWithLocale()]).toEqual(['0', '0'])
})

test('after customers have chosen another country, dates have its format', async () => {
  startStore()
  for (const [cca2, expected] of [
    ['HU', '2026.12.31.'],
    ['AT', '31.12.2026'],
  ] as const) {
    await setCurrentCountry({ cca2, name: '' })
    expect(formatTime('2026-12-31', 'date')).toBe(expected)
  }
})
