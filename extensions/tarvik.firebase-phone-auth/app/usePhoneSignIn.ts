import { afterInteractions } from '@app/device/after-interactions'
import { showAlert } from '@app/device/alert'
import { parsePhoneNumber } from '@app/device/phone-number'
import { phoneSignIn } from '@app/device/sign-in-phone'
import { useBusy } from '@app/framework'
import { kindOf } from '@app/resources'
import { useIsFocused } from '@react-navigation/native'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { asSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useRef, useState } from 'react'
import type { LoginFailed } from 'tarvik.auth/app/login/loginOptions'
import { openMainNavigation } from 'tarvik.auth/app/protectedScreens/withLoginRequired'
import { dropLogins } from 'tarvik.auth/app/session/signInWith'
import type { Consent } from 'tarvik.auth/app/terms/consent'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { loginWithFirebasePhoneAuth, resetLogin } from './login'
import { ext } from './names'
import { t } from './texts'
import { type CodeCheck, codeCheck, reportFailure, sendCode } from './verification'

export interface PhoneNumberParams extends Consent {
  preFilledPhoneNumber?: SecretParam<string>
  /** Whether an unknown number gets a new account. */
  signUpEnabled?: boolean
  finishLogin?: () => void
  handleLoginFailed?: LoginFailed
  /** Takes the place of `handleLoginFailed` where customers may register. */
  handleSignUpFailed?: () => void
  /** Signs in by itself, and rejects when that fails. */
  onFirebaseIdTokenReceived?: (signedIn: SignedInNumber) => Promise<void>
  setIsAuthenticating?: (isBusy: boolean) => void
  isLoginFlow?: boolean
}

interface SignedInNumber {
  currentUser: { phoneNumber: string } | null
  idToken: string
}

type Failure = 'phoneNumberNotValid' | 'signInWithPhoneNumberError' | 'codeVerificationError' | 'loginError'
export const alertFailure = (failure: Failure) => showAlert(t(`errorMessages.${failure}Title`), t(`errorMessages.${failure}Text`))

/** The configurable login closes its own screens. */
function closePhoneSignIn() {
  if (NavigationStacks.isStackOpen(NAV_APP_SCREENS_STACK)) NavigationStacks.closeStack(NAV_APP_SCREENS_STACK)
}

/** What follows a right code. Rejects when nobody is signed in afterwards, once the customer knows. */
function useNumberLogin({ signUpEnabled = true, onFirebaseIdTokenReceived: ownLogin, ...params }: PhoneNumberParams) {
  const dispatch = useDispatch()
  const { finishLogin = ownLogin ? undefined : openMainNavigation } = params

  async function logIn(idToken: string) {
    params.setIsAuthenticating?.(true)
    try {
      await dispatch(loginWithFirebasePhoneAuth(idToken, !signUpEnabled, { hasAgreed: params.hasAgreed }))
    } catch (error) {
      console.warn('unable to login with Vrelmont backend', kindOf(error))
      params.setIsAuthenticating?.(false)
      if (signUpEnabled && params.handleSignUpFailed) params.handleSignUpFailed()
      else if (params.handleLoginFailed) params.handleLoginFailed(error)
      else showAlert(...wordsFor(error, t('errorMessages.loginErrorTitle'), t('errorMessages.loginErrorText')))
      throw error
    }
  }
  return async function logInWithNumber({ getIdToken }: CodeCheck) {
    const idToken = await getIdToken().catch(error => {
      console.warn('unable to fetch id-token from firebase', kindOf(error))
      alertFailure('loginError')
      throw error
    })
    await (ownLogin ? ownLogin({ currentUser: phoneSignIn.user(), idToken }) : logIn(idToken))
    closePhoneSignIn()
    finishLogin?.()
  }
}

/** Leaves the phone sign-in once somebody is signed in some other way, with a link that came meanwhile, say. */
export function useClosingOnceSignedIn(isBusy: boolean) {
  const token = useSelector(getAccessToken)
  const [former] = useState(token)
  const isDone = useIsFocused() && !isBusy && Boolean(token) && token !== former
  useEffect(() => (isDone ? afterInteractions(closePhoneSignIn) : undefined), [isDone])
}

/** Signing in with a phone number: its code is sent, then tried, here or on the next screen. */
export function usePhoneSignIn(params: PhoneNumberParams) {
  const { isBusy, run } = useBusy()
  const logInWithNumber = useNumberLogin(params)
  const isOpen = useRef(true)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  async function confirm(check: CodeCheck, code?: string) {
    try {
      await check.tryCode(code)
    } catch (error) {
      console.warn('The code was refused', kindOf(error))
      alertFailure('codeVerificationError')
      throw error
    }
    // Who has left the screen meanwhile does not want to be signed in.
    if (!isOpen.current) return resetLogin()
    await logInWithNumber(check).catch(error => {
      check.forgetAfter(error)
      throw error
    })
  }

  async function send(text: string, country: string) {
    const number = parsePhoneNumber(text, country)
    if (!number?.valid) return alertFailure('phoneNumberNotValid')
    // A login with the number before may still be under way.
    dropLogins()
    params.setIsAuthenticating?.(false)
    const step = await sendCode(number.e164)
    if (!isOpen.current) return undefined
    if (step.state === 'error') {
      reportFailure(step.error ?? { code: 'unknown' })
      return alertFailure('signInWithPhoneNumberError')
    }
    const check = codeCheck(step)
    if (check.isVerified) {
      return confirm(check).then(
        () => 'leaving',
        () => undefined,
      )
    }
    navigateTo(ext('CodeVerificationScreen'), {
      confirm: (typed: string) => confirm(check, typed),
      phoneNumber: asSecret(number.e164),
      isLoginFlow: params.isLoginFlow ?? false,
    })
  }
  return { isBusy, sendCode: (text: string, country: string) => run(() => send(text, country)) }
}
