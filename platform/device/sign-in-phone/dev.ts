import { signInControl } from '@app/device/sign-in/askForAccount'
import { failure, type PhoneSignIn, type PhoneStep } from './types'

export type { PhoneSignIn, PhoneStep } from './types'

const rightCode = '123456'
const listeners = new Set<(signedIn: boolean) => void>()

function setUser(number: string | null) {
  signInControl.phone = number
  for (const listener of [...listeners]) listener(number !== null)
}

function firstStep(number: string): PhoneStep {
  const verificationId = `dev:${number}`
  if (number.endsWith('1111')) {
    return { state: 'error', verificationId, error: { code: 'invalid-phone-number', message: 'The phone number is not valid' } }
  }
  // Some Android phones read the message by themselves.
  if (number.endsWith('2222')) return { state: 'verified', verificationId, code: rightCode }
  return { state: 'sent', verificationId }
}

/** Sends nothing. The code is 123456; numbers ending in 1111 fail, those ending in 2222 need no code. */
export const phoneSignIn: PhoneSignIn = {
  isAvailable: true,
  async verify(number, seconds, onStep) {
    const step = firstStep(number)
    onStep?.(step)
    if (step.state === 'sent') setTimeout(() => onStep?.({ ...step, state: 'timeout' }), seconds * 1000)
    return step
  },
  async signIn(verificationId, code) {
    if (code !== rightCode) throw failure('invalid-verification-code')
    setUser(verificationId.replace(/^dev:/, ''))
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
