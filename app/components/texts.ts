import { createContext, useContext } from 'react'

export type Language = 'de' | 'en'

export const LanguageContext = createContext<Language>('de')

/** The text of the language that the page shows. */
export function useText() {
  const language = useContext(LanguageContext)
  return (de: string, en: string) => (language === 'de' ? de : en)
}
