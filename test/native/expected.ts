import texts from '@client/permissions.json'

const package_ = 'example.dorva.app'

/** Features of the native projects that customers or app stores notice: permissions, URL schemes, and SDKs of other services. */
export interface Features {
  android: { permissions: string[]; schemes: string[]; services: string[] }
  ios: {
    permissionTexts: string[]
    permissions: string[]
    entitlements: string[]
    schemes: string[]
    services: string[]
    pods: string[]
  }
}

/**
 * The features of a client that has no accounts with services such as Firebase or Facebook. Includes the permissions that
 * packages add.
 */
export const withoutAccounts: Features = {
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
    services: [],
  },
  ios: {
    permissionTexts: [
      'NSCalendarsFullAccessUsageDescription',
      'NSCalendarsUsageDescription',
      'NSCameraUsageDescription',
      'NSLocationWhenInUseUsageDescription',
      'NSMicrophoneUsageDescription',
      'NSMotionUsageDescription',
      'NSPhotoLibraryAddUsageDescription',
      'NSPhotoLibraryUsageDescription',
      'NSRemindersFullAccessUsageDescription',
      'NSRemindersUsageDescription',
    ],
    permissions: ['Calendars', 'Camera', 'LocationWhenInUse', 'Notifications', 'PhotoLibrary'],
    entitlements: [],
    schemes: ['dorva', package_],
    services: [],
    pods: [],
  },
}

interface Account {
  /** Entries for the client's `client.json`. */
  client?: object
  env?: Record<string, string>
  /** Files for the client's folder. */
  files?: Record<string, string>
  adds: { android?: Partial<Features['android']>; ios?: Partial<Features['ios']> }
}

const firebase = ['@react-native-firebase/app', '@react-native-firebase/auth', '@react-native-firebase/messaging']

export const accounts: Record<string, Account> = {
  firebase: {
    files: {
      'google-services.json': JSON.stringify({ project_info: { project_id: 'dorva' } }),
      'GoogleService-Info.plist': `<?xml version="1.0" encoding="UTF-8"?><plist version="1.0"><dict>
<key>BUNDLE_ID</key><string>${package_}</string>
<key>REVERSED_CLIENT_ID</key><string>com.googleusercontent.apps.4712</string>
<key>GOOGLE_APP_ID</key><string>1:4711:ios:1</string></dict></plist>`,
    },
    adds: {
      android: { permissions: ['POST_NOTIFICATIONS'], services: firebase },
      ios: {
        entitlements: ['aps-environment'],
        // The second scheme opens the app again after Firebase has checked a phone number in the browser.
        schemes: ['com.googleusercontent.apps.4712', 'app-1-4711-ios-1'],
        services: firebase,
      },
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
      android: { schemes: ['@string/fb_login_protocol_scheme'], services: ['react-native-fbsdk-next'] },
      ios: { schemes: ['fb4711'], services: ['react-native-fbsdk-next'], pods: ['ExpoAdapterFBSDKNext'] },
    },
  },
  apple: { client: { appleSignIn: true }, adds: { ios: { entitlements: ['com.apple.developer.applesignin'] } } },
  links: {
    client: { ownLinks: true },
    adds: { android: { schemes: ['https'] }, ios: { entitlements: ['com.apple.developer.associated-domains'] } },
  },
  // The text with which the app asks for permission to track the customer. Without this text, the app never asks.
  tracking: {
    files: {
      'permissions.json': JSON.stringify({ de: { ...texts.de, tracking: 'Werbung' }, en: { ...texts.en, tracking: 'Ads' } }),
    },
    adds: { ios: { permissionTexts: ['NSUserTrackingUsageDescription'], permissions: ['AppTrackingTransparency'] } },
  },
  maps: { env: { GOOGLE_MAPS_KEY: 'key' }, adds: {} },
}
