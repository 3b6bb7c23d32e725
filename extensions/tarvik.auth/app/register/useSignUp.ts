import { isLoadFailure, isLost, isThrottled, readFailure } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { login, register } from '../login/signIn'
import type { FieldNames } from '../profile/progressiveProfiling'

/** The address of an account that was made in this run, or may have been, without the customer being signed in to it. */
let madeAccount = ''

const isRefused = (error: unknown) => isLoadFailure(error) && error.meta.operation === 'create' && !isLost(error)

/**
 * Makes an account. When the answer is lost, or what follows it fails, the account may be there: trying again signs in first with
 * what was typed. When that is refused, either there is no account or it has another password: registering again tells which.
 */
export function useSignUp() {
  const dispatch = useDispatch()

  async function signInAgain(email: string, password: string): Promise<boolean> {
    try {
      await dispatch(login(email, password))
      return true
    } catch (error) {
      if (!isRefused(error) || isThrottled(error)) throw error
      return false
    }
  }
  return async function signUp(
    body: Record<string, unknown>,
    { email = '', password = '' }: { email?: string; password?: string },
    asked?: FieldNames,
  ) {
    const mayBeThere = madeAccount !== '' && madeAccount === email
    if (mayBeThere && (await signInAgain(email, password))) {
      madeAccount = ''
      return
    }
    try {
      await dispatch(register(body, asked))
      madeAccount = ''
    } catch (error) {
      // It stays remembered: he may go back to the password that he chose first.
      if (mayBeThere && readFailure(error).code === 'USER_ALREADY_EXISTS') throw { code: 'HAS_FIRST_PASSWORD' }
      madeAccount = isRefused(error) ? '' : email
      throw error
    }
  }
}
