import { dev } from '@app/device/dev'
import type { storage } from '@app/device/storage'

/** Loads the module again for each case, because it resolves the locale while it loads. */
async function resolve(supported: string[], device: string | null, stored?: string) {
  jest.resetModules()
  dev.reset()
  jest.doMock('@app/settings', () => ({ languageConfig: { default_language: 'de', supported_languages: supported } }))
  const service = require('@app/device/storage').storage as typeof storage
  if (stored) await service.setItem('selected_locale', stored)
  require('@app/device/locale')
  ;(require('@app/device/dev').dev as typeof dev).locale.tag = device
  const module = require('./resolveLocale') as typeof import('./resolveLocale')
  return [await module.getResolvedLocaleForApp(), await service.getItem('selected_locale')]
}

test.each([
  ["the device's language", ['de', 'en'], 'en-US', undefined, 'en'],
  ['English on a British device if it has no British texts', ['de', 'en'], 'en_GB', undefined, 'en'],
  ['Austrian German on an Austrian device if it has Austrian texts', ['de', 'de-AT'], 'de-AT', undefined, 'de-AT'],
  ["its default language if it lacks the device's", ['de'], 'fr-FR', undefined, 'de'],
  ["its default language if the device's is unknown", ['de', 'en'], null, undefined, 'de'],
  ['the language that the customer has chosen', ['de', 'en'], 'en-US', 'de', 'de'],
  ["the device's language if the customer's chosen language was removed", ['de', 'en'], 'en-US', 'fr', 'en'],
])('the app starts in %s', async (_, supported, device, stored, locale) => {
  expect(await resolve(supported, device, stored)).toEqual([locale, locale])
})
