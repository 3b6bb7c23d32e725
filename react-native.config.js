const { existsSync, readFileSync } = require('node:fs')

// Links the packages of Facebook and Firebase only if the native projects contain the client's account there. client.json doesn't
// tell: it may have changed since the projects were created.

const contains = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text)
const podfile = `${__dirname}/ios/Podfile`
/** Without an account, Facebook's package would crash the app at startup. */
const facebook = {
  android: contains(`${__dirname}/android/app/src/main/res/values/strings.xml`, 'facebook_app_id'),
  ios: contains(podfile, 'use_expo_modules!(exclude: [])'),
}
/** Without an account, Firebase's packages would still register with Apple for push messages. */
const firebase = {
  android: existsSync(`${__dirname}/android/app/google-services.json`),
  ios: contains(podfile, '$RNFirebaseDisableSPM'),
}

const accountOf = {
  'react-native-fbsdk-next': facebook,
  '@react-native-firebase/app': firebase,
  '@react-native-firebase/auth': firebase,
  '@react-native-firebase/messaging': firebase,
}

/** Returns the platforms on which the client has no account, in the form that keeps React Native from linking the package. */
const unlinked = account => Object.fromEntries(Object.keys(account).flatMap(phone => (account[phone] ? [] : [[phone, null]])))

module.exports = {
  dependencies: Object.fromEntries(Object.entries(accountOf).map(([name, account]) => [name, { platforms: unlinked(account) }])),
}
