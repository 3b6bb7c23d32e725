import { addControl } from '@app/device/dev'

type SignInControl = {
  /** In unit tests, set this to the result of the next sign-in: "cancel", "fail", or an email address. */
  next: string
  /** The customer's tokens at Google and Facebook, and their verified phone number. Null if they aren't signed in there. */
  google: string | null
  facebook: string | null
  phone: string | null
}

declare module '@app/device/dev' {
  interface Dev {
    signIn: SignInControl
  }
}

const mila = 'mila@dorva.example'
export const signInControl = addControl('signIn', () => ({ next: mila, google: null, facebook: null, phone: null }))

/**
 * Simulates a provider's sign-in dialog. The token consists of provider and email address. The development server accepts it.
 */
export function askForAccount(provider: string): { outcome: 'cancel' | 'fail' | 'token'; token: string } {
  const answer = globalThis.prompt ? (globalThis.prompt(`Sign in with ${provider} as`, mila) ?? 'cancel') : signInControl.next
  if (answer === 'cancel' || answer === 'fail') return { outcome: answer, token: '' }
  return { outcome: 'token', token: `dev-${provider.toLowerCase()}:${answer}` }
}
