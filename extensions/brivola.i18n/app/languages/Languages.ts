import { languageNames } from './languageNames'
import { nativeNames } from './nativeNames'

const nameOf = (names: Record<string, string>, code: string) => (Object.hasOwn(names, code) ? names[code] : undefined)

export const Languages = {
  languageNames,
  /** Returns the English name of exactly this locale: "de-AT" doesn't fall back to the name of "de". */
  resolveLanguageNamePerLocale: (code: string): string | undefined => nameOf(languageNames, code),
}

/** Returns a language's English name and its own name, such as "German" and "Deutsch". */
export const linesOf = (locale: string): [string | undefined, string | undefined] => [
  Languages.resolveLanguageNamePerLocale(locale) ?? Languages.resolveLanguageNamePerLocale(locale.toLowerCase()),
  nameOf(nativeNames, locale),
]
