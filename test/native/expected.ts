const package_ = 'example.dorva.app'

interface NativeProjects {
  android: { permissions: string[]; schemes: string[] }
  ios: { texts: string[]; entitlements: string[]; schemes: string[] }
}

/** What the stores, and through them the customers, see of the app's wishes. Whoever adds one writes it down here. */
export const withoutAccounts: NativeProjects = {
  android: {
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'CAMERA',
      'INTERNET',
      'READ_EXTERNAL_STORAGE',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ],
    schemes: ['dorva'],
  },
  ios: {
    texts: [
      'NSCalendarsFullAccessUsageDescription',
      'NSCalendarsUsageDescription',
      'NSCameraUsageDescription',
      'NSLocationWhenInUseUsageDescription',
      'NSMotionUsageDescription',
      'NSPhotoLibraryUsageDescription',
      'NSRemindersFullAccessUsageDescription',
      'NSRemindersUsageDescription',
      'NSUserTrackingUsageDescription',
    ],
    entitlements: [],
    schemes: ['dorva', package_],
  },
}

/** With every account of the table in the project's README. */
export const accounts = {
  FACEBOOK_APP_ID: '4711',
  FACEBOOK_DISPLAY_NAME: 'Dorva',
  FACEBOOK_CLIENT_TOKEN: 'token',
  GOOGLE_IOS_URL_SCHEME: 'com.googleusercontent.apps.4711',
  GOOGLE_MAPS_KEY: 'key',
  APPLE_SIGN_IN: '1',
  LINK_DOMAIN: 'dorva.example',
}

export const withAccounts: NativeProjects = {
  android: { ...withoutAccounts.android, schemes: ['dorva', 'https', '@string/fb_login_protocol_scheme'] },
  ios: {
    ...withoutAccounts.ios,
    entitlements: ['aps-environment', 'com.apple.developer.applesignin', 'com.apple.developer.associated-domains'],
    // Firebase's, Facebook's, Google's, and the one with which the sign-in by phone number comes back.
    schemes: [
      'dorva',
      package_,
      'com.googleusercontent.apps.4712',
      'fb4711',
      'com.googleusercontent.apps.4711',
      'app-1-4711-ios-1',
    ],
  },
}
