/** What the native projects are made of. A plug-in that needs an account is added only when its values are set. */
const { existsSync, readdirSync } = require('node:fs')
const { client, clientFolder } = require('./app/build/client')
const { infoPlist, texts } = require('./app/native/permissionTexts')
const { withFacebookToken, withPods, withRightsOfAccount } = require('./app/native/projectSettings')
const version = require('./app/build/version.json')

const env = process.env
const fonts = readdirSync(`${clientFolder}/fonts`)
  .map(file => /^(\w+)-(Regular|Bold|Italic|BoldItalic)\.ttf$/.exec(file))
  .filter(Boolean)

/** Android knows a font by family, weight and style, iOS by the names inside its file. */
const fontFamilies = [...new Set(fonts.map(([, family]) => family))].map(family => ({
  fontFamily: family,
  fontDefinitions: fonts
    .filter(font => font[1] === family)
    .map(([file, , face]) => ({
      path: `${clientFolder}/fonts/${file}`,
      weight: face.startsWith('Bold') ? 700 : 400,
      style: face.endsWith('Italic') ? 'italic' : 'normal',
    })),
}))

const { facebook, googleIosClientId, appleSignIn = false, ownLinks = false } = client.accounts ?? {}
const googleServices = {
  android: `${clientFolder}/google-services.json`,
  ios: `${clientFolder}/GoogleService-Info.plist`,
}
const hasFirebase = existsSync(googleServices.android) || existsSync(googleServices.ios)

const accounts = [
  hasFirebase && '@react-native-firebase/app',
  hasFirebase && '@react-native-firebase/auth',
  // Of any other picture Android would draw the outline only: a white disc.
  hasFirebase && ['expo-notifications', { icon: `${clientFolder}/pictures/notification.png` }],
  googleIosClientId && [
    '@react-native-google-signin/google-signin',
    { iosUrlScheme: googleIosClientId.split('.').reverse().join('.') },
  ],
  facebook && ['react-native-fbsdk-next', { ...facebook, clientToken: env.FACEBOOK_CLIENT_TOKEN }],
  facebook && withFacebookToken,
].filter(Boolean)

const ownDomain = ownLinks && `${client.build.clientSlug}.${client.build.linkDomains.production}`

/** Android opens links to the client's own domain in the app. */
const linksTo = host => ({
  action: 'VIEW',
  autoVerify: true,
  data: [{ scheme: 'https', host }],
  category: ['BROWSABLE', 'DEFAULT'],
})

// The projects are written in the sample client's language; `locales` has the texts of all.
const uses = texts.de

/** Packages put these into the manifest, and nothing in the app needs them. */
const unusedPermissions = [
  'READ_CALENDAR',
  'WRITE_CALENDAR',
  'RECORD_AUDIO',
  'SYSTEM_ALERT_WINDOW',
  'WRITE_SETTINGS',
  'RECEIVE_BOOT_COMPLETED',
  'DOWNLOAD_WITHOUT_NOTIFICATION',
  ...(hasFirebase ? [] : ['POST_NOTIFICATIONS']),
]

module.exports = {
  expo: {
    name: client.name,
    slug: client.build.clientSlug,
    scheme: client.build.clientSlug,
    version: version.name,
    orientation: 'portrait',
    locales: { de: { ios: infoPlist(texts.de) }, en: { ios: infoPlist(texts.en) } },
    icon: `${clientFolder}/pictures/icon.png`,
    ios: {
      bundleIdentifier: client.storeId,
      supportsTablet: true,
      userInterfaceStyle: 'automatic',
      config: { usesNonExemptEncryption: false },
      infoPlist: { NSUserTrackingUsageDescription: uses.tracking },
      buildNumber: String(version.code),
      ...(existsSync(googleServices.ios) && { googleServicesFile: googleServices.ios }),
      usesAppleSignIn: appleSignIn,
      ...(ownDomain && { associatedDomains: [`applinks:${ownDomain}`] }),
    },
    android: {
      package: client.storeId,
      versionCode: version.code,
      adaptiveIcon: { foregroundImage: `${clientFolder}/pictures/icon-foreground.png`, backgroundColor: client.colours.icon },
      ...(ownDomain && { intentFilters: [linksTo(ownDomain)] }),
      ...(existsSync(googleServices.android) && { googleServicesFile: googleServices.android }),
      blockedPermissions: unusedPermissions.map(name => `android.permission.${name}`),
      // A map without any key ends the app; with a wrong one it stays empty.
      config: { googleMaps: { apiKey: env.GOOGLE_MAPS_KEY ?? 'none' } },
    },
    web: { bundler: 'metro', output: 'single', name: client.name, lang: client.languages[0], themeColor: client.colours.page },
    extra: { buildNumber: String(version.code), googleIosClientId },
    plugins: [
      [
        'expo-splash-screen',
        { image: `${clientFolder}/pictures/splash.png`, imageWidth: 140, backgroundColor: client.colours.page },
      ],
      ['expo-secure-store', { faceIDPermission: false }],
      ['expo-localization', { supportedLocales: client.languages }],
      ['expo-font', { ios: { fonts: fonts.map(([file]) => `${clientFolder}/fonts/${file}`) }, android: { fonts: fontFamilies } }],
      ['expo-camera', { cameraPermission: uses.camera, microphonePermission: false, recordAudioAndroid: false }],
      ['expo-image-picker', { photosPermission: uses.photos, cameraPermission: uses.camera, microphonePermission: false }],
      [
        'expo-location',
        {
          locationWhenInUsePermission: uses.location,
          locationAlwaysPermission: false,
          locationAlwaysAndWhenInUsePermission: false,
          motionUsagePermission: uses.motion,
        },
      ],
      ['expo-calendar', { calendarPermission: uses.calendar, remindersPermission: uses.reminders }],
      [
        'react-native-permissions',
        {
          iosPermissions: [
            'Camera',
            'LocationWhenInUse',
            'Notifications',
            'AppTrackingTransparency',
            'PhotoLibrary',
            'Calendars',
          ],
        },
      ],
      ...accounts,
      ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
      [withPods, { leftOut: facebook ? [] : ['react-native-fbsdk-next'] }],
      [withRightsOfAccount, { appleSignIn, push: hasFirebase }],
    ],
  },
}
