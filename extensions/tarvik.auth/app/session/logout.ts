import { storage } from '@app/device/storage'
import { priorities, setPriority } from '@app/framework'
import { hasType } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getAccessToken, getUser, isDeviceLoginEnabled, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { restartApp } from 'brivola.application/app/state/actions'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { purgeStore } from 'brivola.persist/app/persistence'
import type { Middleware } from 'redux'
import { claimAnonymousAnswers, removeAnonymousUser } from '../profile/anonymousUser'
import { resetDeviceUserId } from '../profile/deviceUser'
import { LOGOUT, type LogoutPayload, type logout } from '../state/actions'
import { attempt, tasksEnded } from './beforeLogout'
import { clearSession } from './storedSession'

/** Ends the session on the server. The app waits for the response, because a restart would abort the request. */
const endServerSession = (token: string) =>
  apiRequest('/users/logout/', { method: 'POST', token, timeout: 3000 }).catch(() => undefined)

async function removeProviderTokens() {
  const keys = await storage.getAllKeys()
  await Promise.all(keys.filter(key => key.startsWith('OAUTH_ID_TOKEN:')).map(key => storage.removeItem(key)))
}

async function forgetCustomer(): Promise<void> {
  // Also stops writing the state, so that nothing is stored again.
  const purged = attempt('The stored state could not be removed', purgeStore)
  await attempt('The session could not be removed', clearSession)
  await purged
  await attempt('The tokens of other services could not be removed', removeProviderTokens)
  await attempt('The time of the restart could not be stored', () => storage.setItem('LAST_RESTART_TIME', String(Date.now())))
}

/** Signs the customer out on the server and on the device, then restarts the app. */
export const authLogoutMiddleware: Middleware = ({ dispatch, getState }) => {
  async function logOut({ skipPrivacyLog }: LogoutPayload = {}) {
    AsyncStorageUtils.removeItem('progressive_profiling')
    const state = getState()
    const token = getAccessToken(state)
    const user = getUser(state)
    // The next login starts with this email address. The customer may have changed it since they signed in.
    if (user && !skipPrivacyLog) AsyncStorageUtils.setItem('USER_DATA', { email: user.email })
    const isProfileStored = getVrelSettings(state, 'auth')?.enabled_anonymous_users
    const isUnregistered = isDeviceUser(user)
    // Customers without an account keep the device's id and their profile, because they have no other way back to their points.
    if (token && !isUnregistered) {
      // If the customer's own profile was never loaded, they may have no account either, and need the id.
      if (user && isDeviceLoginEnabled()) await attempt('Could not reset device id', resetDeviceUserId)
      // The next person on the device must not see the profile, whoever it belongs to.
      if (isProfileStored) await attempt('The profile on the device could not be removed', removeAnonymousUser)
    }
    // Doesn't wait for the other extensions' tasks: if the customer closes the app meanwhile, the next start must not sign them in.
    const forgotten = forgetCustomer()
    if (user && isUnregistered && isProfileStored) {
      await attempt('The profile on the device could not be claimed', () => claimAnonymousAnswers(user.id))
    }
    // The tasks may need the token, so the server's session ends after them.
    await tasksEnded()
    const sessionEnded = token && !skipPrivacyLog ? endServerSession(token) : undefined
    forgotten.then(() => sessionEnded).then(() => dispatch(restartApp()))
  }
  return next => action =>
    hasType<typeof logout>(action, LOGOUT) ? logOut(action.payload).then(() => next(action)) : next(action)
}
setPriority(authLogoutMiddleware, priorities.AUTH)
