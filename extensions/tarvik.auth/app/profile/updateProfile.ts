import { type Dispatch, type State, update } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { Middleware } from 'redux'
import { resolveCountryInfo } from '../country/countryInfo'
import { USER_PROFILE_UPDATE, updateProfile, userProfileUpdated, userVerified } from '../state/actions'
import { fetchCustomerRelationship, fetchUserProfile } from '../state/requests'
import { USER_PROFILE_SCHEMA } from '../state/schemas'
import { getMissingAuthData } from './missingData'
import { setProgressiveProfilingMetadata } from './progressiveProfiling'

/** Sends a change of the profile. The dispatch resolves with the server's answer, or rejects with its refusal. */
export const userProfileUpdateMiddleware: Middleware<object, State, Dispatch> = ({ dispatch }) => {
  async function send({ updates, user }: any) {
    const answer = await dispatch(update(USER_PROFILE_SCHEMA, { ...updates, id: user?.id, type: USER_PROFILE_SCHEMA }))
    const updated = answer.payload?.data?.attributes ?? user
    await resolveCountryInfo(updated?.address?.country)
    dispatch(userProfileUpdated(user, updated))
    return answer
  }
  return next => (action: any) => (action?.type === USER_PROFILE_UPDATE ? send(action.payload) : next(action))
}

/** Sends what the customer entered and remembers what he was asked for. Without an entry only the asking is remembered. */
export const updateMissingAuthData = (data?: Record<string, unknown>) => async (dispatch: Dispatch, getState: () => State) => {
  const state = getState()
  const asked = getMissingAuthData(state)
  if (!data || !Object.keys(data).length) return setProgressiveProfilingMetadata(asked)
  await dispatch(updateProfile(data, getUser(state)))
  await setProgressiveProfilingMetadata(asked)
  await Promise.all([dispatch(fetchUserProfile()), dispatch(fetchCustomerRelationship())])
  return dispatch(userVerified())
}
