import { find, loaded, readFailure, type Thunk } from '@app/resources'
import type { NavigationItem } from 'brivola.navigation/app/items/navigationItem'
import { BANNER_SCHEMA, ext } from '../names'

export const INVALIDATE_CONGRATS_MODAL = ext('INVALIDATE_CONGRATS_MODAL')
export const OPEN_CONGRATS_MODAL = ext('OPEN_CONGRATS_MODAL')
export const SET_NET_INFO_STATUS = ext('SET_NET_INFO_STATUS')
export const NAVIGATION_ACTIVE_SHORTCUT = ext('NAVIGATION_ACTIVE_SHORTCUT')
export const OFFLINE_MODE = ext('OFFLINE_MODE')
export const SET_NAVIGATION_ITEMS_CONFIG = ext('SET_NAVIGATION_ITEMS_CONFIG')
export const UPDATE_NAVIGATION_ITEM_CONFIG = ext('UPDATE_NAVIGATION_ITEM_CONFIG')

/** The state of the connection. It decides whether the app runs offline. */
export interface NetInfoStatus {
  isConnected: boolean | null
  isInternetReachable: boolean | null
  isInternetAvailable: boolean | null
  appStartTimedOut: boolean | null
}

/** Only shown by the extension `tarvik.vostrel`. Everywhere else, use `showCongratsModal` of `tarvik.loyalty`. */
export const openCongratsModal = (payload?: object) => ({ type: OPEN_CONGRATS_MODAL, payload })
export const invalidateCongratsModal = () => ({ type: INVALIDATE_CONGRATS_MODAL, payload: {} })
export const setNetInfoStatus = (payload: NetInfoStatus) => ({ type: SET_NET_INFO_STATUS, payload })
export const offlineModeAlert = () => ({ type: OFFLINE_MODE, payload: { offlineMode: true } })
export const setNavigationActiveShortcut = (payload?: object) => ({ type: NAVIGATION_ACTIVE_SHORTCUT, payload })
export const setNavigationItemsConfig = (configuration: Record<string, NavigationItem> | null = {}) => ({
  type: SET_NAVIGATION_ITEMS_CONFIG,
  payload: { configuration },
})
export const updateNavigationItemConfig = (shortcutId: string, configuration: NavigationItem) => ({
  type: UPDATE_NAVIGATION_ITEM_CONFIG,
  payload: { shortcutId, configuration },
})

/** Loads a banner. If the client has deleted it, stores an empty one, so that customers see no error message in its place. */
export const fetchBannerData =
  (key: string): Thunk<Promise<unknown>> =>
  dispatch =>
    dispatch(find(BANNER_SCHEMA, '', { key, query: { type: BANNER_SCHEMA } })).catch(error => {
      if (readFailure(error).status !== 404) throw error
      return dispatch(loaded(BANNER_SCHEMA, { data: null }, '', { key }))
    })
