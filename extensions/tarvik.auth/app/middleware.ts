import { hasType } from '@app/resources'
import { USER_INITIALIZED } from 'brivola.application/app/customer/events'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import type { Middleware } from 'redux'
import { authLogoutMiddleware } from './session/logout'
import { apiRequestHeadersMiddleware } from './session/requestHeaders'
import { sessionMiddleware } from './session/sessionCheck'

/** A client can let customers choose between several login screens. The choice only lasts until the next login. */
const resetPersistedCustomLoginScreen: Middleware = () => next => action => {
  if (hasType(action, USER_INITIALIZED)) AsyncStorageUtils.removeItem('persisted_custom_login_screen_key')
  return next(action)
}

export const middleware = [
  apiRequestHeadersMiddleware,
  authLogoutMiddleware,
  sessionMiddleware,
  resetPersistedCustomLoginScreen,
] as Middleware[]
