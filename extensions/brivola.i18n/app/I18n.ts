import type { Texts, TranslationTable } from './start/mergeTranslations'

type Values = Record<string, unknown>

const placeholder = /\{\{(.*?)\}\}/g

/** Only own members count: keys may come from outside, such as the code of an error. */
function find(table: Texts | undefined, path: string[]): string | Texts | undefined {
  let found: string | Texts | undefined = table
  for (const name of path) found = found && typeof found === 'object' && Object.hasOwn(found, name) ? found[name] : undefined
  return found ?? undefined
}

/** Every language of the app's texts gets along with these forms. */
function formOf({ zero, one, other }: Texts, count: unknown) {
  if (Number(count) === 0 && zero !== undefined) return zero
  return Number(count) === 1 && one !== undefined ? one : other
}

/** The one object through which every text is looked up. */
export const I18n = {
  translations: {} as TranslationTable,
  locale: 'en',
  defaultLocale: 'en',
  /** A text that the locale lacks is then taken from its language ("de" for "de-AT"), else from the default locale. */
  enableFallback: false,
  /** Where the default locale lacks texts of the app, these stand in for them. */
  lastResort: undefined as Texts | undefined,

  interpolate: (_: unknown, text: string, values: Values): string =>
    text.replace(placeholder, (_match, name) => String(values[name] ?? '')),

  /** `count` chooses among plural forms. Without a text the result is `defaultValue`, else null: several screens test for it. */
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
