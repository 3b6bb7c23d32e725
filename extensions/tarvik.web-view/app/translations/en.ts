export const en = {
  externalServiceErrorTitle: 'Connection error',
  externalServiceErrorText: 'This service is not available at the moment. Please try again later.',
  cameraPermissionInfo: 'Info',
  cameraPermissionDenied: 'In order to use the QR code scanner in the dashboard, the app needs permission to access the camera.',
  cameraPermissionCancleText: 'Ok',
  cameraPermissionOpenSettingsText: 'Give permission',
  loadingText: 'Loading ...',
}
