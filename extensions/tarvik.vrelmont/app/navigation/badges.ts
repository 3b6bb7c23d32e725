import { hasType, kindOf, path, type State } from '@app/resources'
import { getClientId } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { isScreenViewAction } from 'brivola.analytics/app/actions'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { LOGIN, REGISTER } from 'brivola.application/app/customer/events'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { TAB_BAR } from 'brivola.application/app/names'
import { getAllShortcuts, getShortcut } from 'brivola.application/app/state/selectors'
import { getNavigationItemsConfig } from 'brivola.navigation/app/items/navigationItem'
import { getFirstShortcut, SET_NAVIGATION_INITIALIZED } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import type { Middleware } from 'redux'
import { setNavigationItemsConfig, updateNavigationItemConfig } from '../state/actions'
import { buildNavigationItems, collectResources, getScreenResources, type ResourceUpdate } from './badgeRules'

/** Returns the shortcuts in the tab bar. Shortcuts in other menus never have a badge. */
function getTabs(state: State) {
  const root = getFirstShortcut(state)
  return root?.screen === TAB_BAR ? (root.children ?? []) : []
}

export const getShortcutsResources = (): string[] => collectResources(getTabs(getStore().getState()))

export function initNavigationItemsConfiguration(updates: ResourceUpdate[] = []): void {
  const { dispatch, getState } = getStore()
  const state = getState()
  const tabs = getTabs(state)
  if (!isAuthenticated(state) || !tabs.length) return
  dispatch(setNavigationItemsConfig(buildNavigationItems(tabs, getNavigationItemsConfig(state), updates)))
}

/** Adds or removes a shortcut's badge. Removing the last badge in a folder also removes the folder's own badge. */
export function updateNotificationBadge(shortcutId = '', hasBadge = false): void {
  const { dispatch, getState } = getStore()
  const items = getNavigationItemsConfig(getState())
  const item = items[shortcutId]
  if (!item || item.hasBadge === hasBadge || item.childrens?.length) return
  dispatch(updateNavigationItemConfig(shortcutId, { hasBadge }))
  const parent = items[item.parentShortcutId ?? '']
  const siblingHasBadge = parent?.childrens?.some(id => id !== shortcutId && items[id]?.hasBadge)
  if (!hasBadge && parent?.hasBadge && !siblingHasBadge) {
    dispatch(updateNavigationItemConfig(item.parentShortcutId!, { hasBadge: false }))
  }
}

/** Stores when the customer last opened a screen whose shortcut can have a badge. */
export function updateTimestamp(shortcutId: string, time: Date | string = new Date()): void {
  const { dispatch, getState } = getStore()
  if (!getScreenResources(getShortcut(getState(), shortcutId)?.screen).length) return
  dispatch(updateNavigationItemConfig(shortcutId, { timestamp: time instanceof Date ? time.toISOString() : time }))
}

/** Removes the badges of all shortcuts for this screen. A message or link can open the screen without its shortcut. */
export function markAsVisited(screenId: string): void {
  for (const { id, screen } of getAllShortcuts(getStore().getState())) {
    if (screen !== screenId) continue
    updateNotificationBadge(id, false)
    updateTimestamp(id)
  }
}

export const updateNavigationItemTitle = (shortcutId = '', title = ''): void =>
  void getStore().dispatch(updateNavigationItemConfig(shortcutId, { title }))

/** Once per app start, asks the server what has changed since the customer's last visits. */
export async function initializeNavigationBadges(): Promise<void> {
  const state = getStore().getState()
  if (!isAuthenticated(state) || getVrelSettings(state, 'navigation')?.tab_badges_enabled !== true) return
  try {
    const query = { resources: JSON.stringify(getShortcutsResources()) }
    const { resources } = await apiRequest<{ resources?: ResourceUpdate[] }>(path`/clients/${getClientId()}/resources-updates/`, {
      query,
    })
    initNavigationItemsConfiguration(resources ?? [])
  } catch (error) {
    console.warn('Error occurred while fetching changed resources -> ', kindOf(error))
  }
}

function updateBadges(action: unknown): void {
  if (hasType(action, LOGIN, REGISTER)) initNavigationItemsConfiguration()
  if (!isScreenViewAction(action)) return
  const { shortcutId } = action.payload
  updateNotificationBadge(shortcutId, false)
  updateTimestamp(shortcutId ?? '')
}

/**
 * Removes a shortcut's badge when the customer opens its screen. The setting for badges is only read once, when the navigation is
 * ready.
 */
export const handleNavigationItemsUpdates: Middleware = ({ getState }) => {
  let isEnabled: boolean | undefined
  return next => action => {
    if (hasType(action, SET_NAVIGATION_INITIALIZED)) {
      isEnabled ??= getVrelSettings(getState(), 'navigation')?.tab_badges_enabled === true
    }
    if (isEnabled !== false) updateBadges(action)
    // Otherwise, stored badges would stay forever after the client has turned them off.
    else if (isScreenViewAction(action)) updateNotificationBadge(action.payload.shortcutId, false)
    return next(action)
  }
}
