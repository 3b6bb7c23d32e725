import type { Dispatch, State } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { syncCurrentCountry } from '../country/syncCurrentCountry'
import { updateUserLocale } from '../language/appLanguage'
import { preserveUserData } from '../session/postLogin'
import { validateSession } from '../session/sessionCheck'
import { getSession, readToken } from '../session/storedSession'
import { setAccessToken, userInitialized } from '../state/actions'
import { fetchCustomerRelationship, fetchShopCustomerRelationships, fetchUserProfile } from '../state/requests'

/** Signs in who was signed in. Rejects when nobody was. */
export async function refreshAccessToken(dispatch: Dispatch): Promise<void> {
  const token = readToken(await getSession())
  if (!token) throw new Error('Nobody is signed in')
  dispatch(setAccessToken(token))
}

/** Loads what belongs to the signed-in customer. */
export async function refreshUser(dispatch: Dispatch, getState: () => State): Promise<void> {
  await Promise.all([
    validateSession(dispatch, true),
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
