export const formal = {
  androidLocationPermissionDisabled:
    'Die App hat keine Berechtigung auf den Standort zuzugreifen. Möchten Sie jetzt die Berechtigung geben?\n\nAktivieren Sie dazu die Standort/Location Berechtigung in App-Info.',
  iosLocationPermissionDisabled:
    'Die App hat keine Berechtigung auf die Location zuzugreifen oder GPS ist deaktiviert. Möchten Sie diese aktivieren?',
  preferredLocation: {
    locationPickerPlaceholder: 'Wählen Sie Ihren bevorzugten Standort',
  },
}
