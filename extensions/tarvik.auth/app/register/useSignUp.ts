import { showAlert } from '@app/device/alert'
import { isThrottled, readFailure, type Thunk } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { isLoginRefused } from '../login/authService'
import type { LoginResult } from '../session/signInWith'
import { t } from '../texts'

type SignIn = Thunk<Promise<LoginResult>>

/** The address or number whose account was created in this run, or may have been, without signing the customer in. */
let madeFor = ''

/** True if the address already has an account. */
export const isTaken = (error: unknown) => ['USER_ALREADY_EXISTS', 'UNVERIFIED_EMAIL'].includes(readFailure(error).code ?? '')

/**
 * Creates an account. If the answer is lost, or what follows fails, the account may exist: trying again signs in first with what was
 * typed. If that is refused, either there is no account or it has another password: registering again tells which. After a restart
 * nobody remembers: then the server's answer that the account exists leads to the same.
 */
export function useSignUp() {
  const dispatch = useDispatch()
  return async function signUp(register: SignIn, signIn: SignIn | undefined, identity: string): Promise<LoginResult> {
    async function comeBack(): Promise<LoginResult | 'refused'> {
      if (!signIn) return 'refused'
      try {
        const result = await dispatch(signIn)
        if (result) madeFor = ''
        return result
      } catch (error) {
        if (!isLoginRefused(error)) throw error
        return 'refused'
      }
    }
    const mayBeThere = madeFor !== '' && madeFor === identity
    if (mayBeThere) {
      const result = await comeBack()
      if (result !== 'refused') return result
    }
    try {
      const result = await dispatch(register)
      // Customers who have left the form are not signed in to the account that they have made.
      madeFor = result ? '' : identity
      return result
    } catch (error) {
      // Still remembered: the customer may return to the password that they chose first.
      if (signIn && mayBeThere && isTaken(error)) throw { code: 'HAS_FIRST_PASSWORD' }
      const result = isTaken(error) ? await comeBack() : 'refused'
      if (result === 'refused') {
        // A throttled request was not read: it says nothing about an earlier one.
        if (!isThrottled(error)) madeFor = isLoginRefused(error) ? '' : identity
        throw error
      }
      if (result) showAlert(t('registerScreen.knownAccountTitle'), t('registerScreen.knownAccountMessage'))
      return result
    }
  }
}
