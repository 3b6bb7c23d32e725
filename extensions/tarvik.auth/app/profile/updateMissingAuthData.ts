import type { Dispatch } from '@app/resources'
import { fetchCustomerRelationship } from 'tarvik.loyalty/app/requests/requests'
import { updateProfile, userVerified } from '../state/actions'
import { fetchUserProfile } from '../state/requests'
import { getUser } from '../state/selectors'
import { getMissingAuthData } from './missingData'
import { setProgressiveProfilingMetadata } from './progressiveProfiling'

/** Sends what the customer entered and remembers what he was asked for. Without an entry only the asking is remembered. */
export const updateMissingAuthData = (data?: Record<string, unknown>) => async (dispatch: Dispatch, getState: () => any) => {
  const state = getState()
  const asked = getMissingAuthData(state)
  if (!data || !Object.keys(data).length) return setProgressiveProfilingMetadata(asked)
  await dispatch(updateProfile(data, getUser(state)))
  await setProgressiveProfilingMetadata(asked)
  await Promise.all([dispatch(fetchUserProfile()), dispatch(fetchCustomerRelationship())])
  return dispatch(userVerified())
}
