import { languageNames } from './languageNames'
import { nativeNames } from './nativeNames'

const nameOf = (names: Record<string, string>, code: string) => (Object.hasOwn(names, code) ? names[code] : undefined)

export const Languages = {
  languageNames,
  /** The English name of exactly that code. */
  resolveLanguageNamePerLocale: (code: string): string | undefined => nameOf(languageNames, code),
}

/** What the row of a language says: its English name, and its own name where it has a two-letter code. */
export const linesOf = (locale: string): [string | undefined, string | undefined] => [
  Languages.resolveLanguageNamePerLocale(locale) ?? Languages.resolveLanguageNamePerLocale(locale.toLowerCase()),
  nameOf(nativeNames, locale),
]
