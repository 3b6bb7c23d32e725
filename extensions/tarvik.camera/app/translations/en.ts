export const en = {
  cameraFailed: 'The camera could not be opened. Another app may be using it.',
  qrCodeScanner: {
    androidCameraPermissionTitle: 'Permission to use camera',
    androidCameraPermissionMessage: 'We need your permission to use your camera',
    androidCameraPermissionButtonPositive: 'Ok',
    androidCameraPermissionButtonNegative: 'Cancel',
    defaultInstructions: 'Please scan the QR Code on your receipt',
    emptyStateViewAllowAccess: 'Allow access now',
    emptyStateViewNoPermission: 'The app has no permission to use the camera',
    animationUnderstoodText: 'Ok. Understood.',
  },
}
