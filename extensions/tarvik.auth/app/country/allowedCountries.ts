import type { Country } from '@app/device/countries'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { TRANSLATION_MAPPING } from './countryTables'

/** Loaded when somebody first looks for a country: the first screen has none. */
export const loadCountries = () => import('@app/device/countries')

/** The countries that a client allows, by their names in the app's language. All of them, where he allows none that there is. */
export async function allowedCountries(codes: string[], locale?: string | null): Promise<Country[]> {
  const { countries } = await loadCountries()
  const language = TRANSLATION_MAPPING[(locale || 'de').toUpperCase()] ?? ''
  const allowed = countries(codes, language)
  if (allowed.length) return allowed
  warnDevelopers(`No country has one of the codes that the settings allow: ${codes.join(', ')}.`)
  return countries([], language)
}
