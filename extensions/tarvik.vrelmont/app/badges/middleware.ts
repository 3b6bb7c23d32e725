import { SCREEN_VIEW } from 'brivola.analytics/app/actions'
import { SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state/state'
import type { Middleware } from 'redux'
import { LOGIN, REGISTER } from 'tarvik.auth/app/state/actions'
import { getVrelSettings } from 'tarvik.auth/app/state/selectors'
import { initNavigationItemsConfiguration, updateNotificationBadge, updateTimestamp } from './badges'

const reactions: Record<string, (action: any) => void> = {
  [LOGIN]: () => initNavigationItemsConfiguration(),
  [REGISTER]: () => initNavigationItemsConfiguration(),
  [SCREEN_VIEW]({ payload }) {
    updateNotificationBadge(payload?.shortcutId, false)
    updateTimestamp(payload?.shortcutId ?? '')
  },
}

/** Takes the dot away once the customer has seen the news. Whether there are dots is settled when the navigation comes up. */
export const handleNavigationItemsUpdates: Middleware = ({ getState }) => {
  let isEnabled: boolean | undefined
  return next => (action: any) => {
    if (action?.type === SET_NAVIGATION_INITIALIZED) {
      isEnabled ??= getVrelSettings(getState(), 'navigation')?.tab_badges_enabled === true
    }
    if (isEnabled !== false && typeof action?.type === 'string' && Object.hasOwn(reactions, action.type)) {
      reactions[action.type]?.(action)
    }
    return next(action)
  }
}
