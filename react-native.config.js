const { existsSync, readFileSync } = require('node:fs')

// Links the Facebook and Firebase packages only if the native projects contain the client's accounts. Doesn't read client.json,
// because it may have changed since the projects were created.

const contains = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text)
const podfile = `${__dirname}/ios/Podfile`
/** Without an account, Facebook's package is left out, because it would crash the app at startup. */
const hasFacebookAccount = {
  android: contains(`${__dirname}/android/app/src/main/res/values/strings.xml`, 'facebook_app_id'),
  ios: contains(podfile, 'use_expo_modules!(exclude: [])'),
}
/** Without an account, Firebase's packages are left out, because they would register with Apple for push messages. */
const hasFirebaseAccount = {
  android: existsSync(`${__dirname}/android/app/google-services.json`),
  ios: contains(podfile, '$RNFirebaseDisableSPM'),
}

const neededAccounts = {
  'react-native-fbsdk-next': hasFacebookAccount,
  '@react-native-firebase/app': hasFirebaseAccount,
  '@react-native-firebase/auth': hasFirebaseAccount,
  '@react-native-firebase/messaging': hasFirebaseAccount,
}

/** Excludes the platforms without an account. For React Native, `null` means that the package isn't linked there. */
const unlinked = hasAccount =>
  Object.fromEntries(Object.keys(hasAccount).flatMap(platform => (hasAccount[platform] ? [] : [[platform, null]])))

module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(neededAccounts).map(([name, account]) => [name, { platforms: unlinked(account) }]),
  ),
}
