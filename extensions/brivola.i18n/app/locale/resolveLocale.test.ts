import { dev } from '@app/device/dev'
import type { storage } from '@app/device/storage'

/** The module resolves while it loads, so each case loads it anew. */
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
  [['de', 'en'], 'en-US', undefined, 'en'],
  [['de'], 'de_AT', undefined, 'de'],
  [['de', 'de-AT'], 'de-AT', undefined, 'de-AT'],
  [['de'], 'fr-FR', undefined, 'de'],
  [['de', 'en'], null, undefined, 'de'],
  [['de', 'en'], 'en-US', 'de', 'de'],
  [['de'], 'de-AT', 'en', 'de'],
])('supporting %p, a device in %s with the choice %s starts in %s', async (supported, device, stored, locale) => {
  expect(await resolve(supported, device, stored)).toEqual([locale, locale])
})
