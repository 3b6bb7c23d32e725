import { entry, type State } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'

/** A shortcut's badge and title, and what is needed to keep them. */
export interface NavigationItem {
  hasBadge?: boolean
  parentShortcutId?: string
  /** Every shortcut below this one. */
  childrens?: string[]
  /** The last visit. */
  timestamp?: string
  title?: string
  [field: string]: unknown
}

const slice = (state: State) => state['tarvik.vrelmont']

/** The shortcut of the screen that was in front last. */
export const getActiveShortcut = (state: State): Partial<Shortcut> => slice(state).navigationActiveShortcut
export const getNavigationItemsConfig = (state: State): Record<string, NavigationItem> => slice(state).navigationItems
export const getNavigationItemConfig = (state: State, shortcutId?: string): NavigationItem | undefined =>
  entry(getNavigationItemsConfig(state), shortcutId)
