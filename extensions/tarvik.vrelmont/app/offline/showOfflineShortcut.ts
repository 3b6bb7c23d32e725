import { hasType, type State } from '@app/resources'
import { getOfflineModeSettings } from '@app/settings/selectors'
import { getNavInitialized, SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state'
import type { Middleware } from 'redux'
import { navigateToShortcut, openEntry } from '../links/navigateToShortcut'
import { OFFLINE_MODE } from '../state/actions'
import { getIsInternetAvailable } from '../state/selectors'

/** Opens the shortcut that the client has chosen for use without internet. */
function showOfflineShortcut(state: State) {
  const { enabled, shortcutId } = getOfflineModeSettings(state)
  if (!enabled || !shortcutId) return
  if (!navigateToShortcut({ shortcutIds: [shortcutId] })) openEntry([shortcutId])
}

export const offlineDetectionMiddleware: Middleware =
  ({ getState }) =>
  next =>
  action => {
    const isReady = hasType(action, SET_NAVIGATION_INITIALIZED)
    if (isReady && getIsInternetAvailable(getState()) !== true) showOfflineShortcut(getState())
    return next(action)
  }

export const offlineActionMiddleware: Middleware =
  ({ getState }) =>
  next =>
  action => {
    if (hasType(action, OFFLINE_MODE) && getNavInitialized(getState())) showOfflineShortcut(getState())
    return next(action)
  }
