import { getDeviceLocale } from '@app/device/locale'
import { storage } from '@app/device/storage'
import { languageConfig } from '@app/settings'
import { I18n } from '../I18n'

export const SELECTED_LOCALE_KEY = 'selected_locale'

let resolvedLocale: string | undefined

/** Returns the supported locale that is closest to the device's, or the build's default if the app lacks the language. */
function localeOfDevice(supported: readonly string[]): string {
  const device = getDeviceLocale()
  const candidates = device ? [device.replace('_', '-'), device.split(/[_-]/, 1)[0]!] : []
  return candidates.find(candidate => supported.includes(candidate)) ?? languageConfig.default_language
}

async function readChoice(): Promise<string | null> {
  try {
    return await storage.getItem(SELECTED_LOCALE_KEY)
  } catch {
    console.warn('The chosen language could not be read.')
    return null
  }
}

async function resolveLocaleForApp(): Promise<string> {
  const supported = languageConfig.supported_languages
  const choice = await readChoice()
  let locale = choice ?? ''
  if (!supported.includes(locale)) {
    locale = localeOfDevice(supported)
    await storage.setItem(SELECTED_LOCALE_KEY, locale).catch(() => console.warn('The chosen language could not be stored.'))
  }
  I18n.enableFallback = true
  I18n.defaultLocale = languageConfig.default_language
  resolvedLocale = locale
  return locale
}

// Resolves the locale early, because even the first requests contain the language.
const firstResolution = resolveLocaleForApp()

export const getResolvedLocaleForApp = async (): Promise<string> => resolvedLocale ?? firstResolution

/** Returns the locale in which the app was started, or undefined while it is still being resolved. */
export const getAppLocaleSync = (): string | undefined => resolvedLocale
