export const de = {
  defaultPlaceholderMessage: 'Die Seite kann nicht angezeigt werden',
  userPageNoPermissionErrorMessage: 'Bitte mit einem für die Seiten berechtigten Benutzer anmelden',
  pagesListScreen: {
    dataFetchErrorMessage: 'Beim Laden der Inhalte ist ein Fehler aufgetreten. Bitte nochmals versuchen.',
    dataNotAvailable: 'Es sind noch keine Inhalte verfügbar.',
  },
}
