import { LanguageContext } from '@app/framework'
import type { Country } from 'brivola.application/app/customer/currentCountry'
import { useContext, useEffect, useState } from 'react'
import { resolveCountryInfo } from 'tarvik.auth/app/country/countryInfo'

/** The country that the profile names by its code, in the customer's language. */
export function useCountry(code?: string): Country | undefined {
  const [country, setCountry] = useState<Country>()
  const language = useContext(LanguageContext)
  // biome-ignore lint/correctness/useExhaustiveDependencies: its name changes with the language
  useEffect(() => {
    let isLatest = true
    const keep = (found?: Country) => isLatest && setCountry(found)
    if (code) resolveCountryInfo(code).then(keep, () => keep())
    else keep()
    return () => {
      isLatest = false
    }
  }, [code, language])
  return country?.cca2 === code ? country : undefined
}
