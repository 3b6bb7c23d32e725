import { I18n } from 'brivola.i18n/app/I18n'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { getUser } from '../state/selectors'
import { TRANSLATION_MAPPING } from './countryTables'
import type { Country } from './currentCountry'

/** The country that was looked up last. */
let kept: Country | undefined

/** The app's own name of a country, else the given one. */
export const getTranslatedCountryName = (code: string, fallback = ''): string =>
  I18n.t(ext(`countries.${code.toUpperCase()}`), { defaultValue: fallback })

/** The list of countries is loaded when somebody first asks for a name. */
async function lookUp(code: string): Promise<Country | undefined> {
  const { countryName } = await import('@app/device/countries')
  const locale = selectors.getSelectedLocale(getStore().getState()) || 'de'
  const name = countryName(code, TRANSLATION_MAPPING[locale.toUpperCase()] ?? '')
  return name ? { cca2: code, name: getTranslatedCountryName(code, name) } : undefined
}

/** The country with this code, or the one the customer lives in; nothing when there is no such country. */
export async function resolveCountryInfo(code?: string): Promise<Country | undefined> {
  if (kept && kept.cca2 === code) return kept
  const wanted = code || getUser(getStore().getState())?.address?.country
  const found = wanted ? await lookUp(wanted) : undefined
  if (found) kept = found
  return found
}

export const resolveCountryInfoSync = (): Country => kept ?? { cca2: '', name: '' }

/** "de-AT" → "AT", "de" → "DE"; Slovenia's code is not its language's. */
export function getCountryCodeFromLocale(locale: unknown): string {
  if (typeof locale !== 'string') return ''
  if (locale === 'sl') return 'SI'
  const [language, region] = locale.split('-')
  return (region || language!).toUpperCase()
}
