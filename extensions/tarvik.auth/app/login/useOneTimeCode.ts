import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { readFailure } from '@app/resources'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { asSecret, readSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { getStore } from 'brivola.redux/app/store'
import { useRef, useState } from 'react'
import { getServerMessage, wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../errorTexts'
import { dropLogins } from '../session/signInWith'
import type { Consent } from '../terms/consent'
import { t } from '../texts'
import { authService, isLoginRefused } from './authService'
import { isSignupClosed } from './loginOptions'
import { loginWithCode } from './loginRequests'

export const CODE_LENGTH = 6

export interface OTPParams extends Consent {
  preFilledEmail?: SecretParam<string>
  /** The code has already been sent. */
  verifyOnly?: boolean
  preventEmailEdit?: boolean
  loginOnly?: boolean
}

/** Returns the parameters for the screen on which customers enter a code that the server has already sent to their address. */
export const paramsForSentCode = (email: string) => ({
  preFilledEmail: asSecret(email),
  verifyOnly: true,
  preventEmailEdit: true,
  loginOnly: true,
})

const alertWrongCode = () => showAlert(t('otpScreen.verificationErrorTitle'), t('otpScreen.verificationErrorMessage'))

/** If the registration is closed, the server refuses even the right code for an address that has no account. */
const hasNoAccount = (refusal: unknown) =>
  isSignupClosed(getStore().getState()) && readFailure(refusal).code === 'INVALID_CREDENTIALS' && !getServerMessage(refusal)

/** Signs in with a code from an email: requests the code, then checks it. */
export function useOneTimeCode({ preFilledEmail, verifyOnly = false, loginOnly = false, hasAgreed }: OTPParams) {
  const dispatch = useDispatch()
  const [email, setEmail] = useState(() => readSecret(preFilledEmail) ?? '')
  const [code, setCode] = useState('')
  const [isCodeStep, setCodeStep] = useState(verifyOnly)
  const requesting = useBusy()
  const [isChecking, setChecking] = useState(false)
  /**
   * The code that the server is checking. The same code isn't sent twice, because the server accepts it only once. If the
   * customer types another code before the response arrives, the response is ignored.
   */
  const codeInFlight = useRef('')

  /** Tokens by code. The server returns a token only once, so it is kept in case the customer types the same code again. */
  const accepted = useRef(new Map<string, string>())

  const requestCode = () =>
    requesting.run(async () => {
      accepted.current.clear()
      const isOpen = noteScreen()
      const { success, error } = await authService.requestOTP(email)
      if (success) setCodeStep(true)
      else if (isOpen()) showAlert(...wordsFor(error, t('otpScreen.otpRequestErrorTitle'), t('otpScreen.otpRequestErrorMessage')))
    })

  /** Ends the check, but keeps the code in its field, so that the customer can correct it. */
  function endAttempt() {
    codeInFlight.current = ''
    setChecking(false)
  }
  function fail(explain: () => void) {
    endAttempt()
    explain()
  }

  async function submit(entered = code) {
    if (codeInFlight.current === entered) return
    codeInFlight.current = entered
    setChecking(true)
    const isOpen = noteScreen()
    const isLatest = () => codeInFlight.current === entered && isOpen()
    try {
      if (!accepted.current.has(entered)) {
        const answer = await authService.verifyOTP(email, entered)
        if (answer.error) throw answer.error
        if (answer.success && answer.token) accepted.current.set(entered, answer.token)
      }
      if (!isLatest()) return
      const token = accepted.current.get(entered)
      if (!token) return fail(alertWrongCode)
      const result = await dispatch(loginWithCode(email, token, loginOnly, { hasAgreed }))
      if (!result && isLatest()) endAttempt()
    } catch (error) {
      if (isLoginRefused(error)) accepted.current.delete(entered)
      if (isLatest()) fail(() => alertFailure(hasNoAccount(error) ? 'ACCOUNT_NOT_FOUND' : error))
    }
  }

  function changeCode(digits: string) {
    setCode(digits)
    if (digits.length === CODE_LENGTH) submit(digits)
  }

  /** Lets the customer change the email address. If a code is still being checked, the response is ignored. */
  function editEmail() {
    endAttempt()
    dropLogins()
    setCode('')
    setCodeStep(false)
  }

  return {
    email,
    setEmail,
    code,
    changeCode,
    isCodeStep,
    editEmail,
    isBusy: requesting.isBusy || isChecking,
    requestCode,
    submit: () => submit(),
  }
}

export type OneTimeCode = ReturnType<typeof useOneTimeCode>
