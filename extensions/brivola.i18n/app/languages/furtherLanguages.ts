import type { Registry } from '@app/framework'
import { loadTranslations, type TranslationTable } from '../start/mergeTranslations'

/** Nearly every client offers German and English only: the start of its app carries no other language. */
export const isFurtherLanguage = (locale: string): boolean => !['de', 'en'].includes(locale.split('-', 1)[0]!)

/** The texts that the extensions have in other languages; dates know those languages from then on. */
export async function loadFurtherLanguages(extensions: Registry): Promise<TranslationTable> {
  const dates = import('./furtherDates').catch(() => console.warn('The dates of further languages could not be loaded.'))
  const [texts] = await Promise.all([loadTranslations(extensions, 'furtherTranslations'), dates])
  return texts
}
