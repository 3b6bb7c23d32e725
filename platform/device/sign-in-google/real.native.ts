import { openSystemSheet } from '@app/device/modal/systemSheet'
import { platform } from '@app/device/platform'
import { GoogleSignin } from '@react-native-google-signin/google-signin'
import Constants from 'expo-constants'
import { cancelled, type GoogleSignIn } from './types'
import { noGoogleSignIn } from './unavailable'

/**
 * The client's id at Google. Without it, sign-in would crash the app on iPhones. On Android, Google recognises the client by the
 * app's name and signature.
 */
const iosClientId: string | undefined = Constants.expoConfig?.extra?.googleIosClientId

const google: GoogleSignIn = {
  isAvailable: true,
  configure: webClientId => GoogleSignin.configure({ webClientId, iosClientId }),
  async signIn() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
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
