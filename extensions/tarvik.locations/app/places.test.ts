import { startStore } from 'tarvik.auth/test/startStore'
import { distanceText } from './places'

test.each([
  ['with a comma in Austria', undefined, ['1,0 km', '2,9 km']],
  ['with a point if the client has turned off the formatting of numbers', false, ['1.0 km', '2.9 km']],
])('distances are shown %s', (_, number_locale_formatting, expected) => {
  const store = startStore()
  store.setConfiguration({ defaultCountryCode: 'AT' })
  store.setSettings({ application: { number_locale_formatting } })
  expect([1, 2.94].map(distance => distanceText({ id: 1, distance }))).toEqual(expected)
})
