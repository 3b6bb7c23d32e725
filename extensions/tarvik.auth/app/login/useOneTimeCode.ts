import { showAlert } from '@app/device/alert'
import { useBusy } from '@app/framework'
import { noteScreen } from 'brivola.navigation/app/routing/container'
import { readSecret, type SecretParam } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch } from 'brivola.redux/app/state'
import { useRef, useState } from 'react'
import { wordsFor } from 'tarvik.vrelmont/app/errors/errorTexts'
import { alertFailure } from '../errorTexts'
import { dropLogins } from '../session/signInWith'
import type { Consent } from '../terms/consent'
import { t } from '../texts'
import { authService, isLoginRefused } from './authService'
import { loginWithConfig } from './waysIn'

export const CODE_LENGTH = 6

export interface OTPParams extends Consent {
  preFilledEmail?: SecretParam<string>
  /** The code has already been sent. */
  verifyOnly?: boolean
  preventEmailEdit?: boolean
  loginOnly?: boolean
}

const alertWrongCode = () => showAlert(t('otpScreen.verificationErrorTitle'), t('otpScreen.verificationErrorMessage'))

/** Signs in with a code from an e-mail: requests the code, then checks it. */
export function useOneTimeCode({ preFilledEmail, verifyOnly = false, loginOnly = false, hasAgreed }: OTPParams) {
  const dispatch = useDispatch()
  const [email, setEmail] = useState(() => readSecret(preFilledEmail) ?? '')
  const [code, setCode] = useState('')
  const [isCodeStep, setCodeStep] = useState(verifyOnly)
  const asking = useBusy()
  const [isTrying, setTrying] = useState(false)
  /**
   * The code being checked. It isn't sent twice, because the server accepts a code only once. Only the latest attempt may sign in
   * or show an error.
   */
  const trying = useRef('')

  /** The token for each accepted code. Kept even if another code is typed meanwhile, because the server returns it only once. */
  const accepted = useRef(new Map<string, string>())

  const requestCode = () =>
    asking.run(async () => {
      accepted.current.clear()
      const isOpen = noteScreen()
      const { success, error } = await authService.requestOTP(email)
      if (success) setCodeStep(true)
      else if (isOpen()) showAlert(...wordsFor(error, t('otpScreen.otpRequestErrorTitle'), t('otpScreen.otpRequestErrorMessage')))
    })

  /** Ends the attempt. The code stays in its field, so that the customer can correct it or try again. */
  function end() {
    trying.current = ''
    setTrying(false)
  }
  function fail(explain: () => void) {
    end()
    explain()
  }

  async function submit(entered = code) {
    if (trying.current === entered) return
    trying.current = entered
    setTrying(true)
    const isOpen = noteScreen()
    const isLatest = () => trying.current === entered && isOpen()
    try {
      if (!accepted.current.has(entered)) {
        const answer = await authService.verifyOTP(email, entered)
        if (answer.error) throw answer.error
        if (answer.success && answer.token) accepted.current.set(entered, answer.token)
      }
      if (!isLatest()) return
      const token = accepted.current.get(entered)
      if (!token) return fail(alertWrongCode)
      const credentials = { vrelmont_auth_token: token, login_only: loginOnly }
      const result = await dispatch(loginWithConfig(credentials, { auth_method: 'email_login' }, { hasAgreed }))
      if (!result && isLatest()) end()
    } catch (error) {
      if (isLoginRefused(error)) accepted.current.delete(entered)
      if (isLatest()) fail(() => alertFailure(error))
    }
  }

  function changeCode(digits: string) {
    setCode(digits)
    if (digits.length === CODE_LENGTH) submit(digits)
  }

  /**
   * Lets the customer correct the address. Pending responses to the current code are ignored, because a new code will be sent.
   */
  function editEmail() {
    end()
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
    isBusy: asking.isBusy || isTrying,
    requestCode,
    submit: () => submit(),
  }
}

export type OneTimeCode = ReturnType<typeof useOneTimeCode>
