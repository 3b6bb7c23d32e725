/** The client's own wording in German. */
export const de = {
  'tarvik.invoice': {
    receiptArchiveListScreen: { receiptListCaption: 'Belegarchiv' },
    askForReceiptUploadAlertText:
      'Der QR-Code konnte leider nicht gelesen werden! Um trotzdem Sterne für einen gültigen Beleg zu bekommen, mach bitte ein Foto von der Rechnung',
    errorMessages: { rksvRequireImageValidationText: 'Um Sterne zu erhalten, sende uns bitte noch ein Foto des Belegs' },
    invoiceScanText:
      'Dann mache einfach ein Foto von dem Beleg. Bei einem gültigen Beleg werden wir nach einer kurzen Überprüfung die Sterne aufbuchen',
    rksvScanText: 'Die Rechnung besitzt einen QR-Code? Dann scanne einfach den QR-Code und erhalte sofort Sterne.',
  },
  'brivola.cms': { emailButton: 'E-Mail', rsvpButton: 'Platz reservieren' },
  'tarvik.locations': { emailButton: 'E-Mail', rsvpButton: 'Tisch reservieren' },
  'tarvik.leaderboard': { pointsSectionHeaderText: 'Sterne' },
  'tarvik.poll': {
    pollListScreen: { pollVotingPoints: { one: '{{count}} Stern für deine Stimme', other: '{{count}} Sterne für deine Stimme' } },
    pollQuestionScreen: {
      successAlertText: {
        one: 'Danke für deine Stimme! Du hast {{count}} Stern gesammelt.',
        other: 'Danke für deine Stimme! Du hast {{count}} Sterne gesammelt.',
      },
    },
  },
  'brivola.application': {
    configurationLoadErrorMessage: 'Die App-Konfiguration konnte leider nicht geladen werden',
    emptyCollectionErrorMessage: 'Es sind keine Inhalte verfügbar',
    emptyListMessage: 'Wir konnten keine Inhalte finden',
    emptyListTitle: 'Keine Inhalte',
    networkErrorMessage: 'Keine Internetverbindung, bitte überprüfe deine Netzwerkeinstellungen',
    networkErrorTitle: 'Verbindungsfehler',
    preview: {
      noContentErrorMessage: 'Es sind keine Inhalte verfügbar',
      pushGroupsPreviewAlertMessage: 'Push-Nachrichten werden im Vorschau-Modus nicht unterstützt',
      pushGroupsPreviewAlertTitle: 'Vorschau-Modus',
      unsupportedActionMessage: 'Diese Aktion kann in der Vorschau nicht ausgeführt werden',
    },
    unexpectedErrorMessage: 'Es ist ein unerwarteter Fehler aufgetreten',
  },
  'brivola.events': {
    addToCalendarButton: 'Zum Kalender hinzufügen',
    calendarPermissionsCancel: 'Abbrechen',
    calendarPermissionsMessage:
      'Die App darf nicht auf deinen Kalender zugreifen. Möchtest du das jetzt in den Einstellungen erlauben?',
    calendarPermissionsSettings: 'Zu den Einstellungen',
    calendarPermissionsTitle: 'Zugriff erlauben',
  },
  'brivola.navigation': {
    baseItem: { you: 'Rund um dich', dorva: 'Rund um Dorva', app: 'Diese App' },
    androidExitMessage: 'Den Zurück-Button doppelt klicken, um die App zu verlassen',
    noScreensMessage: 'Die App weist leider keine Screens auf',
  },
  'brivola.news': { upNext: 'Nächstes' },
  'tarvik.news': { upNext: 'Als Nächstes' },
  'brivola.rss': { itemNotFoundTitle: 'Ups', noUrlMessage: 'Bitte hinterlege eine RSS-Feed-URL und starte die App erneut.' },
  'brivola.rss-news': { upNext: 'Nächstes' },
}
