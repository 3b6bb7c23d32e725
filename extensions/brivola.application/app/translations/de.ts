import type { en } from './en'

export const de: typeof en = {
  errorTitle: 'Fehler',
  preview: {
    unsupportedActionMessage: 'Diese Aktion ist in der Vorschau nicht möglich.',
    pushGroupsPreviewAlertTitle: 'Vorschau',
    pushGroupsPreviewAlertMessage:
      'In der Vorschau gibt es keine Push-Nachrichten. Du siehst die Gruppen, kannst sie aber nicht abonnieren. In der fertigen App funktioniert alles.',
    noContentErrorMessage: 'Bitte lege Inhalte an und lade die App neu.',
  },
  emptyCollectionErrorMessage: 'Hier gibt es gerade nichts zu sehen.',
  emptyListMessage: 'Wir haben nichts gefunden, das wir dir zeigen können.',
  emptyListTitle: 'Hier ist noch nichts',
  unexpectedErrorMessage: 'Ein unerwarteter Fehler ist aufgetreten.',
  fieldRefused: 'Bitte prüfen.',
  tryAgainButton: 'Erneut versuchen',
  closeButton: 'Schließen',
  mapLabel: 'Karte',
  screenFailedMessage: 'Diese Seite lässt sich gerade nicht anzeigen.',
  partFailedMessage: 'Das lässt sich gerade nicht anzeigen.',
  newVersionMessage: 'Es gibt eine neue Version.',
  restartButton: 'Neu starten',
  configurationLoadErrorMessage: 'Die Einstellungen der App konnten nicht geladen werden.',
  networkErrorTitle: 'Keine Verbindung',
  networkErrorMessage: 'Keine Internetverbindung. Bitte prüfe dein Netzwerk.',
  tooManyTries: {
    title: 'Zu viele Versuche',
    message: 'Bitte warte kurz und versuche es dann noch einmal.',
    seconds: {
      one: 'Bitte versuche es in einer Sekunde noch einmal.',
      other: 'Bitte versuche es in {{count}} Sekunden noch einmal.',
    },
    minutes: 'Bitte versuche es in {{count}} Minuten noch einmal.',
    hours: 'Bitte versuche es in {{count}} Stunden noch einmal.',
  },
}
