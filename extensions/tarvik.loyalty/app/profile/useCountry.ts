import { LanguageContext } from '@app/framework'
import { useQuery } from '@tanstack/react-query'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import { useContext } from 'react'
import { resolveCountryInfo } from 'tarvik.auth/app/country/countryInfo'

/** Returns the country for a code, with its name in the app's language. */
export function useCountry(code?: string): Country | undefined {
  const language = useContext(LanguageContext)
  const find = async () => (await resolveCountryInfo(code)) ?? null
  return useQuery({ queryKey: ['country', code, language], queryFn: find, enabled: Boolean(code) }).data ?? undefined
}
