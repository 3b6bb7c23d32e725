import type { Country } from '@app/device/countries'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { TRANSLATION_MAPPING } from './countryTables'

/** Loaded on demand, because the first screen needs no countries. */
export const loadCountries = () => import('@app/device/countries')

/** Returns the countries with these codes, with their names in the app's language. If no code is valid, returns all countries. */
export async function allowedCountries(codes: string[], locale?: string | null): Promise<Country[]> {
  const { countries } = await loadCountries()
  const language = TRANSLATION_MAPPING[(locale || 'de').toUpperCase()] ?? ''
  const allowed = countries(codes, language)
  if (allowed.length) return allowed
  warnDevelopers(`No country has one of the codes that the settings allow: ${codes.join(', ')}.`)
  return countries([], language)
}
