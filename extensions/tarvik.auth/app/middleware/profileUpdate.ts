import { type Dispatch, update } from '@app/resources'
import type { Middleware } from 'redux'
import { resolveCountryInfo } from '../country/countryInfo'
import { USER_PROFILE_UPDATE, userProfileUpdated } from '../state/actions'
import { USER_PROFILE_SCHEMA } from '../state/schemas'

/** Sends a change of the profile. The dispatch resolves with the server's answer, or rejects with its refusal. */
export const userProfileUpdateMiddleware: Middleware<object, any, Dispatch> = ({ dispatch }) => {
  async function send({ updates, user }: any) {
    const answer = await dispatch(update(USER_PROFILE_SCHEMA, { ...updates, id: user?.id, type: USER_PROFILE_SCHEMA }))
    const updated = answer.payload?.data?.attributes ?? user
    await resolveCountryInfo(updated?.address?.country)
    dispatch(userProfileUpdated(user, updated))
    return answer
  }
  return next => (action: any) => (action?.type === USER_PROFILE_UPDATE ? send(action.payload) : next(action))
}
