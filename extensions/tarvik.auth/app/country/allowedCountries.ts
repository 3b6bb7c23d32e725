import type { Country } from '@app/device/countries'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { TRANSLATION_MAPPING } from './countryTables'

/** Loads the list of countries on demand, because the first screen doesn't need it. */
export const loadCountries = () => import('@app/device/countries')

/** Returns the countries with these codes, with their names in the app's language. If no code is valid, returns all countries. */
export async function allowedCountries(codes: string[], locale?: string | null): Promise<Country[]> {
  const { countries } = await loadCountries()
  const language = TRANSLATION_MAPPING[(locale || 'de').toUpperCase()] ?? ''
  const allowed = countries(codes, language)
  if (allowed.length) return allowed
  warnDevelopers(`The settings allow only country codes that don't exist, so all countries are offered: ${codes.join(', ')}.`)
  return countries([], language)
}
