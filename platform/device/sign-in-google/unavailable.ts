import type { GoogleSignIn } from './types'

/** For browsers, and for iPhones whose build has no account for Google. */
export const noGoogleSignIn: GoogleSignIn = {
  isAvailable: false,
  configure() {},
  async signIn() {
    throw new Error('Sign-in with Google is not available')
  },
  isSignedIn: async () => false,
  signOut: async () => {},
}
