interface CountryFormats {
  currency: string
  locale: string
  minimumFractionDigits: number
  /** Replaces the app's date formats as a whole. */
  dateTimeFormats?: Record<'date' | 'datetime' | 'datetimeHHmm' | 'dateWithWrittenMonth' | 'time', string>
}

const formats: Record<string, CountryFormats> = {
  DE: { currency: 'EUR', locale: 'de', minimumFractionDigits: 2 },
  AT: { currency: 'EUR', locale: 'de-AT', minimumFractionDigits: 2 },
  ES: { currency: 'EUR', locale: 'es', minimumFractionDigits: 2 },
  CH: { currency: 'CHF', locale: 'de-CH', minimumFractionDigits: 2 },
  HR: { currency: 'EUR', locale: 'hr', minimumFractionDigits: 2 },
  SI: { currency: 'EUR', locale: 'sl', minimumFractionDigits: 2 },
  HU: {
    currency: 'HUF',
    locale: 'hu',
    minimumFractionDigits: 0,
    dateTimeFormats: {
      date: 'YYYY.MM.DD.',
      datetime: 'YYYY.MM.DD. HH:mm:ss',
      datetimeHHmm: 'YYYY.MM.DD. HH:mm',
      dateWithWrittenMonth: 'YYYY. MMMM DD.',
      time: 'HH:mm',
    },
  },
  AE: { currency: 'AED', locale: 'en', minimumFractionDigits: 2 },
}

/** How numbers, money and dates are written in a country; Germany's way where nothing else is known. */
export const COUNTRIES_SETTING = Object.freeze({
  ...formats,
  getCountry(code?: unknown): CountryFormats {
    const key = typeof code === 'string' ? code.toUpperCase() : ''
    return Object.hasOwn(formats, key) ? formats[key]! : formats.DE!
  },
})

/** "de-AT" → "AT", "de" → "DE"; Slovenia's code is not its language's. */
export function getCountryCodeFromLocale(locale: unknown): string {
  if (typeof locale !== 'string') return ''
  if (locale === 'sl') return 'SI'
  const [language, region] = locale.split('-')
  return (region || language!).toUpperCase()
}
