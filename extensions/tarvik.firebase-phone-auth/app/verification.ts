import { platform } from '@app/device/platform'
import { type PhoneStep, phoneSignIn } from '@app/device/sign-in-phone'
import { withTimeout } from '@app/device/with-timeout'
import { readFailure } from '@app/resources'
import { isLoginRefused } from 'tarvik.auth/app/login/authService'
import { ANSWER_TIME, DIALOG_TIME } from 'tarvik.auth/app/login/providerTime'
import { logSentryError } from 'tarvik.vrelmont/app/analytics/monitoring'
import { resetLogin } from './login'
import { ext } from './names'

/** Some Android phones read the SMS themselves. After this time in ms, the customer types the code. */
const TIME_TO_READ = 2000

const noAnswer: PhoneStep = { state: 'error', verificationId: '', error: { code: 'no-answer', message: '' } }

/**
 * Requests the SMS, and resolves with the result. If `waits` is true, first gives an Android phone time to read the SMS itself.
 */
export function sendCode(number: string, waits = platform.os === 'android'): Promise<PhoneStep> {
  return new Promise(resolve => {
    // Before sending the SMS, the service may open a web page with a puzzle.
    let limit = setTimeout(() => resolve(noAnswer), DIALOG_TIME)
    function follow(step: PhoneStep) {
      clearTimeout(limit)
      if (waits && step.state === 'sent') limit = setTimeout(() => resolve(step), TIME_TO_READ)
      else resolve(step)
    }
    phoneSignIn.verify(number, follow).catch(error => {
      const { code = 'unknown' } = readFailure(error)
      follow({ ...noAnswer, error: { code, message: '' } })
    })
  })
}

/** Logs only the kind of the failure, never the number. */
export function reportFailure({ code }: { code: string }) {
  console.warn('Phone auth error', code)
  logSentryError(new Error(code), 'Firebase phone auth error', ext())
}

/**
 * Checks the code from the SMS, and gets the token for the verified number. Remembers an accepted code, because the service
 * accepts it only once.
 */
export function codeCheck({ state, verificationId, code: readCode = '' }: PhoneStep) {
  const isVerified = state === 'verified'
  let accepted: string | undefined
  return {
    /** True if the phone has read the SMS itself, so the customer needn't type a code. */
    isVerified,
    /** If the typed code is wrong, rejects with the service's error `code`. */
    async tryCode(typed = '') {
      const code = isVerified ? readCode : typed
      if (code === accepted) return
      await withTimeout(ANSWER_TIME, phoneSignIn.signIn(verificationId, code))
      accepted = code
    },
    getIdToken: () => withTimeout(ANSWER_TIME, phoneSignIn.idToken()),
    /** If our server has rejected the number, forgets it, so that the customer can use another one. */
    forgetAfter(error: unknown) {
      if (!isLoginRefused(error)) return
      accepted = undefined
      resetLogin()
    },
  }
}

export type CodeCheck = ReturnType<typeof codeCheck>
