import { hasType } from '@app/resources'
import { USER_INITIALIZED } from 'brivola.application/app/customer/events'
import { SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state'
import type { Middleware } from 'redux'
import { enableDataCollection } from './analytics/monitoring'
import { runPendingAction } from './links/runDeepLinkAction'
import { handleNavigationItemsUpdates } from './navigation/badges'
import { offlineActionMiddleware, offlineDetectionMiddleware } from './offline/showOfflineShortcut'

const updateDataCollectionPermissions: Middleware = () => next => action => {
  if (hasType(action, USER_INITIALIZED)) enableDataCollection()
  return next(action)
}

/** Opens a pending link as soon as the navigation is ready. */
const runPendingActionWhenReady: Middleware = () => next => action => {
  const result = next(action)
  if (hasType(action, SET_NAVIGATION_INITIALIZED)) runPendingAction()
  return result
}

export const middleware = [
  updateDataCollectionPermissions,
  handleNavigationItemsUpdates,
  offlineDetectionMiddleware,
  offlineActionMiddleware,
  runPendingActionWhenReady,
]
