const package_ = 'example.dorva.app'

/** What the stores, and through them the customers, see of the app's wishes. */
export interface Wishes {
  android: { permissions: string[]; schemes: string[] }
  ios: { texts: string[]; entitlements: string[]; schemes: string[]; pods: string[] }
}

/** Whoever adds a wish writes it down here. Permissions are those of the packages, too. */
export const withoutAccounts: Wishes = {
  android: {
    permissions: [
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'ACCESS_NETWORK_STATE',
      'ACCESS_WIFI_STATE',
      'CAMERA',
      'INTERNET',
      'READ_EXTERNAL_STORAGE',
      'VIBRATE',
      'WAKE_LOCK',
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
    pods: [],
  },
}

interface Account {
  /** In the client's `client.json`. */
  client?: object
  env?: Record<string, string>
  /** In the client's folder. */
  files?: Record<string, string>
  adds: { android?: Partial<Wishes['android']>; ios?: Partial<Wishes['ios']> }
}

export const accounts: Record<string, Account> = {
  firebase: {
    files: {
      'google-services.json': JSON.stringify({ project_info: { project_id: 'dorva' } }),
      'GoogleService-Info.plist': `<?xml version="1.0" encoding="UTF-8"?><plist version="1.0"><dict>
<key>REVERSED_CLIENT_ID</key><string>com.googleusercontent.apps.4712</string>
<key>GOOGLE_APP_ID</key><string>1:4711:ios:1</string></dict></plist>`,
    },
    adds: {
      android: { permissions: ['POST_NOTIFICATIONS'] },
      // The second one brings the customer back who signs in by phone number.
      ios: { entitlements: ['aps-environment'], schemes: ['com.googleusercontent.apps.4712', 'app-1-4711-ios-1'] },
    },
  },
  google: {
    client: { googleIosClientId: '4711-dorva.apps.googleusercontent.com' },
    adds: { ios: { schemes: ['com.googleusercontent.apps.4711-dorva'] } },
  },
  facebook: {
    client: { facebook: { appID: '4711', displayName: 'Dorva' } },
    env: { FACEBOOK_CLIENT_TOKEN: 'token' },
    adds: {
      android: { schemes: ['@string/fb_login_protocol_scheme'] },
      ios: { schemes: ['fb4711'], pods: ['ExpoAdapterFBSDKNext'] },
    },
  },
  apple: { client: { appleSignIn: true }, adds: { ios: { entitlements: ['com.apple.developer.applesignin'] } } },
  links: {
    client: { ownLinks: true },
    adds: { android: { schemes: ['https'] }, ios: { entitlements: ['com.apple.developer.associated-domains'] } },
  },
  maps: { env: { GOOGLE_MAPS_KEY: 'key' }, adds: {} },
}
