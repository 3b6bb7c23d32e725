/** Configures the native projects. Plug-ins for services that need an account are only added if the client has one. */
const { existsSync } = require('node:fs')
const { client, clientName, fontFaces } = require('./app/build/client')
const { phoneFaults } = require('./app/build/releaseFaults')
const { infoPlist } = require('./app/native/permissions')
const withWarnings = require('./app/native/warnings')
const {
  withColouredWindow,
  withFacebookToken,
  withGradleSettings,
  withHarmlessChanges,
  withLargeMemoryPages,
  withLinksFollowedOnce,
  withNotificationChannel,
  withOptionalFeatures,
  withOwnDirection,
  withoutBackgroundStarts,
  withoutCopiedData,
  withRoomForStorage,
  withSafeRequests,
} = require('./app/native/androidProject')
const { withAppDelegateCode, withExcludedPackages, withoutUnusedEntitlements } = require('./app/native/iosProject')
const { basePath, pageFolder } = require('./app/page/makePage')
const version = require('./platform/settings/build/version.json')

const env = process.env
const folder = `./clients/${clientName}`
const texts = require(`${folder}/permissions.json`)
const missing = client.languages.find(language => !texts[language])
if (missing) throw new Error(`${folder}/permissions.json has no texts in "${missing}", one of the languages in client.json.`)

// Expo serves the files of this folder to browsers. `metro.config.js` creates them.
env.EXPO_PUBLIC_FOLDER = pageFolder

/** Android identifies a font by family, weight and style, iOS by the names inside its file. */
const fontFamilies = [...new Set(fontFaces.map(({ family }) => family))].map(fontFamily => ({
  fontFamily,
  fontDefinitions: fontFaces
    .filter(({ family }) => family === fontFamily)
    .map(({ file, weight, style }) => ({ path: `${folder}/fonts/${file}`, weight, style })),
}))

const { facebook, googleIosClientId, appleSignIn = false, ownLinks = false } = client.accounts ?? {}
if (googleIosClientId && !googleIosClientId.endsWith('.apps.googleusercontent.com'))
  throw new Error(`"googleIosClientId" in ${folder}/client.json must end with ".apps.googleusercontent.com".`)

const googleServices = { android: `${folder}/google-services.json`, ios: `${folder}/GoogleService-Info.plist` }
const hasFile = file => existsSync(`${__dirname}/${file}`)
const hasFirebase = hasFile(googleServices.android) || hasFile(googleServices.ios)

const accounts = [
  // React Native has to be linked statically. Firebase's Swift packages don't support that, so CocoaPods installs Firebase.
  hasFirebase && ['@react-native-firebase/app', { ios: { disableSPM: true } }],
  hasFirebase && '@react-native-firebase/auth',
  hasFirebase && withoutBackgroundStarts,
  // The icon of push messages. Android only shows its shape, in one colour.
  hasFirebase && ['expo-notifications', { icon: `${folder}/pictures/notification.png` }],
  hasFirebase && [withNotificationChannel, { names: client.languages.map(language => [language, texts[language].messages]) }],
  googleIosClientId && [
    '@react-native-google-signin/google-signin',
    { iosUrlScheme: googleIosClientId.split('.').reverse().join('.') },
  ],
  facebook && ['react-native-fbsdk-next', { ...facebook, clientToken: env.FACEBOOK_CLIENT_TOKEN }],
  facebook && withFacebookToken,
].filter(Boolean)

const ownDomain = ownLinks && `${client.build.clientSlug}.${client.build.linkDomains.production}`

/** Makes Android open links to the client's own domain in the app. */
const linksTo = host => ({
  action: 'VIEW',
  autoVerify: true,
  data: [{ scheme: 'https', host }],
  category: ['BROWSABLE', 'DEFAULT'],
})

/** Explains why the app needs each permission. iOS shows these texts if `locales` lacks the customer's language. */
const defaultTexts = texts[client.languages[0]]
/** Permissions that the app asks iOS for. Without "AppTrackingTransparency", customers are never asked about tracking. */
const iosPermissions = ['Camera', 'LocationWhenInUse', 'Notifications', 'PhotoLibrary', 'Calendars']
if (defaultTexts.tracking) iosPermissions.push('AppTrackingTransparency')

/** Permissions that packages add to Android's manifest, but the app doesn't need. */
const unusedPermissions = [
  // Removed if the app doesn't use the advertising id: Google would reject the app.
  ...(facebook?.advertiserIDCollectionEnabled ? [] : ['com.google.android.gms.permission.AD_ID']),
  'android.permission.READ_CALENDAR',
  'android.permission.WRITE_CALENDAR',
  'android.permission.RECORD_AUDIO',
  'android.permission.SYSTEM_ALERT_WINDOW',
  'android.permission.WRITE_SETTINGS',
  'android.permission.RECEIVE_BOOT_COMPLETED',
  'android.permission.DOWNLOAD_WITHOUT_NOTIFICATION',
  ...(hasFirebase ? [] : ['android.permission.POST_NOTIFICATIONS']),
]

/** Keeps code that libraries look up by name. Otherwise, release builds would remove it as unused. */
const neededByName = `-keep class io.legere.pdfiumandroid.** { *; }
-keep class * extends androidx.room.RoomDatabase { <init>(); }`

module.exports = {
  expo: {
    name: client.name,
    slug: client.build.clientSlug,
    scheme: client.build.clientSlug,
    version: version.name,
    orientation: 'portrait',
    locales: Object.fromEntries(client.languages.map(language => [language, { ios: infoPlist(texts[language]) }])),
    icon: `${folder}/pictures/icon.png`,
    ios: {
      bundleIdentifier: client.storeId,
      supportsTablet: true,
      userInterfaceStyle: 'automatic',
      config: { usesNonExemptEncryption: false },
      infoPlist: infoPlist(defaultTexts),
      buildNumber: String(version.code),
      ...(hasFirebase && { googleServicesFile: googleServices.ios }),
      usesAppleSignIn: appleSignIn,
      ...(ownDomain && { associatedDomains: [`applinks:${ownDomain}`] }),
    },
    android: {
      package: client.androidStoreId ?? client.storeId,
      versionCode: version.code,
      // A backup in the cloud would contain Facebook's token as plain text, and nothing that customers need.
      allowBackup: false,
      adaptiveIcon: { foregroundImage: `${folder}/pictures/icon-foreground.png`, backgroundColor: client.colours.icon },
      ...(ownDomain && { intentFilters: [linksTo(ownDomain)] }),
      ...(hasFirebase && { googleServicesFile: googleServices.android }),
      blockedPermissions: unusedPermissions,
      // Without any key, opening a map crashes the app. With a wrong key, the map stays empty.
      config: { googleMaps: { apiKey: env.GOOGLE_MAPS_KEY || 'none' } },
    },
    web: { bundler: 'metro', output: 'single', name: client.name, lang: client.languages[0], themeColor: client.colours.page },
    ...(basePath && { experiments: { baseUrl: basePath } }),
    extra: { buildNumber: String(version.code), googleIosClientId },
    plugins: [
      ['expo-splash-screen', { image: `${folder}/pictures/splash.png`, imageWidth: 140, backgroundColor: client.colours.page }],
      ['expo-secure-store', { faceIDPermission: false }],
      // Otherwise, Android would mirror the app on phones in Arabic or Hebrew, although it has no texts in these languages.
      ['expo-localization', { supportedLocales: client.languages, supportsRTL: false }],
      ['expo-font', { ios: { fonts: fontFaces.map(({ file }) => `${folder}/fonts/${file}`) }, android: { fonts: fontFamilies } }],
      'expo-camera',
      'expo-image-picker',
      [
        'expo-location',
        { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false, locationFullAccuracyPermission: false },
      ],
      'expo-calendar',
      ['react-native-permissions', { iosPermissions }],
      ...accounts,
      ['expo-build-properties', { ios: { useFrameworks: 'static' }, android: { extraProguardRules: neededByName } }],
      withGradleSettings,
      withSafeRequests,
      withRoomForStorage,
      withLargeMemoryPages,
      withHarmlessChanges,
      withOptionalFeatures,
      withoutCopiedData,
      withColouredWindow,
      withOwnDirection,
      withLinksFollowedOnce,
      [withWarnings, phoneFaults],
      [withAppDelegateCode, { firebase: hasFirebase }],
      [withExcludedPackages, { names: facebook ? [] : ['react-native-fbsdk-next'] }],
      [withoutUnusedEntitlements, { appleSignIn, push: hasFirebase, otherSignIns: !!(googleIosClientId || facebook) }],
    ],
  },
}
