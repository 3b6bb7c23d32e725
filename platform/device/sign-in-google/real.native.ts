import { openSystemSheet } from '@app/device/modal/systemSheet'
import { platform } from '@app/device/platform'
import { GoogleSignin } from '@react-native-google-signin/google-signin'
import Constants from 'expo-constants'
import { cancelled, type GoogleSignIn } from './types'
import { noGoogleSignIn } from './unavailable'

/**
 * The app's OAuth client id for iOS. Without it, sign-in would crash the app on iPhones. On Android, Google recognises the
 * app by its name and signature.
 */
const iosClientId: string | undefined = Constants.expoConfig?.extra?.googleIosClientId

const google: GoogleSignIn = {
  isAvailable: true,
  configure: webClientId => GoogleSignin.configure({ webClientId, iosClientId }),
  async signIn() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
    // Otherwise, Android would take the account chosen last, even if the client's server has refused it.
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut()
    const answer = await openSystemSheet(() => GoogleSignin.signIn())
    if (answer.type === 'cancelled') throw cancelled()
    if (!answer.data.idToken) throw new Error('Google provided no id token')
    return answer.data.idToken
  },
  isSignedIn: async () => GoogleSignin.hasPreviousSignIn(),
  async signOut() {
    await GoogleSignin.signOut()
  },
}

export const googleSignIn = platform.os === 'android' || iosClientId ? google : noGoogleSignIn
