import type { Country } from 'brivola.application/app/customer/currentCountry'
import { useEffect, useState } from 'react'
import { resolveCountryInfo } from 'tarvik.auth/app/country/countryInfo'

/** The country that the profile names by its code. */
export function useCountry(code?: string): Country | undefined {
  const [country, setCountry] = useState<Country>()
  useEffect(() => {
    let isLatest = true
    const keep = (found?: Country) => isLatest && setCountry(found)
    if (code) resolveCountryInfo(code).then(keep, () => keep())
    else keep()
    return () => {
      isLatest = false
    }
  }, [code])
  return country?.cca2 === code ? country : undefined
}
