import { addControl } from '@app/device/dev'

type SignInControl = {
  /** The answer of the next sign-in where no browser can ask: "cancel", "fail", or the address of an account. */
  next: string
  /** Who is signed in with which provider: a token, or the phone's number. */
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

/** Stands in for a provider's own dialog. The development server knows the tokens: the provider's name and the address. */
export function askForAccount(provider: string): { outcome: 'cancel' | 'fail' | 'token'; token: string } {
  const answer = globalThis.prompt ? (globalThis.prompt(`Sign in with ${provider} as`, mila) ?? 'cancel') : signInControl.next
  if (answer === 'cancel' || answer === 'fail') return { outcome: answer, token: '' }
  return { outcome: 'token', token: `dev-${provider.toLowerCase()}:${answer}` }
}
