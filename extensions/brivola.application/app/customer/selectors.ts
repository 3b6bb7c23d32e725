import { copyStatus, readOne, type State } from '@app/resources'
import { getBuildConfig } from '@app/settings'
import { withCustomUserStorage } from './customUserStorage'
import type { UserProfile } from './types'

const slice = (state: State) => state['tarvik.auth']

export const getAccessToken = (state: State): string | null => slice(state).auth.access_token || null
export const isAuthenticated = (state: State): boolean => Boolean(getAccessToken(state))

/**
 * Returns the profile that is stored on the device, even if nobody is signed in. A phone to which the app was copied has the profile,
 * but no session. For what customers see and do, use `getUser`.
 */
export function getStoredUser(state: State): UserProfile | undefined {
  const user = readOne<UserProfile>(slice(state).auth.user, state)
  if (user.id === undefined) return undefined
  const complete = isDeviceUser(user) ? withCustomUserStorage(user) : user
  return complete === user ? user : copyStatus(user, complete)
}

/** Returns the signed-in customer's profile. Customers without an account of their own are signed in to the device's account. */
export const getUser = (state: State): UserProfile | undefined => (isAuthenticated(state) ? getStoredUser(state) : undefined)

/** Compares ids as strings: many servers send the same id as a number in plain JSON, and as a string in JSON:API. */
export const isSameCustomer = (a: UserProfile | undefined, b: UserProfile | undefined): boolean =>
  a !== undefined && b !== undefined && String(a.id) === String(b.id)

export const getUserGroups = (state: State) => getUser(state)?.userGroups

/** Whether the customer is one of the client's staff. */
export const isUserManager = (state: State): boolean => Boolean(slice(state).auth.validateSession.is_manager)
export const getExternalToken = (state: State): string | undefined => slice(state).auth.external_token.external_token

/** Whether customers may use the app without signing in. The app then creates an account for the device. */
export const isDeviceLoginEnabled = (): boolean => getBuildConfig().auth?.device_login?.enabled ?? false
export const isDeviceUser = (user?: UserProfile): boolean => user?.is_device_user === true
/** Whether the customer is signed in to an account of their own, not just to the device's account. */
export const hasOwnAccount = (state: State): boolean => isAuthenticated(state) && !isDeviceUser(getUser(state))
