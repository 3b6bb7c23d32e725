import { entry, readOne, type State } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import type { Banner } from '../slides/bannerSize'
import type { NavigationItem, NetInfoStatus } from './actions'

const slice = (state: State) => state['tarvik.vrelmont']

export const getNetInfoStatus = (state: State): NetInfoStatus | null => slice(state).netInfoStatus
/** Only exactly true counts as online. */
export const getIsInternetAvailable = (state: State): boolean | null | undefined => getNetInfoStatus(state)?.isInternetAvailable
export const getCongratsModalData = (state: State): object | null => slice(state).congratsModal
/** The shortcut of the screen that was in front last. */
export const getActiveShortcut = (state: State): Partial<Shortcut> => slice(state).navigationActiveShortcut
export const getNavigationItemsConfig = (state: State): Record<string, NavigationItem> => slice(state).navigationItems
export const getNavigationItemConfig = (state: State, shortcutId?: string): NavigationItem | undefined =>
  entry(getNavigationItemsConfig(state), shortcutId)
export const getBannerByKey = (state: State, key: string): Banner => readOne(entry(slice(state).bannerCollection, key), state)
