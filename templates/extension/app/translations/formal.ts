import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof de> = {
  noEntries: 'Sie haben noch nichts hinzugefügt.',
  titleMissing: 'Bitte geben Sie einen Titel ein.',
  tryAgain: 'Bitte versuchen Sie es noch einmal.',
}
