import { languageNames } from './languageNames'
import { nativeNames } from './nativeNames'

const nameOf = (names: Record<string, string>, code: string) => (Object.hasOwn(names, code) ? names[code] : undefined)

export const Languages = {
  languageNames,
  /** Returns the English name for exactly this code, not for its language alone. */
  resolveLanguageNamePerLocale: (code: string): string | undefined => nameOf(languageNames, code),
}

/** Returns the two lines of a language's row: its English name and, for two-letter codes, its own name. */
export const linesOf = (locale: string): [string | undefined, string | undefined] => [
  Languages.resolveLanguageNamePerLocale(locale) ?? Languages.resolveLanguageNamePerLocale(locale.toLowerCase()),
  nameOf(nativeNames, locale),
]
