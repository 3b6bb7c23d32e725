import type { GoogleSignIn } from './types'

export const googleSignIn: GoogleSignIn = {
  configure() {},
  async signIn() {
    throw new Error('Sign-in with Google is not available')
  },
  isSignedIn: async () => false,
  signOut: async () => {},
}
