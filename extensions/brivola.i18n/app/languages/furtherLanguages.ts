import type { Registry } from '@app/framework'
import { loadTranslations, type TranslationTable } from '../start/mergeTranslations'

/** Languages other than German and English are loaded on demand, because few clients offer them. */
export const isFurtherLanguage = (locale: string): boolean => !['de', 'en'].includes(locale.split('-', 1)[0]!)

/** Loads the extensions' texts in further languages, and the data for writing dates in them. */
export async function loadFurtherLanguages(extensions: Registry): Promise<TranslationTable> {
  const dates = import('./furtherDates').catch(() => console.warn('The dates of further languages could not be loaded.'))
  const [texts] = await Promise.all([loadTranslations(extensions, 'furtherTranslations'), dates])
  return texts
}
