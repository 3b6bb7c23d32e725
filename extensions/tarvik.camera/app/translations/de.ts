export const de = {
  cameraFailed: 'Die Kamera lässt sich nicht öffnen. Vielleicht wird sie gerade von einer anderen App verwendet.',
  qrCodeScanner: {
    androidCameraPermissionTitle: 'Kameraberechtigung',
    androidCameraPermissionMessage: 'Die App braucht eine Berechtigung um die Kamera verwenden zu können',
    androidCameraPermissionButtonPositive: 'Ok',
    androidCameraPermissionButtonNegative: 'Abbrechen',
    defaultInstructions: 'Bitte mit der Kamera den QR Code am Kaufbeleg einscannen',
    emptyStateViewAllowAccess: 'Jetzt Zugriff erlauben',
    emptyStateViewNoPermission: 'Die App hat keinen Zugriff auf die Kamera',
    animationUnderstoodText: 'Ok. Verstanden.',
  },
}
