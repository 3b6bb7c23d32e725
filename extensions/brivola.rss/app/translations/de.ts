export const de = {
  noUrlMessage: 'Bitte hinterlege eine RSS Feed URL und starte die App erneut.',
  itemNotFoundTitle: 'Oops',
  itemNotFoundMessage: 'Dieser Eintrag ist leider nicht mehr verfügbar.',
  errorMessage: 'Es ist ein Fehler aufgetreten.',
  messageReceivedAlert: 'Nachricht erhalten',
  messageReceivedAlertView: 'Ansehen',
  messageReceivedAlertDismiss: 'Schließen',
}
