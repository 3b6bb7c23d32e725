import { signInControl } from '@app/device/sign-in/askForAccount'
import { failure, type PhoneSignIn, type PhoneStep } from './types'

export type { PhoneSignIn, PhoneStep } from './types'

const rightCode = '123456'
const listeners = new Set<(signedIn: boolean) => void>()

function setUser(number: string | null) {
  signInControl.phone = number
  for (const listener of [...listeners]) listener(number !== null)
}

/** The number that the simulated phone has verified without a typed code. Cleared when the customer signs in. */
let verifiedNumber = ''

function stepsOf(number: string): PhoneStep[] {
  const verificationId = `dev:${number}`
  if (number.endsWith('1111')) {
    return [{ state: 'error', verificationId, error: { code: 'invalid-phone-number', message: 'The phone number is not valid' } }]
  }
  if (number.endsWith('2222')) return [{ state: 'verified', verificationId: '' }]
  const sent: PhoneStep = { state: 'sent', verificationId }
  return number.endsWith('3333') ? [sent, { ...sent, state: 'verified', code: rightCode }] : [sent]
}

/**
 * Simulates sign-in by phone number, without sending text messages. The code is always 123456. Numbers ending in 1111 are
 * invalid. Numbers ending in 2222 are verified without a message, as Android sometimes does. For numbers ending in 3333, the
 * phone reads the code from the message itself.
 */
export const phoneSignIn: PhoneSignIn = {
  isAvailable: true,
  async verify(number, onStep) {
    const steps = stepsOf(number)
    const last = steps.at(-1)!
    verifiedNumber = last.state === 'verified' ? number : ''
    for (const step of steps) onStep?.(step)
    return steps[0]!
  },
  async signIn(verificationId, code) {
    if (code && code !== rightCode) throw failure('invalid-verification-code')
    if (!code && !verifiedNumber) throw failure('invalid-credential')
    setUser(code ? verificationId.replace(/^dev:/, '') : verifiedNumber)
    verifiedNumber = ''
  },
  user: () => (signInControl.phone ? { phoneNumber: signInControl.phone } : null),
  async idToken() {
    if (!signInControl.phone) throw failure('no-current-user')
    return `dev-phone:${signInControl.phone}`
  },
  onUser(listener) {
    listeners.add(listener)
    listener(signInControl.phone !== null)
    return () => void listeners.delete(listener)
  },
  signOut: async () => setUser(null),
  disableAppVerification() {},
}
