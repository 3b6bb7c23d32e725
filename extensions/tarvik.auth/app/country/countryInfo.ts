import type { Country } from 'brivola.application/app/customer/currentCountry'
import { getUser } from 'brivola.application/app/customer/selectors'
import { I18n } from 'brivola.i18n/app/I18n'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { loadCountries } from './allowedCountries'
import { TRANSLATION_MAPPING } from './countryTables'

/** The country that was looked up last, and the language of its name. */
let cached: Country | undefined
let cachedLanguage: string | undefined

/** Returns the app's own translation of a country's name, or `fallback`. */
export const getTranslatedCountryName = (code: string, fallback = ''): string =>
  I18n.t(ext(`countries.${code.toUpperCase()}`), { defaultValue: fallback })

/** Finds a country by its code. Never rejects: if the list of countries can't be loaded, callers continue without the name. */
async function lookUp(code: string): Promise<Country | undefined> {
  const library = await loadCountries().catch(() => console.warn('The names of the countries could not be loaded.'))
  if (!library) return undefined
  const locale = selectors.getSelectedLocale(getStore().getState()) || 'de'
  const name = library.countryName(code, TRANSLATION_MAPPING[locale.toUpperCase()] ?? '')
  return name ? { cca2: code, name: getTranslatedCountryName(code, name) } : undefined
}

/** Returns the country with this code. Without a code, returns the country of the customer's address. */
export async function resolveCountryInfo(code?: string): Promise<Country | undefined> {
  if (cached && cached.cca2 === code && cachedLanguage === I18n.locale) return cached
  const countryCode = code || getUser(getStore().getState())?.address?.country
  const found = countryCode ? await lookUp(countryCode) : undefined
  if (found) {
    cached = found
    cachedLanguage = I18n.locale
  }
  return found
}

export const resolveCountryInfoSync = (): Country => cached ?? { cca2: '', name: '' }
