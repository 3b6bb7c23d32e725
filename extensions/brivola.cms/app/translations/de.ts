export const de = {
  androidLocationPermissionDisabled:
    'Die App hat keine Berechtigung auf den Standort zuzugreifen. Möchtest du jetzt die Berechtigung geben?\n\nAktiviere dazu die Standort/Location Berechtigung in App-Info.',
  androidLocationPermissionEnable: 'Aktivieren',
  iosLocationPermissionDisabled:
    'Die App hat keine Berechtigung auf die Location zuzugreifen oder GPS ist deaktiviert. Möchtest du diese aktivieren?',
  iosLocationPermissionSettings: 'Zu den Einstellungen',
  cancelLocationPermissions: 'Abbrechen',
  locationPermissionsPrompt: 'Standort-Berechtigung',
  noLocationsProvidedErrorMessage: 'Keiner der Standorte hat eine Adresse.',
  directionsButton: 'Richtungen',
  descriptionTitle: 'Information',
  mapTitle: 'Adresse',
  openHours: 'Öffnungszeiten',
  emailButton: 'Email',
  phoneButton: 'Telefon',
  websiteButton: 'Zur Website',
  rsvpButton: 'RSVP',
  navBarListViewButton: 'Liste',
  navBarMapViewButton: 'Karte',
  noSearchResultsText: 'Keine Ergebnisse gefunden',
  searchPlaceholder: 'Suchen',
  filterButton: 'Filter',
}
