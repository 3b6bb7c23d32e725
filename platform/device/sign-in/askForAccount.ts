import { addControl } from '@app/device/dev'

type SignInControl = {
  /** The result of the next sign-in, if there is no browser to ask: "cancel", "fail", or the address of an account. */
  next: string
  /** The signed-in account of each provider: a token, or the phone number. */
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

/** Replaces a provider's own dialog. Its tokens consist of provider and e-mail address, which the development server accepts. */
export function askForAccount(provider: string): { outcome: 'cancel' | 'fail' | 'token'; token: string } {
  const answer = globalThis.prompt ? (globalThis.prompt(`Sign in with ${provider} as`, mila) ?? 'cancel') : signInControl.next
  if (answer === 'cancel' || answer === 'fail') return { outcome: answer, token: '' }
  return { outcome: 'token', token: `dev-${provider.toLowerCase()}:${answer}` }
}
