import { facebook } from '@app/device/sign-in-facebook'
import { withTimeout } from '@app/device/with-timeout'
import { hasType, kindOf } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { USER_INITIALIZED } from 'brivola.application/app/customer/events'
import { getStore } from 'brivola.redux/app/store'
import type { Middleware } from 'redux'
import { ANSWER_TIME, DIALOG_TIME } from 'tarvik.auth/app/login/providerTime'
import { beforeLogout } from 'tarvik.auth/app/session/beforeLogout'
import { t } from './texts'

/** Sets what Facebook may collect, according to the client's settings. Never rejects: the app also works without Facebook. */
export async function initializeSdk(): Promise<void> {
  const settings = getExtensionSettings(getStore().getState(), 'tarvik.facebook')
  const { advertiserIdEnabled = false, automaticallyLoggedEventsEnabled = false } = settings
  const options = { advertiserId: advertiserIdEnabled, autoLogEvents: automaticallyLoggedEventsEnabled }
  try {
    await withTimeout(ANSWER_TIME, facebook.configure(options))
  } catch (error) {
    console.warn('Facebook could not be set up:', kindOf(error))
  }
}

export const prepareSdkMiddleware: Middleware = () => next => action => {
  if (hasType(action, USER_INITIALIZED)) void initializeSdk()
  return next(action)
}

/** Also signs out of Facebook at logout. Otherwise, the next customer on this phone would open the same account. */
export const logoutMiddleware = beforeLogout('The Facebook account was not signed out', () => facebook.signOut())

/**
 * Returns the token of an earlier sign-in if it is still valid. Otherwise asks the customer, and returns undefined if they
 * cancel.
 */
export async function getToken(isReused: boolean): Promise<string | undefined> {
  const earlier = isReused && (await withTimeout(ANSWER_TIME, facebook.currentToken()).catch(() => null))
  if (earlier) return earlier
  const { isCancelled, token } = await withTimeout(DIALOG_TIME, facebook.login())
  if (isCancelled) return undefined
  if (!token) throw new Error(t('tokenErrorMessage'))
  return token
}
