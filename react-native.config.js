const { existsSync, readFileSync } = require('node:fs')

/**
 * Native projects keep the accounts that they were created with, even if client.json has changed since then. Linking a package
 * whose account is missing would crash the app at the start.
 */
const holds = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text)
const podfile = `${__dirname}/ios/Podfile`
const facebook = {
  android: holds(`${__dirname}/android/app/src/main/res/values/strings.xml`, 'facebook_app_id'),
  ios: holds(podfile, 'use_expo_modules!(exclude: [])'),
}
/** Without the client's account, this package would still ask Apple for push messages. */
const firebase = {
  android: existsSync(`${__dirname}/android/app/google-services.json`),
  ios: holds(podfile, '$RNFirebaseDisableSPM'),
}

const accountOf = {
  'react-native-fbsdk-next': facebook,
  '@react-native-firebase/app': firebase,
  '@react-native-firebase/auth': firebase,
  '@react-native-firebase/messaging': firebase,
}

const leftOut = account => Object.fromEntries(Object.keys(account).flatMap(phone => (account[phone] ? [] : [[phone, null]])))

module.exports = {
  dependencies: Object.fromEntries(Object.entries(accountOf).map(([name, account]) => [name, { platforms: leftOut(account) }])),
}
