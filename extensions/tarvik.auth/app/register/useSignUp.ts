import { showAlert } from '@app/device/alert'
import { isLoadFailure, isLost, isThrottled, readFailure, type Thunk } from '@app/resources'
import { useDispatch } from 'brivola.redux/app/state'
import { t } from '../texts'

/** Whose account was made in this run, or may have been, without the customer being signed in to it. */
let madeFor = ''

const isRefused = (error: unknown) => isLoadFailure(error) && error.meta.operation === 'create' && !isLost(error)
const isTaken = (error: unknown) => ['USER_ALREADY_EXISTS', 'UNVERIFIED_EMAIL'].includes(readFailure(error).code ?? '')

/**
 * Makes an account. When the answer is lost, or what follows it fails, the account may be there: trying again signs in first with
 * what was typed. When that is refused, either there is no account or it has another password: registering again tells which.
 * After a new start nobody remembers: then the server's word that there is one leads to the same.
 */
export function useSignUp() {
  const dispatch = useDispatch()
  return async function signUp(register: Thunk<Promise<void>>, signIn: Thunk<Promise<void>>, identity: string) {
    async function comesBack(): Promise<boolean> {
      try {
        await dispatch(signIn)
        madeFor = ''
        return true
      } catch (error) {
        if (!isRefused(error) || isThrottled(error)) throw error
        return false
      }
    }
    const mayBeThere = madeFor !== '' && madeFor === identity
    if (mayBeThere && (await comesBack())) return
    try {
      await dispatch(register)
      madeFor = ''
    } catch (error) {
      // It stays remembered: he may go back to the password that he chose first.
      if (mayBeThere && isTaken(error)) throw { code: 'HAS_FIRST_PASSWORD' }
      if (isTaken(error) && (await comesBack())) {
        return showAlert(t('registerScreen.knownAccountTitle'), t('registerScreen.knownAccountMessage'))
      }
      madeFor = isRefused(error) ? '' : identity
      throw error
    }
  }
}
