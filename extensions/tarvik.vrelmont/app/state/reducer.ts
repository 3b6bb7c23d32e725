import { keyed, one, storage } from '@app/resources'
import type { NavigationItem } from 'brivola.navigation/app/items/navigationItem'
import { combineReducers } from 'redux'
import { modalQueue } from '../dialogs/globalModals'
import { BANNER_SCHEMA, ext } from '../names'
import {
  INVALIDATE_CONGRATS_MODAL,
  type invalidateCongratsModal,
  NAVIGATION_ACTIVE_SHORTCUT,
  type NetInfoStatus,
  OPEN_CONGRATS_MODAL,
  type openCongratsModal,
  SET_NAVIGATION_ITEMS_CONFIG,
  SET_NET_INFO_STATUS,
  type setNavigationItemsConfig,
  UPDATE_NAVIGATION_ITEM_CONFIG,
  type updateNavigationItemConfig,
} from './actions'
import { forceStateRehydration } from './reducerParts'

function congratsModal(
  state: object | null = null,
  action: ReturnType<typeof invalidateCongratsModal | typeof openCongratsModal>,
): object | null {
  if (action.type === INVALIDATE_CONGRATS_MODAL) return null
  return action.type === OPEN_CONGRATS_MODAL ? (action.payload ?? {}) : state
}

const holds =
  <Value>(type: string, initial: Value) =>
  (state: Value = initial, action: { type: string; payload?: Value }): Value =>
    action.type === type ? (action.payload ?? initial) : state

function navigationItems(
  state: Record<string, NavigationItem> = {},
  action: ReturnType<typeof setNavigationItemsConfig | typeof updateNavigationItemConfig>,
) {
  if (action.type === SET_NAVIGATION_ITEMS_CONFIG) return action.payload.configuration ?? state
  if (action.type !== UPDATE_NAVIGATION_ITEM_CONFIG) return state
  const { shortcutId, configuration } = action.payload
  if (!shortcutId || !Object.keys(configuration ?? {}).length) return state
  return { ...state, [shortcutId]: { ...state[shortcutId], ...configuration } }
}

export const reducer = combineReducers({
  congratsModal,
  netInfoStatus: holds<NetInfoStatus | null>(SET_NET_INFO_STATUS, null),
  bannerStorage: storage(BANNER_SCHEMA),
  bannerCollection: keyed(
    ({ meta }) => (meta.schema === BANNER_SCHEMA ? String(meta.params?.key ?? '') : ''),
    () => one(BANNER_SCHEMA, '', { expirationTime: 900 }),
  ),
  navigationActiveShortcut: holds(NAVIGATION_ACTIVE_SHORTCUT, {}),
  modalQueue,
  navigationItems: forceStateRehydration([ext(), 'navigationItems'], navigationItems),
})
