export type PhoneStep = {
  /** "timeout": Android has stopped waiting for the text message. This takes at least 30 seconds. */
  state: 'sent' | 'verified' | 'timeout' | 'error'
  verificationId: string
  /** The code, if the phone has read it from the text message. Missing if the number was verified without a text message. */
  code?: string
  error?: { code: string; message: string }
}

export type PhoneSignIn = {
  /** True if this build supports sign-in by phone number. */
  isAvailable: boolean
  /** Sends a code to the number. Resolves with the first step, for example "sent". `onStep` is called with every step. */
  verify(number: string, onStep?: (step: PhoneStep) => void): Promise<PhoneStep>
  /**
   * Signs the customer in. `code` isn't needed if the number was verified without a text message. If `code` is wrong, rejects
   * with "invalid-verification-code".
   */
  signIn(verificationId: string, code?: string): Promise<void>
  user(): { phoneNumber: string } | null
  /** Returns the customer's token for the server. Each call creates a new one. */
  idToken(): Promise<string>
  onUser(listener: (signedIn: boolean) => void): () => void
  signOut(): Promise<void>
  disableAppVerification(): void
}

export const failure = (code: string, message = code) => Object.assign(new Error(message), { code })
