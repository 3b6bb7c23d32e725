export type PhoneStep = {
  state: 'sent' | 'verified' | 'timeout' | 'error'
  verificationId: string
  /** The code, if the phone has read it from the message by itself. Missing if the number was verified without a message. */
  code?: string
  error?: { code: string; message: string }
}

export type PhoneSignIn = {
  /** True if this build has an account for the service. */
  isAvailable: boolean
  /** Sends a code. Resolves with the first step. `onStep` receives every step. */
  verify(number: string, seconds: number, onStep?: (step: PhoneStep) => void): Promise<PhoneStep>
  /** Rejects with the code "invalid-verification-code" if `code` is wrong. A number verified without a message needs no code. */
  signIn(verificationId: string, code?: string): Promise<void>
  user(): { phoneNumber: string } | null
  /** Always returns a new token. */
  idToken(): Promise<string>
  onUser(listener: (signedIn: boolean) => void): () => void
  signOut(): Promise<void>
  disableAppVerification(): void
}

export const failure = (code: string, message = code) => Object.assign(new Error(message), { code })
