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

  interpolate: (_: unknown, text: string, values: Values): string =>
    text.replace(placeholder, (_match, name) => String(values[name] ?? '')),

  /** `count` chooses among plural forms. Without a text the result is `defaultValue`, else null: several screens test for it. */
  t(key: string, values: Values = {}): string {
    const path = key.split('.')
    for (const locale of localesOf(I18n)) {
      const found = find(I18n.translations[locale], path)
      const text = typeof found === 'object' ? formOf(found, values.count) : found
      if (typeof text === 'string') return I18n.interpolate(I18n, text, values)
    }
    return typeof values.defaultValue === 'string'
      ? I18n.interpolate(I18n, values.defaultValue, values)
      : (null as unknown as string)
  },
}

function localesOf({ locale, defaultLocale, enableFallback }: typeof I18n): string[] {
  const withLanguage = (name: string) => [name, name.split('-', 1)[0]!]
  return enableFallback ? [...withLanguage(locale), ...withLanguage(defaultLocale)] : [locale]
}
