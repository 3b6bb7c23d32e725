import { getClientId } from '@app/client'
import { kindOf, path } from '@app/resources'
import { getShortcut } from 'brivola.application/app/state/selectors'
import { TAB_BAR } from 'brivola.navigation/app/names'
import { getFirstShortcut } from 'brivola.navigation/app/state/firstShortcut'
import { getStore } from 'brivola.redux/app/store'
import { apiRequest } from 'tarvik.auth/app/session/apiRequest'
import { getVrelSettings, isAuthenticated } from 'tarvik.auth/app/state/selectors'
import { setNavigationItemsConfig, updateNavigationItemConfig } from '../state/actions'
import { getNavigationItemsConfig } from '../state/selectors'
import { buildNavigationItems, type ResourceUpdate } from './buildNavigationItems'
import { collectResources, getScreenResources } from './screenResources'

/** Only the items of a tab bar have dots. */
function getTabs(state: any) {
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

/** Changes the dot of a shortcut without children; the last dot of a folder takes the folder's own along. */
export function updateNotificationBadge(shortcutId = '', hasBadge = false): void {
  const { dispatch, getState } = getStore()
  const items = getNavigationItemsConfig(getState())
  const item = items[shortcutId]
  if (!item || item.hasBadge === hasBadge || item.childrens?.length) return
  dispatch(updateNavigationItemConfig(shortcutId, { hasBadge }))
  const parent = items[item.parentShortcutId ?? '']
  const othersHaveBadge = parent?.childrens?.some(id => id !== shortcutId && items[id]?.hasBadge)
  if (!hasBadge && parent?.hasBadge && !othersHaveBadge) {
    dispatch(updateNavigationItemConfig(item.parentShortcutId!, { hasBadge: false }))
  }
}

/** Remembers a visit to a screen that can have news. */
export function updateTimestamp(shortcutId: string, time: Date | string = new Date()): void {
  const { dispatch, getState } = getStore()
  if (!getScreenResources(getShortcut(getState(), shortcutId)?.screen).length) return
  dispatch(updateNavigationItemConfig(shortcutId, { timestamp: time instanceof Date ? time.toISOString() : time }))
}

export const updateNavigationItemTitle = (shortcutId = '', title = ''): void =>
  void getStore().dispatch(updateNavigationItemConfig(shortcutId, { title }))

/** Asks the server once for each start what has changed since the customer last looked. */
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
