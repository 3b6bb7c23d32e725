import { showAlert } from '@app/device/alert'
import { isThrottled, readFailure, type Thunk } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { isLoginRefused } from '../login/authService'
import type { LoginResult } from '../session/signInWith'
import { t } from '../texts'

type SignIn = Thunk<Promise<LoginResult>>

/** The address or number of an account that exists, or may exist, since a registration that didn't sign the customer in. */
let madeFor = ''

/** Returns whether the error says that the address already has an account. */
export const isTaken = (error: unknown) => ['USER_ALREADY_EXISTS', 'UNVERIFIED_EMAIL'].includes(readFailure(error).code ?? '')

/**
 * Creates an account. If the response is lost, or the login afterwards fails, the account may exist anyway. A retry therefore
 * tries to sign in first. If the server refuses the login, the retry registers again, and the response shows whether the account
 * exists with another password. After a restart, the app no longer knows about the first attempt, so the retry registers first,
 * and signs in if the account turns out to exist.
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
      // Without a result, the customer has left the form: they have an account now, but aren't signed in.
      madeFor = result ? '' : identity
      return result
    } catch (error) {
      // `madeFor` stays: the customer may try again with the password that they chose first.
      if (signIn && mayBeThere && isTaken(error)) throw { code: 'HAS_FIRST_PASSWORD' }
      const result = isTaken(error) ? await comeBack() : 'refused'
      if (result === 'refused') {
        // The server rejects a throttled request unread, so this error doesn't show whether an earlier request created the
        // account.
        if (!isThrottled(error)) madeFor = isLoginRefused(error) ? '' : identity
        throw error
      }
      if (result) showAlert(t('registerScreen.knownAccountTitle'), t('registerScreen.knownAccountMessage'))
      return result
    }
  }
}
