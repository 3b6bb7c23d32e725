import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof de> = {
  formScreen: {
    maybeSentMessage:
      'Vielleicht ist das Formular trotzdem angekommen. Sehen Sie bei Ihren vergangenen Einsendungen nach, bevor Sie es noch einmal senden.',
    maxPhotosButtonText: {
      one: 'Sie können nur {{limit}} Foto hinzufügen!',
      other: 'Sie können nur {{limit}} Fotos hinzufügen!',
    },
  },
  formSubmissionDetailScreen: { previousEntriesCaption: 'Ihre Eingaben' },
}
