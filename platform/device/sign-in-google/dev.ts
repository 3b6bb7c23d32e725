import { askForAccount } from '@app/device/sign-in/askForAccount'
import { cancelled, type GoogleSignIn } from './types'

export type { GoogleSignIn } from './types'

let isSignedIn = false

export const googleSignIn: GoogleSignIn = {
  configure() {},
  async signIn() {
    const answer = askForAccount('Google')
    if (answer.outcome === 'cancel') throw cancelled()
    if (answer.outcome === 'fail') throw new Error('Sign-in with Google has failed')
    isSignedIn = true
    return answer.token
  },
  isSignedIn: async () => isSignedIn,
  async signOut() {
    isSignedIn = false
  },
}
