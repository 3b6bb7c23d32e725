import { showAlert } from '@app/device/alert'
import { isThrottled, readFailure, type Thunk } from '@app/resources'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { useDispatch } from 'brivola.redux/app/state'
import { isLoginRefused } from '../login/authService'
import type { LoginResult } from '../session/signInWith'
import { t } from '../texts'

type SignIn = Thunk<Promise<LoginResult>>

/** The email address or phone number of a registration that may have created an account, but didn't sign the customer in. */
let possibleAccount = ''

/** Returns whether the error says that the account already exists. */
export const isTaken = (error: unknown) => ['USER_ALREADY_EXISTS', 'UNVERIFIED_EMAIL'].includes(readFailure(error).code ?? '')

/**
 * Creates an account. If it already exists, for example because an earlier response was lost, tries to sign in. If that account has
 * no password, the server sends a code by email, and `enterCode` opens the screen for it.
 */
export function useSignUp(enterCode: (email: string) => void) {
  const dispatch = useDispatch()
  const isHere = useIsHere()
  return async function signUp(register: SignIn, signIn: SignIn | undefined, identity: string): Promise<LoginResult> {
    async function trySignIn(): Promise<LoginResult | 'refused'> {
      if (!signIn) return 'refused'
      try {
        const result = await dispatch(signIn)
        if (result) possibleAccount = ''
        return result
      } catch (error) {
        if (!isLoginRefused(error)) throw error
        if (readFailure(error).code !== 'REQUEST_EMAIL_OTP') return 'refused'
        if (isHere()) enterCode(identity)
        return undefined
      }
    }
    const mayExist = possibleAccount !== '' && possibleAccount === identity
    if (mayExist) {
      const result = await trySignIn()
      if (result !== 'refused') return result
    }
    try {
      const result = await dispatch(register)
      // No result: the account exists, but the customer isn't signed in, because they have left the form.
      possibleAccount = result ? '' : identity
      return result
    } catch (error) {
      // The account exists, with the password of an earlier attempt.
      if (signIn && mayExist && isTaken(error)) throw { code: 'HAS_FIRST_PASSWORD' }
      const result = isTaken(error) ? await trySignIn() : 'refused'
      if (result === 'refused') {
        // If the request was throttled, it is still unknown whether the account exists.
        if (!isThrottled(error)) possibleAccount = isLoginRefused(error) ? '' : identity
        throw error
      }
      if (result) showAlert(t('registerScreen.knownAccountTitle'), t('registerScreen.knownAccountMessage'))
      return result
    }
  }
}
