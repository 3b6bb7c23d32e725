import type { Texts, TranslationTable } from './start/mergeTranslations'

type Values = Record<string, unknown>

const placeholder = /\{\{(.*?)\}\}/g

/** Ignores inherited properties such as "constructor": some keys come from the server, for example error codes. */
function find(table: Texts | undefined, path: string[]): string | Texts | undefined {
  let found: string | Texts | undefined = table
  for (const name of path) found = found && typeof found === 'object' && Object.hasOwn(found, name) ? found[name] : undefined
  return found ?? undefined
}

/** There are no other plural forms. Texts in languages with more forms, such as Czech, say "points: 5" instead of "5 points". */
function formOf({ zero, one, other }: Texts, count: unknown) {
  if (Number(count) === 0 && zero !== undefined) return zero
  return Number(count) === 1 && one !== undefined ? one : other
}

/** Looks up all texts of the app. */
export const I18n = {
  translations: {} as TranslationTable,
  locale: 'en',
  defaultLocale: 'en',
  /** If the locale lacks a text, looks it up in the locale's language ("de" for "de-AT"), then in the default locale. */
  enableFallback: false,
  /** The texts to search last, after the default locale's. */
  lastResort: undefined as Texts | undefined,

  interpolate: (_: unknown, text: string, values: Values): string =>
    text.replace(placeholder, (_match, name) => String(values[name] ?? '')),

  /**
   * Returns the text, in the plural form for `count`. If the text is missing, returns `defaultValue` or null. Several screens
   * check for null.
   */
  t(key: string, values: Values = {}): string {
    const path = key.split('.')
    const read = (table: Texts | undefined) => {
      const found = find(table, path)
      return typeof found === 'object' ? formOf(found, values.count) : found
    }
    const locale = localesOf(I18n).find(name => typeof read(I18n.translations[name]) === 'string')
    const text = read(locale === undefined ? I18n.lastResort : I18n.translations[locale]) ?? values.defaultValue
    return typeof text === 'string' ? I18n.interpolate(I18n, text, values) : (null as unknown as string)
  },
}

function localesOf({ locale, defaultLocale, enableFallback }: typeof I18n): string[] {
  const withLanguage = (name: string) => [name, name.split('-', 1)[0]!]
  return enableFallback ? [...withLanguage(locale), ...withLanguage(defaultLocale)] : [locale]
}
