import { askForAccount, signInControl } from '@app/device/sign-in/askForAccount'
import { cancelled, type GoogleSignIn } from './types'

export type { GoogleSignIn } from './types'

export const googleSignIn: GoogleSignIn = {
  isAvailable: true,
  configure() {},
  async signIn() {
    const answer = askForAccount('Google')
    if (answer.outcome === 'cancel') throw cancelled()
    if (answer.outcome === 'fail') throw new Error('Sign-in with Google has failed')
    signInControl.google = answer.token
    return answer.token
  },
  isSignedIn: async () => signInControl.google !== null,
  async signOut() {
    signInControl.google = null
  },
}
