export type GoogleSignIn = {
  /** Whether this build has an account for it. */
  isAvailable: boolean
  configure(webClientId: string): void
  /** The id token. Rejects with the code "cancelled" when the customer has changed his mind. */
  signIn(): Promise<string>
  isSignedIn(): Promise<boolean>
  signOut(): Promise<void>
}

export const cancelled = () => Object.assign(new Error('Sign-in with Google was cancelled'), { code: 'cancelled' })
