import { GoogleSignin } from '@react-native-google-signin/google-signin'
import { cancelled, type GoogleSignIn } from './types'

export const googleSignIn: GoogleSignIn = {
  configure: webClientId => GoogleSignin.configure({ webClientId }),
  async signIn() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true })
    const answer = await GoogleSignin.signIn()
    if (answer.type === 'cancelled') throw cancelled()
    if (!answer.data.idToken) throw new Error('Google gave no id token')
    return answer.data.idToken
  },
  isSignedIn: async () => GoogleSignin.hasPreviousSignIn(),
  async signOut() {
    await GoogleSignin.signOut()
  },
}
