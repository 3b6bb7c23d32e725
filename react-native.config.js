const { existsSync, readFileSync } = require('node:fs')

// Links the Facebook and Firebase packages only if the native projects contain the client's accounts.

const contains = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text)
const podfile = `${__dirname}/ios/Podfile`
/** Without an account, Facebook's package would crash the app at startup. */
const hasFacebookAccount = {
  android: contains(`${__dirname}/android/app/src/main/res/values/strings.xml`, 'facebook_app_id'),
  ios: contains(podfile, 'use_expo_modules!(exclude: [])'),
}
/** Without an account, Firebase's packages would register iPhones for push messages that nobody can send. */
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

/** Returns `null` for platforms on which the client has no account. React Native leaves the package out there. */
const unlinked = hasAccount =>
  Object.fromEntries(Object.keys(hasAccount).flatMap(platform => (hasAccount[platform] ? [] : [[platform, null]])))

module.exports = {
  dependencies: Object.fromEntries(
    Object.entries(neededAccounts).map(([name, account]) => [name, { platforms: unlinked(account) }]),
  ),
}
