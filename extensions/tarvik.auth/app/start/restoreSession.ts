import type { Dispatch, State, Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { validateSession } from '../session/sessionCheck'
import { announceCustomer } from '../session/signInWith'
import { getSession, readToken } from '../session/storedSession'
import { setAccessToken } from '../state/actions'
import { fetchCustomerRelationship, fetchShopCustomerRelationships, fetchUserProfile } from '../state/requests'

/** Signs in who was signed in. Rejects when nobody was. */
export async function refreshAccessToken(dispatch: Dispatch): Promise<void> {
  const token = readToken(await getSession())
  if (!token) throw new Error('Nobody is signed in')
  dispatch(setAccessToken(token))
}

/** Loads what belongs to the signed-in customer. Rejects when he himself could not be loaded, or his session is over. */
export async function refreshUser(dispatch: Dispatch, getState: () => State): Promise<void> {
  const customer = Promise.all([validateSession(dispatch, true), dispatch(fetchUserProfile(true))])
  await Promise.allSettled([customer, dispatch(fetchCustomerRelationship(true)), dispatch(fetchShopCustomerRelationships())])
  await customer
  announceCustomer(dispatch, getUser(getState()))
}

/** The customer alone, whom the start could not load. */
export const loadCustomer = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(fetchUserProfile())
  announceCustomer(dispatch, getUser(getState()))
}
