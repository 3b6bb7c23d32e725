import { kindOf, readFailure } from '@app/resources'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { getStore } from 'brivola.redux/app/store'
import type { PhoneSignIn, PhoneSignInOptions } from 'tarvik.auth/app/login/phoneSignIn'
import { type Failure, textsFor } from './failureTexts'
import { loginWithFirebasePhoneAuth } from './login'
import { type CodeCheck, codeCheck, reportFailure, sendCode } from './verification'

function failed(failure: Failure, error?: unknown) {
  const [errorTitle, errorMessage] = textsFor(failure, error)
  return { error: true, errorTitle, errorMessage }
}

/** Customers with one of these errors need another code. An expired one has a different error on iPhones and on Android. */
const wrongCode = ['invalid-verification-code', 'code-expired', 'session-expired']

async function signIn(check: CodeCheck, code: string | undefined, { isLoginOnly, ...consent }: PhoneSignInOptions) {
  if (!code && !check.isVerified) return { success: false, ...failed('codeVerificationError') }
  const isOpen = noteScreen()
  try {
    await check.tryCode(code)
    const idToken = await check.getIdToken()
    if (isOpen()) await getStore().dispatch(loginWithFirebasePhoneAuth(idToken, isLoginOnly, consent))
    return { success: true, error: false }
  } catch (error) {
    if (!isOpen()) return { success: false, error: false }
    console.warn('Failed to login', kindOf(error))
    check.forgetAfter(error)
    const isWrongCode = wrongCode.includes(readFailure(error).code ?? '')
    return { success: false, ...failed(isWrongCode ? 'codeVerificationError' : 'loginError', error) }
  }
}

/**
 * Sends a code to a phone number. Used by the configured login, which has its own screen for entering the code. Never rejects:
 * after a failure, the result contains the texts for an alert.
 */
export async function authenticateWithPhone(
  phoneNumber: string,
  options: PhoneSignInOptions = {},
): Promise<PhoneSignIn & { authenticate: PhoneSignIn['authenticate'] | null }> {
  const step = await sendCode(phoneNumber, false)
  if (step.state === 'error') {
    const { error } = step
    const isInvalid = error?.code === 'invalid-phone-number'
    if (!isInvalid) reportFailure(error ?? { code: 'unknown' })
    return { ...failed(isInvalid ? 'phoneNumberNotValid' : 'signInWithPhoneNumberError', error), authenticate: null }
  }
  const check = codeCheck(step)
  return { isVerified: check.isVerified, error: false, authenticate: code => signIn(check, code, options) }
}
