import { changeAppLocale } from './changeAppLocale'
import { hasSupportedLocales, setupScreenSettings } from './setupScreenSettings'

const localesOf = (country: string): string[] => setupScreenSettings.getCountriesConfig()[country]?.locales ?? []

export const shouldChangeLocale = (country: string, locale: string): boolean => !localesOf(country).includes(locale)

type ChangeLocale = (locale: string) => Promise<unknown>

/** Lets the app speak a language of the country, after a restart. With `confirm` the caller decides when that happens. */
export function syncLocaleWithCountry(
  country: string,
  locale = '',
  confirm?: (changeLocale: ChangeLocale, locale: string) => void,
): unknown {
  const locales = localesOf(country)
  const target = locales.includes(locale) ? locale : locales[0]
  if (!target || !hasSupportedLocales([target])) {
    return console.warn(`Resolved locale, ${target}, is not supported by the app`)
  }
  return confirm ? confirm(changeAppLocale, target) : changeAppLocale(target)
}
