interface CountryFormats {
  currency: string
  locale: string
  minimumFractionDigits: number
  /** Replaces all date formats of the app. */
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

/** Formats of numbers, money and dates by country. Germany's are the default. */
export const COUNTRIES_SETTING = Object.freeze({
  ...formats,
  getCountry(code?: unknown): CountryFormats {
    const key = typeof code === 'string' ? code.toUpperCase() : ''
    return Object.hasOwn(formats, key) ? formats[key]! : formats.DE!
  },
})

/** Returns the country of a locale: "AT" for "de-AT", "DE" for "de", and "SI" for "sl" (Slovenian). */
export function getCountryCodeFromLocale(locale: unknown): string {
  if (typeof locale !== 'string') return ''
  if (locale === 'sl') return 'SI'
  const [language, region] = locale.split('-')
  return (region || language!).toUpperCase()
}
