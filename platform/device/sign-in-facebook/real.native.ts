import { NativeModules } from 'react-native'
import type { Facebook, FacebookShareDialog } from './dev'
import { noFacebook, noShareDialog } from './unavailable'

/** Without the client's account Facebook's package is left out of the app, and its code would end that as it loads. */
const isBuiltIn = Boolean(NativeModules.FBSettings)

export const facebook: Facebook = isBuiltIn ? require('./sdk').facebook : noFacebook
export const ShareDialog: FacebookShareDialog = isBuiltIn ? require('./sdk').ShareDialog : noShareDialog
