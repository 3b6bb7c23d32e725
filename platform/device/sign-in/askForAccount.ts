import { addControl } from '@app/device/dev'

/** The answer of the next sign-in where no browser can ask: "cancel", "fail", or the address of an account. */
type SignInControl = { next: string }

declare module '@app/device/dev' {
  interface Dev {
    signIn: SignInControl
  }
}

const mila = 'mila@dorva.example'
const control = addControl('signIn', () => ({ next: mila }))

/** Stands in for a provider's own dialog. The development server knows the tokens: the provider's name and the address. */
export function askForAccount(provider: string): { outcome: 'cancel' | 'fail' | 'token'; token: string } {
  const answer = globalThis.prompt ? (globalThis.prompt(`Sign in with ${provider} as`, mila) ?? 'cancel') : control.next
  if (answer === 'cancel' || answer === 'fail') return { outcome: answer, token: '' }
  return { outcome: 'token', token: `dev-${provider.toLowerCase()}:${answer}` }
}
