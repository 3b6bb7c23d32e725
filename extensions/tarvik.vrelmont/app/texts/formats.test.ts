import { setLocale } from 'brivola.i18n/app/state'
import { startStore } from 'tarvik.auth/test/startStore'
import { formatNumberWithLocale } from './formats'

test.each([
  ['the app’s language makes no difference', 'AT', 'en', { showDecimalPart: true }, '12 345,50'],
  ['money of a country without small coins', 'HU', 'hu', { isCurrencyFormat: true, showDecimalPart: true }, '12 346 Ft'],
  ['money in Switzerland', 'CH', 'de', { isCurrencyFormat: true }, "CHF 12'345.50"],
  ['if the country is unknown, the language decides', 'US', 'sl', {}, '12.345,5'],
  ['if neither is known, as in Germany', '', 'xx', {}, '12.345,5'],
])('numbers are formatted for the customer’s country: %s', (_, defaultCountryCode, locale, options, expected) => {
  const store = startStore()
  store.setConfiguration({ defaultCountryCode })
  store.dispatch(setLocale(locale))
  expect(formatNumberWithLocale(12345.5, options).replace(/\s/g, ' ').replace('’', "'")).toBe(expected)
})

test('clients can turn off the formatting of numbers, and NaN is shown as 0', () => {
  const store = startStore()
  store.setSettings({ application: { number_locale_formatting: false } })
  expect([formatNumberWithLocale(1234.5), formatNumberWithLocale(Number.NaN), formatNumberWithLocale()]).toEqual([
    '1234.5',
    '0',
    '0',
  ])
})
