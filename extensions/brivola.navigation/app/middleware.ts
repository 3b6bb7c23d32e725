import { splash } from '@app/device/splash'
import { priorities, setPriority } from '@app/framework'
import { hasType } from '@app/resources'
import { isAnalyticsAction } from 'brivola.analytics/app/actions'
import { ANALYTICS_MIDDLEWARE_PRIORITY } from 'brivola.analytics/app/middleware'
import { getAppId } from 'brivola.application/app/start/appInfo'
import type { Middleware } from 'redux'
import { getCurrentRoute } from './routing/container'
import type { RouteParams } from './routing/routeParams'
import { SET_NAVIGATION_INITIALIZED } from './state'

/** Hides the splash screen once the first screen is visible. */
const hideSplash: Middleware = () => next => action => {
  if (hasType(action, SET_NAVIGATION_INITIALIZED)) splash.hide()
  return next(action)
}

/** Returns the app, screen and shortcut in which an analytics event happened. */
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

export const middleware = [
  setPriority(hideSplash, priorities.INIT),
  setPriority(injectApplicationDataToAnalyticsAction, ANALYTICS_MIDDLEWARE_PRIORITY),
]
