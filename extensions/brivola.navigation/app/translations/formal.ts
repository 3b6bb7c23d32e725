import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof de> = { androidExitMessage: 'Drücken Sie die Zurück-Taste erneut, um zu beenden.' }
