import { storage } from '@app/device/storage'
import { before, priorities, setPriority } from '@app/framework'
import { type Dispatch, kindOf, type State } from '@app/resources'
import { getVrelSettings } from '@app/shell/settings/selectors'
import { setCustomUserStorage } from 'brivola.application/app/customer/customUserStorage'
import type { Middleware } from 'redux'
import { USER_PROFILE_UPDATE } from '../state/actions'
import { fetchUserProfile } from '../state/requests'

const KEY = 'anonymous_user'

export const removeAnonymousUser = () => storage.removeItem(KEY)

/** What a customer without an account has told about himself; it never leaves the device. */
export async function getAnonymousUser(): Promise<Record<string, unknown>> {
  try {
    return JSON.parse((await storage.getItem(KEY)) ?? '{}')
  } catch (error) {
    console.warn('Could not get anonymous user profile data -> ', kindOf(error))
    return {}
  }
}

async function keep({ image, ...updates }: Record<string, unknown>): Promise<void> {
  const photos = typeof image === 'string' && [{ id: 1, order: 1, photo_url: `data:image/png;base64,${image}` }]
  const profile = { ...(await getAnonymousUser()), ...updates, ...(photos && { photos }) }
  setCustomUserStorage(profile)
  storage.setItem(KEY, JSON.stringify(profile)).catch(() => console.warn(`"${KEY}" could not be stored.`))
}

/** Keeps profile changes on the device where the client allows to use the app without an account. */
export const updateAnonymousUserProfile: Middleware<object, State, Dispatch> =
  ({ dispatch, getState }) =>
  next =>
  (action: any) => {
    const isKeptHere = action?.type === USER_PROFILE_UPDATE && getVrelSettings(getState(), 'auth')?.enabled_anonymous_users
    return isKeptHere ? keep(action.payload.updates).then(() => dispatch(fetchUserProfile())) : next(action)
  }
setPriority(updateAnonymousUserProfile, before(priorities.DEFAULT))
