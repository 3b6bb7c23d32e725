import { after, priorities } from '@app/framework'
import type { Middleware, MiddlewareAPI } from 'redux'
import { isEventAction, isScreenViewAction } from './actions'

/** For middleware that adds data to analytics actions, such as the current screen. */
export const ANALYTICS_MIDDLEWARE_PRIORITY = priorities.NAVIGATION
/** For middleware that sends analytics actions to a service. Runs after the middleware that adds data. */
export const ANALYTICS_OUT_MIDDLEWARE_PRIORITY = after(priorities.NAVIGATION)

const createMiddleware =
  <Meant>(isMeant: (action: unknown) => action is Meant) =>
  (handler: (action: Meant, store: MiddlewareAPI) => void): Middleware =>
  store =>
  next =>
  action => {
    if (isMeant(action)) handler(action, store)
    return next(action)
  }

export const createScreenViewMiddleware = createMiddleware(isScreenViewAction)
export const createEventsMiddleware = createMiddleware(isEventAction)
