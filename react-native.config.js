// Without its values Facebook's package ends the app as it starts.
const leftOut = { platforms: { android: null, ios: null } }

module.exports = { dependencies: process.env.FACEBOOK_APP_ID ? {} : { 'react-native-fbsdk-next': leftOut } }
