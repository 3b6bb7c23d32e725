import type { GoogleSignIn } from './types'

/** The answers of a browser, or of an iPhone whose build has no account for it. */
export const noGoogleSignIn: GoogleSignIn = {
  isAvailable: false,
  configure() {},
  async signIn() {
    throw new Error('Sign-in with Google is not available')
  },
  isSignedIn: async () => false,
  signOut: async () => {},
}
