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
/** Without an account, Firebase's packages are left out, because they would still register iPhones for push messages. */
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

/** Leaves a package out on platforms for which the client has no account. `null` tells React Native to do that. */
const unlinked = hasAccount =>
  Object.fromEntries(Object.keys(hasAccount).flatMap(platform => (hasAccount[platform] ? [] : [[platform, null]])))

module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(neededAccounts).map(([name, account]) => [name, { platforms: unlinked(account) }]),
  ),
}
