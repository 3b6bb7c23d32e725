import type { GoogleSignIn } from './types'

/** Used in browsers, and on iPhones if the build isn't configured for sign-in with Google. */
export const noGoogleSignIn: GoogleSignIn = {
  isAvailable: false,
  configure() {},
  async signIn() {
    throw new Error('Sign-in with Google is not available')
  },
  isSignedIn: async () => false,
  signOut: async () => {},
}
