import { entry, readOne } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { ext } from '../names'
import type { NavigationItem, NetInfoStatus } from './actions'

const slice = (state: any) => state[ext()]

export const getNetInfoStatus = (state: any): NetInfoStatus | null => slice(state).netInfoStatus
/** Only exactly true counts as online. */
export const getIsInternetAvailable = (state: any): boolean | null | undefined => getNetInfoStatus(state)?.isInternetAvailable
export const getCongratsModalData = (state: any): object | null => slice(state).congratsModal
/** The shortcut of the screen that was in front last. */
export const getActiveShortcut = (state: any): Partial<Shortcut> => slice(state).navigationActiveShortcut
export const getNavigationItemsConfig = (state: any): Record<string, NavigationItem> => slice(state).navigationItems
export const getNavigationItemConfig = (state: any, shortcutId?: string): NavigationItem | undefined =>
  entry(getNavigationItemsConfig(state), shortcutId)
export const getBannerByKey = (state: any, key: string): any => readOne(entry(slice(state).bannerCollection, key) as any, state)
