export const formal = {
  androidLocationPermissionDisabled:
    'Die App hat keine Berechtigung, auf den Standort zuzugreifen. Möchten Sie jetzt die Berechtigung geben?\n\nAktivieren Sie dazu die Standortberechtigung in App-Info.',
  iosLocationPermissionDisabled:
    'Die App hat keine Berechtigung, auf den Standort zuzugreifen oder GPS ist deaktiviert. Möchten Sie diese aktivieren?',
}
