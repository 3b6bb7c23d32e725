import { NativeModules } from 'react-native'
import type { Facebook, FacebookShareDialog } from './dev'
import { noFacebook, noShareDialog } from './unavailable'

/** Builds that aren't configured for Facebook don't include its native code. The app would crash if it loaded `./sdk`. */
const isBuiltIn = Boolean(NativeModules.FBSettings)

export const facebook: Facebook = isBuiltIn ? require('./sdk').facebook : noFacebook
export const ShareDialog: FacebookShareDialog = isBuiltIn ? require('./sdk').ShareDialog : noShareDialog
