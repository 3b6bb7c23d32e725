import type { SomeTexts } from 'brivola.i18n/app/texts'
import type { en } from './en'

/** German texts with "Sie", where `de` says "du". */
export const formal: SomeTexts<typeof en> = {
  preview: {
    pushGroupsPreviewAlertMessage:
      'In der Vorschau gibt es keine Push-Nachrichten. Sie sehen die Gruppen, können sie aber nicht abonnieren. In der fertigen App funktioniert alles.',
    noContentErrorMessage: 'Bitte legen Sie Inhalte an und laden Sie die App neu.',
  },
  emptyListMessage: 'Wir haben nichts gefunden, das wir Ihnen zeigen können.',
  networkErrorMessage: 'Keine Internetverbindung. Bitte prüfen Sie Ihr Netzwerk.',
  tooManyTries: {
    message: 'Bitte warten Sie kurz und versuchen Sie es dann noch einmal.',
    seconds: {
      one: 'Bitte versuchen Sie es in einer Sekunde noch einmal.',
      other: 'Bitte versuchen Sie es in {{count}} Sekunden noch einmal.',
    },
    minutes: 'Bitte versuchen Sie es in {{count}} Minuten noch einmal.',
    hours: 'Bitte versuchen Sie es in {{count}} Stunden noch einmal.',
  },
}
