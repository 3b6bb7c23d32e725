import { changed, type Dispatch, queryClient } from '@app/resources'
import { getAccessToken, getUser, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { getStore } from 'brivola.redux/app/store'
import { syncCurrentCountry } from '../country/syncCurrentCountry'
import { updateUserLocale } from '../language/appLanguage'
import { updateHiddenShortcuts } from '../profile/hiddenShortcuts'
import { setAccessToken, userInitialized, userLoggedIn } from '../state/actions'
import {
  fetchAcceptTos,
  fetchCustomerRelationship,
  fetchShopCustomerRelationships,
  fetchUserProfile,
  fetchValidateSession,
} from '../state/requests'
import { takeConsent } from '../terms/givenConsent'
import { getSession, readToken, saveSession } from './storedSession'

/** What follows from who the customer is. */
export function announceCustomer(dispatch: Dispatch, user?: UserProfile): void {
  // The next login fills in this address.
  AsyncStorageUtils.setItem('USER_DATA', { email: user?.email })
  updateUserLocale(dispatch, user)
  syncCurrentCountry(user)
  dispatch(userInitialized(user))
}

function forgetOtherCustomersData(previous: UserProfile | undefined, user: UserProfile) {
  if (isDeviceUser(previous) && previous?.id !== user.id) queryClient.clear()
}

/** Who has agreed to the terms on his way in must not be asked for them again: his profile tells so once the server knows. */
async function loadProfile(dispatch: Dispatch) {
  if (takeConsent()) await dispatch(fetchAcceptTos()).catch(() => console.warn('The terms could not be accepted'))
  return dispatch(fetchUserProfile())
}

/** Loads what belongs to the customer whose token is set, then announces the login. A login that can't load it is none. */
export async function postLoginValidation(dispatch: Dispatch): Promise<void> {
  const { getState } = getStore()
  const previous = getUser(getState())
  let user: UserProfile
  try {
    const [, profile] = await Promise.all([
      dispatch(fetchValidateSession()),
      loadProfile(dispatch),
      dispatch(fetchCustomerRelationship()),
      dispatch(fetchShopCustomerRelationships()),
    ])
    const { attributes } = profile.payload.data ?? {}
    if (!attributes) throw new Error('The answer holds no profile')
    user = attributes as UserProfile
  } catch (error) {
    // Who was signed in before a login that failed half way stays it.
    dispatch(setAccessToken(readToken(await getSession().catch(() => ''))))
    throw error
  }
  announceCustomer(dispatch, user)
  dispatch(userLoggedIn({ user }))
  dispatch(changed('customer'))
  dispatch(updateHiddenShortcuts())
  saveSession(JSON.stringify({ access_token: getAccessToken(getState()) }))
    .catch(() => console.warn('The session could not be stored: the next start asks for the login again.'))
    .then(() => forgetOtherCustomersData(previous, user))
}
