import { I18n } from './I18n'

type Plural = { one: string; other: string; zero?: string }

/** Every path of a table of texts, "offlineAlert.title" and the like; the forms of a plural count as one text. */
type TextKey<Table> = {
  [Name in keyof Table & (string | number)]: Table[Name] extends string | Plural ? `${Name}` : `${Name}.${TextKey<Table[Name]>}`
}[keyof Table & (string | number)]

/** Some texts of a table, under the same keys: those that another language, or the formal address, has of its own. */
export type SomeTexts<Table> = {
  [Name in keyof Table]?: Table[Name] extends string ? string : Table[Name] extends Plural ? Plural : SomeTexts<Table[Name]>
}

interface Tables<German> {
  /** Functions, because most customers never read the other language: the start doesn't wait for it. */
  de: () => German
  en: () => SomeTexts<German>
  /** German that says "Sie" where `de` says "du". Loaded only in builds that want it. */
  formal?: () => Promise<{ formal: SomeTexts<German> }>
  /** Other languages, by locale. Loaded only when the app offers one of them; what they lack is read in the default language. */
  further?: () => Promise<{ further: Record<string, SomeTexts<German>> }>
}

/**
 * The texts of one extension: `t` looks one up, and a misspelt key does not compile; `brivola` hands the tables to the
 * framework.
 */
export function createTexts<German extends object>(extensionId: string, { de, en, formal, further }: Tables<German>) {
  const own = (texts: object) => ({ [extensionId]: texts })
  const ownByLocale = (tables: Record<string, object>) =>
    Object.fromEntries(Object.entries(tables).map(([locale, texts]) => [locale, own(texts)]))

  return {
    t: (key: TextKey<German>, values?: Record<string, unknown>): string => I18n.t(`${extensionId}.${key}`, values),
    brivola: {
      i18n: {
        translations: {
          get de() {
            return own(de())
          },
          get en() {
            return own(en())
          },
        },
        formalTranslations: formal && (async () => ({ de: own((await formal()).formal) })),
        furtherTranslations: further && (async () => ownByLocale((await further()).further)),
      },
    },
  }
}
