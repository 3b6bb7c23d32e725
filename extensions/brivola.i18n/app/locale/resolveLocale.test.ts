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
  [['de', 'en'], 'en-US', undefined, 'en'],
  [['de'], 'de_AT', undefined, 'de'],
  [['de', 'de-AT'], 'de-AT', undefined, 'de-AT'],
  [['de'], 'fr-FR', undefined, 'de'],
  [['de', 'en'], null, undefined, 'de'],
  [['de', 'en'], 'en-US', 'de', 'de'],
  [['de'], 'de-AT', 'en', 'de'],
])(
  'if %p are supported and the device is set to %s, with the stored choice %s, the app starts in %s',
  async (supported, device, stored, locale) => {
    expect(await resolve(supported, device, stored)).toEqual([locale, locale])
  },
)
