/** What the native projects are made of. A plug-in that needs an account is added only when its values are set. */
const { existsSync, readdirSync } = require('node:fs')

const env = process.env
const fonts = readdirSync(`${__dirname}/app/fonts`)
  .map(file => /^(\w+)-(Regular|Bold|Italic|BoldItalic)\.ttf$/.exec(file))
  .filter(Boolean)

/** Android knows a font by family, weight and style, iOS by the names inside its file. */
const fontFamilies = [...new Set(fonts.map(([, family]) => family))].map(family => ({
  fontFamily: family,
  fontDefinitions: fonts
    .filter(font => font[1] === family)
    .map(([file, , face]) => ({
      path: `./app/fonts/${file}`,
      weight: face.startsWith('Bold') ? 700 : 400,
      style: face.endsWith('Italic') ? 'italic' : 'normal',
    })),
}))

const googleServices = { android: './google-services.json', ios: './GoogleService-Info.plist' }
const hasFirebase = existsSync(googleServices.android) || existsSync(googleServices.ios)

const accounts = [
  hasFirebase && '@react-native-firebase/app',
  hasFirebase && ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
  env.GOOGLE_IOS_URL_SCHEME && ['@react-native-google-signin/google-signin', { iosUrlScheme: env.GOOGLE_IOS_URL_SCHEME }],
  env.FACEBOOK_APP_ID && [
    'react-native-fbsdk-next',
    { appID: env.FACEBOOK_APP_ID, displayName: env.FACEBOOK_DISPLAY_NAME, clientToken: env.FACEBOOK_CLIENT_TOKEN },
  ],
].filter(Boolean)

/** Android opens links to the client's own domain in the app. */
const ownLinks = host => ({
  action: 'VIEW',
  autoVerify: true,
  data: [{ scheme: 'https', host }],
  category: ['BROWSABLE', 'DEFAULT'],
})

const uses = {
  camera: 'Mit der Kamera scannst du Belege und Codes.',
  photos: 'Aus deinen Fotos wählst du Belege und dein Profilbild.',
  location: 'Mit deinem Standort findest du Filialen in der Nähe.',
  calendar: 'Termine kommen auf Wunsch in deinen Kalender.',
}

module.exports = {
  expo: {
    name: 'Dorva',
    slug: 'dorva',
    scheme: 'dorva',
    version: '1.0.0',
    orientation: 'portrait',
    userInterfaceStyle: 'automatic',
    icon: './app/pictures/icon.png',
    ios: {
      bundleIdentifier: 'example.dorva.app',
      supportsTablet: true,
      buildNumber: '1',
      ...(existsSync(googleServices.ios) && { googleServicesFile: googleServices.ios }),
      ...(env.APPLE_SIGN_IN && { usesAppleSignIn: true }),
      ...(env.LINK_DOMAIN && { associatedDomains: [`applinks:${env.LINK_DOMAIN}`] }),
    },
    android: {
      package: 'example.dorva.app',
      versionCode: 1,
      adaptiveIcon: { foregroundImage: './app/pictures/icon-foreground.png', backgroundColor: '#5c7a36' },
      ...(env.LINK_DOMAIN && { intentFilters: [ownLinks(env.LINK_DOMAIN)] }),
      ...(existsSync(googleServices.android) && { googleServicesFile: googleServices.android }),
      ...(env.GOOGLE_MAPS_KEY && { config: { googleMaps: { apiKey: env.GOOGLE_MAPS_KEY } } }),
    },
    web: { bundler: 'metro', output: 'single', name: 'Dorva', lang: 'de', themeColor: '#eeead1' },
    extra: { buildNumber: '1' },
    plugins: [
      ['expo-splash-screen', { image: './app/pictures/splash.png', imageWidth: 140, backgroundColor: '#eeead1' }],
      'expo-secure-store',
      'expo-localization',
      ['expo-font', { fonts: fonts.map(([file]) => `./app/fonts/${file}`), android: { fonts: fontFamilies } }],
      ['expo-camera', { cameraPermission: uses.camera }],
      ['expo-image-picker', { photosPermission: uses.photos, cameraPermission: uses.camera }],
      ['expo-location', { locationWhenInUsePermission: uses.location }],
      ['expo-calendar', { calendarPermission: uses.calendar }],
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
    ],
  },
}
