const { existsSync, readFileSync } = require('node:fs')

/** What the native projects were made with decides: a change of the client's accounts since then would end the app as it starts. */
const holds = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text)
const podfile = `${__dirname}/ios/Podfile`
const facebook = {
  android: holds(`${__dirname}/android/app/src/main/res/values/strings.xml`, 'facebook_app_id'),
  ios: holds(podfile, 'use_expo_modules!(exclude: [])'),
}
/** Without the client's account it would still ask Apple for push messages. */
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
