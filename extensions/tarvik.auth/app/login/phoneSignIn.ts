import { getExtension } from '@app/framework'
import type { Consent } from '../terms/consent'

export interface PhoneSignIn {
  /** True if the phone has verified the number itself, so no code is needed. */
  isVerified?: boolean
  error?: boolean
  errorTitle?: string
  errorMessage?: string
  authenticate?: ((code?: string) => Promise<PhoneSignIn>) | null
}
export interface PhoneSignInOptions extends Consent {
  isLoginOnly?: boolean
}
type AuthenticateWithPhone = (phoneNumber: string, options?: PhoneSignInOptions) => Promise<PhoneSignIn>

function phoneSignInOf(extensionId: string, missing: string): AuthenticateWithPhone | undefined {
  const found = getExtension<{ authenticateWithPhone?: AuthenticateWithPhone }>(extensionId)?.authenticateWithPhone
  if (!found) console.error(missing)
  return found
}

/** Returns the function that signs in by phone, if the client offers that and this build supports it. */
export function getPhoneAuthHandler({ firebase, internal }: { firebase?: boolean; internal?: boolean }) {
  if (firebase) {
    return phoneSignInOf(
      'tarvik.firebase-phone-auth',
      'Firebase phone auth is enabled but firebase-phone-auth extension is not installed!',
    )
  }
  if (!internal) return undefined
  return phoneSignInOf('tarvik.phone-auth', 'Internal SMS phone auth is enabled but phone-auth extension is not installed!')
}
