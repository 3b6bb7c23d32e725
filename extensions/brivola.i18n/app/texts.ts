import { I18n } from './I18n'

type Plural = { one: string; other: string; zero?: string }

/** The path of every text in a table, such as "offlineAlert.title". Plural forms count as one text. */
type TextKey<Table> = {
  [Name in keyof Table & (string | number)]: Table[Name] extends string | Plural ? `${Name}` : `${Name}.${TextKey<Table[Name]>}`
}[keyof Table & (string | number)]

/** A translation of the German table. Any text may be missing. */
export type SomeTexts<Table> = {
  [Name in keyof Table]?: Table[Name] extends string ? string : Table[Name] extends Plural ? Plural : SomeTexts<Table[Name]>
}

interface Tables<German> {
  /** `de` and `en` are functions, so that only the languages in use are created. */
  de: () => German
  en: () => SomeTexts<German>
  /** German texts with "Sie", where `de` says "du". Loaded only in builds with `application.formal`. */
  formal?: () => Promise<{ formal: SomeTexts<German> }>
  /** Other languages, by locale. Loaded only if the app offers one of them. Missing texts appear in the default language. */
  further?: () => Promise<{ further: Record<string, SomeTexts<German>> }>
}

/**
 * Creates the texts of one extension. `t` returns a text by its key. The extension's `index.ts` must export `brivola`, so that
 * the app finds the texts.
 */
export function createTexts<German extends object>(extensionId: string, { de, en, formal, further }: Tables<German>) {
  const withId = (texts: object) => ({ [extensionId]: texts })
  const tablesByLocale = (tables: Record<string, object>) =>
    Object.fromEntries(Object.entries(tables).map(([locale, texts]) => [locale, withId(texts)]))

  return {
    t: (key: TextKey<German>, values?: Record<string, unknown>): string => I18n.t(`${extensionId}.${key}`, values),
    brivola: {
      i18n: {
        translations: {
          get de() {
            return withId(de())
          },
          get en() {
            return withId(en())
          },
        },
        formalTranslations: formal && (async () => ({ de: withId((await formal()).formal) })),
        furtherTranslations: further && (async () => tablesByLocale((await further()).further)),
      },
    },
  }
}
