export const en = {
  missingPermissionsTitle: 'Missing Permissions',
  missingPermissionsMessage: 'Please enable necessary permissions in device settings',
  cancel: 'Cancel',
  openSettings: 'Go to Settings',
}
