import { showAlert } from '@app/device/alert'
import type { Dispatch } from '@app/resources'
import { fetchCustomerRelationship, fetchShopCustomerRelationships } from 'tarvik.loyalty/app/requests/requests'
import { syncCurrentCountry } from '../country/syncCurrentCountry'
import { updateUserLocale } from '../language/appLanguage'
import { preserveUserData } from '../session/postLogin'
import { getSession } from '../session/session'
import { logout, setAccessToken, userInitialized } from '../state/actions'
import { fetchUserProfile, fetchValidateSession } from '../state/requests'
import { getUser } from '../state/selectors'
import { t } from '../texts'

/** What the start knows about the session that it found. */
export const sessionCheck = { isInvalid: false }

/** Signs in who was signed in. Rejects when nobody was. */
export async function refreshAccessToken(dispatch: Dispatch): Promise<void> {
  const text = await getSession()
  let token: string | undefined
  try {
    token = text && JSON.parse(text).access_token
  } catch {
    console.warn('Cannot parse session')
  }
  if (!token) throw new Error('Nobody is signed in')
  dispatch(setAccessToken(token))
}

/** Only the server's own word ends a session; a server in trouble does not sign everybody out. */
async function isSessionOver(dispatch: Dispatch): Promise<boolean> {
  try {
    const { payload } = await dispatch(fetchValidateSession(true))
    return payload?.valid !== true
  } catch (error: any) {
    console.log('The session could not be checked', error?.status ?? '')
    return error?.status === 401 || error?.status === 403
  }
}

async function validateSession(dispatch: Dispatch): Promise<void> {
  if (!(await isSessionOver(dispatch))) return
  sessionCheck.isInvalid = true
  const buttons = [{ text: 'OK', onPress: () => dispatch(logout()) }]
  showAlert(t('validateSession.alertTitle'), t('validateSession.alertText'), buttons, { cancelable: false })
  throw new Error('The session is over')
}

/** Loads what belongs to the signed-in customer. */
export async function refreshUser(dispatch: Dispatch, getState: () => any): Promise<void> {
  await Promise.all([
    validateSession(dispatch),
    dispatch(fetchUserProfile(true)),
    dispatch(fetchCustomerRelationship(true)),
    dispatch(fetchShopCustomerRelationships()),
  ])
  const user = getUser(getState())
  preserveUserData(user)
  dispatch(userInitialized(user))
  updateUserLocale(dispatch, user)
  syncCurrentCountry(user)
}
