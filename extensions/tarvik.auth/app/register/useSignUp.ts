import { isLoadFailure } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { login, register } from '../login/signIn'

/** The address of an account that was made in this run, while what follows a login had failed. */
let madeAccount = ''

/** Makes an account. When only the loads after it fail, the account is there: trying again signs in. */
export function useSignUp() {
  const dispatch = useDispatch()
  return async function signUp(
    body: Record<string, unknown>,
    { email = '', password = '' }: { email?: string; password?: string },
  ) {
    try {
      await dispatch(madeAccount && madeAccount === email ? login(email, password) : register(body))
      madeAccount = ''
    } catch (error) {
      const wasRefused = isLoadFailure(error) && error.meta.operation === 'create'
      if (!wasRefused) madeAccount = email
      throw error
    }
  }
}
