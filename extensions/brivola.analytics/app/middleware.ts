import { after, priorities, setPriority } from '@app/framework'
import { getAppId } from 'brivola.application/app/start/appInfo'
import { getCurrentRoute } from 'brivola.navigation/app/routing/container'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import type { Middleware, MiddlewareAPI } from 'redux'
import { isAnalyticsAction, isEventAction, isScreenViewAction } from './actions'

export const ANALYTICS_MIDDLEWARE_PRIORITY = priorities.NAVIGATION
/** For middleware that sends analytics actions out: it sees them complete. */
export const ANALYTICS_OUT_MIDDLEWARE_PRIORITY = after(priorities.NAVIGATION)

/** Where in the app something happened. */
function getApplicationData() {
  const route = getCurrentRoute()
  const { shortcut, previousRoute, analyticsPayload } = (route?.params ?? {}) as RouteParams
  const screen = route?.name ?? ''
  return {
    appId: String(getAppId()),
    extension: screen.split('.').slice(0, 2).join('.'),
    screen,
    shortcutId: shortcut?.id ?? '',
    previousRouteName: previousRoute?.name ?? '',
    ...analyticsPayload,
  }
}

const injectApplicationDataToAnalyticsAction: Middleware = () => next => action => {
  if (isAnalyticsAction(action)) Object.assign(action.payload, getApplicationData())
  return next(action)
}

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

export const middleware = [setPriority(injectApplicationDataToAnalyticsAction, ANALYTICS_MIDDLEWARE_PRIORITY)]
