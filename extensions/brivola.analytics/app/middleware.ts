import { after, priorities } from '@app/framework'
import type { Middleware, MiddlewareAPI } from 'redux'
import { isEventAction, isScreenViewAction } from './actions'

/** Runs with the navigation's middleware, which adds to the action where in the app it happened. */
export const ANALYTICS_MIDDLEWARE_PRIORITY = priorities.NAVIGATION
/** For middleware that sends analytics actions to a service: it runs last and sees them complete. */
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
