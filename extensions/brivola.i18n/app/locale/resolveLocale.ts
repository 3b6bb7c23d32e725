import { getDeviceLocale } from '@app/device/locale'
import { storage } from '@app/device/storage'
import { languageConfig } from '@app/settings'
import { I18n } from '../I18n'

export const SELECTED_LOCALE_KEY = 'selected_locale'

let resolvedLocale: string | undefined

/** The supported locale that fits the device best: with its region, by language alone, else the build's default. */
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

// Resolution begins before any extension is loaded: the first requests of the start already name the language.
const firstResolution = resolveLocaleForApp()

/** The locale the app runs in. */
export const getResolvedLocaleForApp = async (): Promise<string> => resolvedLocale ?? firstResolution

/** The locale the app was started in; nothing while it is not known yet. */
export const getAppLocaleSync = (): string | undefined => resolvedLocale
