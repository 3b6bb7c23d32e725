export type PhoneStep = {
  state: 'sent' | 'verified' | 'timeout' | 'error'
  verificationId: string
  /** What the phone has read out of the message by itself. A number can be verified without any message: then there is no code. */
  code?: string
  error?: { code: string; message: string }
}

export type PhoneSignIn = {
  /** Whether this build has an account for it. */
  isAvailable: boolean
  /** Sends a code. Every step goes to `onStep`, the first one is the answer. */
  verify(number: string, seconds: number, onStep?: (step: PhoneStep) => void): Promise<PhoneStep>
  /** Rejects with the code "invalid-verification-code" for a wrong one. A number that was verified without a message needs none. */
  signIn(verificationId: string, code?: string): Promise<void>
  user(): { phoneNumber: string } | null
  /** Always a fresh one. */
  idToken(): Promise<string>
  onUser(listener: (signedIn: boolean) => void): () => void
  signOut(): Promise<void>
  disableAppVerification(): void
}

export const failure = (code: string, message = code) => Object.assign(new Error(message), { code })
