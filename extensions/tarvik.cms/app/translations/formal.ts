import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { de } from './de'

const form = {
  errorMessage: 'Die Daten konnten leider nicht gespeichert werden. Bitte versuchen Sie es später erneut.',
}

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof de> = {
  cmsCreateScreen: {
    ...form,
    maybeArrivedMessage:
      'Vielleicht ist der Eintrag trotzdem angekommen. Sehen Sie in der Liste nach, bevor Sie ihn noch einmal senden.',
    arrivedTitle: 'Ihr letzter Eintrag ist angekommen',
    arrivedMessage: 'Sie finden ihn in der Liste und müssen ihn nicht noch einmal schreiben.',
  },
  cmsEditScreen: form,
}
