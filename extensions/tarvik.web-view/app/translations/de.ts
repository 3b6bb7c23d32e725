export const de = {
  externalServiceErrorTitle: 'Verbindungsfehler',
  externalServiceErrorText: 'Dieser Service ist momentan nicht verfügbar. Versuche es später erneut.',
  cameraPermissionInfo: 'Hinweis',
  cameraPermissionDenied:
    'Um den QR Code Scanner im Dashboard verwenden zu können, muss zuerst die Erlaubnis gegeben werden, dass die App auf die Kamera zugreifen kann.',
  cameraPermissionCancleText: 'Ok',
  cameraPermissionOpenSettingsText: 'Erlaubnis geben',
  loadingText: 'Wird geladen ...',
}
