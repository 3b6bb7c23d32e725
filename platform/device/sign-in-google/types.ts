export type GoogleSignIn = {
  /** True if this build supports sign-in with Google. */
  isAvailable: boolean
  configure(webClientId: string): void
  /** Resolves with the id token. Rejects with the code "cancelled" if the customer cancels. */
  signIn(): Promise<string>
  isSignedIn(): Promise<boolean>
  signOut(): Promise<void>
}

export const cancelled = () => Object.assign(new Error('Sign-in with Google was cancelled'), { code: 'cancelled' })
