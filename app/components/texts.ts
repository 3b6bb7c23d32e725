import { createContext, useContext } from 'react'

export type Language = 'de' | 'en'

export const LanguageContext = createContext<Language>('de')

/** Returns a function that chooses between a German and an English text, following the page's language. */
export function useText() {
  const language = useContext(LanguageContext)
  return (de: string, en: string) => (language === 'de' ? de : en)
}
