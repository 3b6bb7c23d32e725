const { existsSync, readFileSync } = require('node:fs')

/** What the native projects were made with decides: a change of the client's accounts since then would end the app as it starts. */
const holds = (file, text) => existsSync(file) && readFileSync(file, 'utf8').includes(text)
const hasFacebook = {
  android: holds(`${__dirname}/android/app/src/main/res/values/strings.xml`, 'facebook_app_id'),
  ios: holds(`${__dirname}/ios/Podfile`, 'use_expo_modules!(exclude: [])'),
}

const leftOut = Object.fromEntries(Object.keys(hasFacebook).flatMap(name => (hasFacebook[name] ? [] : [[name, null]])))

module.exports = { dependencies: { 'react-native-fbsdk-next': { platforms: leftOut } } }
