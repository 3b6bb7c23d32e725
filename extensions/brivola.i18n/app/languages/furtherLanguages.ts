import type { Registry } from '@app/framework'
import { mergeTranslations, type TranslationTable } from '../start/mergeTranslations'

/** Nearly every client offers German and English only: the start of its app carries no other language. */
export const isFurtherLanguage = (locale: string): boolean => !['de', 'en'].includes(locale.split('-', 1)[0]!)

/** The texts that the extensions have in other languages; dates know those languages from then on. */
export async function loadFurtherLanguages(extensions: Registry): Promise<TranslationTable> {
  const tables = Object.values(extensions).map(({ brivola }) => brivola?.i18n?.furtherTranslations?.())
  const [texts] = await Promise.all([Promise.all(tables), import('./furtherDates')])
  const table: TranslationTable = {}
  for (const each of texts) mergeTranslations(table, each as TranslationTable | undefined)
  return table
}
