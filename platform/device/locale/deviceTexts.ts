/** The texts of the device services. The app replaces them with translated ones. */
export const deviceTexts = {
  openInNewTab: () => 'Open in a new tab',
  cancel: () => 'Cancel',
  copied: () => 'Copied to the clipboard',
  browserPermissions: () => "You can change the permission in your browser's site settings, next to the address.",
  downloading: () => 'Downloading ...',
  storageNeeded: () => 'The app needs access to the storage to download files.',
}

export const setDeviceTexts = (texts: typeof deviceTexts) => void Object.assign(deviceTexts, texts)
