import { showAlert } from '@app/device/alert'
import { parsePhoneNumber } from '@app/device/phone-number'
import { phoneSignIn } from '@app/device/sign-in-phone'
import { useBusy } from '@app/framework'
import { kindOf } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { asSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import type { LoginFailed } from 'tarvik.auth/app/login/loginOptions'
import type { LoginResult } from 'tarvik.auth/app/session/signInWith'
import type { Consent } from 'tarvik.auth/app/terms/consent'
import { type Failure, textsFor } from './failureTexts'
import { loginWithFirebasePhoneAuth } from './login'
import { ext } from './names'
import { type CodeCheck, codeCheck, reportFailure, sendCode } from './verification'

export interface PhoneNumberParams extends Consent {
  preFilledPhoneNumber?: SecretParam<string>
  /** Whether an account is created for an unknown number. */
  signUpEnabled?: boolean
  handleLoginFailed?: LoginFailed
  /** Called instead of `handleLoginFailed` if `signUpEnabled` is true. */
  handleSignUpFailed?: () => void
  /** Replaces the usual sign-in. Rejects if it fails. */
  onFirebaseIdTokenReceived?: (signedIn: SignedInNumber) => Promise<LoginResult>
  isLoginFlow?: boolean
}

interface SignedInNumber {
  currentUser: { phoneNumber: string } | null
  idToken: string
}

const alertFailure = (failure: Failure, error?: unknown) => showAlert(...textsFor(failure, error))

/** Returns a function that signs in with a verified number. If that fails, it shows an alert and rejects. */
function useNumberLogin({ signUpEnabled = true, onFirebaseIdTokenReceived: ownLogin, ...params }: PhoneNumberParams) {
  const dispatch = useDispatch()

  async function logIn(idToken: string) {
    try {
      return await dispatch(loginWithFirebasePhoneAuth(idToken, !signUpEnabled, { hasAgreed: params.hasAgreed }))
    } catch (error) {
      console.warn('The login with the phone number failed:', kindOf(error))
      if (signUpEnabled && params.handleSignUpFailed) params.handleSignUpFailed()
      else if (params.handleLoginFailed) params.handleLoginFailed(error)
      else alertFailure('loginError', error)
      throw error
    }
  }
  return (idToken: string) => (ownLogin ? ownLogin({ currentUser: phoneSignIn.user(), idToken }) : logIn(idToken))
}

/**
 * Sends a code to a phone number, and signs in with it. Opens the screen for the code unless the phone has read the SMS itself.
 */
export function usePhoneSignIn(params: PhoneNumberParams) {
  const { isBusy, run } = useBusy()
  const logInWithNumber = useNumberLogin(params)
  const isHere = useIsHere()

  async function confirm(check: CodeCheck, code?: string): Promise<LoginResult> {
    const isOpen = noteScreen()
    const explain = (failure: Failure) => (error: unknown) => {
      console.warn('The number could not be confirmed', kindOf(error))
      if (isOpen()) alertFailure(failure, error)
      throw error
    }
    await check.tryCode(code).catch(explain('codeVerificationError'))
    const idToken = await check.getIdToken().catch(explain('loginError'))
    // If the customer has left the screen in the meantime, they don't want to be signed in.
    if (!isOpen()) return undefined
    return logInWithNumber(idToken).catch(error => {
      check.forgetAfter(error)
      throw error
    })
  }

  async function send(text: string, country: string) {
    const number = parsePhoneNumber(text, country)
    if (!number?.valid) return alertFailure('phoneNumberNotValid')
    const step = await sendCode(number.e164)
    if (!isHere()) return undefined
    if (step.state === 'error') {
      reportFailure(step.error ?? { code: 'unknown' })
      return alertFailure('signInWithPhoneNumberError', step.error)
    }
    const check = codeCheck(step)
    if (check.isVerified) return confirm(check).catch(() => undefined)
    navigateTo(ext('CodeVerificationScreen'), {
      confirm: (typed: string) => confirm(check, typed),
      phoneNumber: asSecret(number.e164),
      isLoginFlow: params.isLoginFlow ?? false,
    })
  }
  return { isBusy, sendCode: (text: string, country: string) => run(() => send(text, country)) }
}
