import type { Country } from 'brivola.application/app/customer/currentCountry'
import { getUser } from 'brivola.application/app/customer/selectors'
import { I18n } from 'brivola.i18n/app/I18n'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { loadCountries } from './allowedCountries'
import { TRANSLATION_MAPPING } from './countryTables'

/** The country that was looked up last, and the language that its name is in. */
let kept: Country | undefined
let language: string | undefined

/** The app's own name of a country, else the given one. */
export const getTranslatedCountryName = (code: string, fallback = ''): string =>
  I18n.t(ext(`countries.${code.toUpperCase()}`), { defaultValue: fallback })

/** The list of countries is loaded when somebody first asks for a name. What waits for that goes on without it, too. */
async function lookUp(code: string): Promise<Country | undefined> {
  const library = await loadCountries().catch(() => console.warn('The names of the countries could not be loaded.'))
  if (!library) return undefined
  const locale = selectors.getSelectedLocale(getStore().getState()) || 'de'
  const name = library.countryName(code, TRANSLATION_MAPPING[locale.toUpperCase()] ?? '')
  return name ? { cca2: code, name: getTranslatedCountryName(code, name) } : undefined
}

/** The country with this code, or the one the customer lives in; nothing when there is no such country. */
export async function resolveCountryInfo(code?: string): Promise<Country | undefined> {
  if (kept && kept.cca2 === code && language === I18n.locale) return kept
  const wanted = code || getUser(getStore().getState())?.address?.country
  const found = wanted ? await lookUp(wanted) : undefined
  if (found) {
    kept = found
    language = I18n.locale
  }
  return found
}

export const resolveCountryInfoSync = (): Country => kept ?? { cca2: '', name: '' }
