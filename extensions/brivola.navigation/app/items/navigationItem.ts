import { entry, type State } from '@app/resources'
import type { Shortcut } from 'brivola.application/app/configuration/types'

/** A shortcut's badge and title, and the values needed to update them. */
export interface NavigationItem {
  hasBadge?: boolean
  parentShortcutId?: string
  /** The ids of all shortcuts below this one. */
  childrens?: string[]
  /** The time when the customer last opened the shortcut. */
  timestamp?: string
  title?: string
  [field: string]: unknown
}

const slice = (state: State) => state['tarvik.vrelmont']

/** Returns the shortcut of the screen that was focused last. */
export const getActiveShortcut = (state: State): Partial<Shortcut> => slice(state).navigationActiveShortcut
export const getNavigationItemsConfig = (state: State): Record<string, NavigationItem> => slice(state).navigationItems
export const getNavigationItemConfig = (state: State, shortcutId?: string): NavigationItem | undefined =>
  entry(getNavigationItemsConfig(state), shortcutId)
