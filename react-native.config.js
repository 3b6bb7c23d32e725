// Without its values Facebook's package ends an Android app as it starts.
module.exports = {
  dependencies: process.env.FACEBOOK_APP_ID ? {} : { 'react-native-fbsdk-next': { platforms: { android: null } } },
}
