import { createExt } from '@app/framework'
import { DRAWER, TAB_BAR } from 'brivola.application/app/names'

export const ext = createExt('brivola.navigation')

// Route names of the navigation tree.
export const GRID_STACK = ext('GridStack')
export const NONE = ext('None')
export const LIST = ext('List')
export const GROUPED_LIST = ext('GroupedList')
export const CARD_LIST = ext('CardList')
export const ICON_GRID = ext('IconGrid')
export const TILE_GRID = ext('TileGrid')
export const NO_SCREENS = ext('NoScreens')
export const NO_CONTENT = ext('NoContent')
export const MODAL = ext('Modal')
/**
 * Contains everything except modal screens: the main navigation, the screens `NoScreens` and `NoContent`, and the stacks that
 * extensions open on top of them.
 */
export const ROOT_STACK = 'root_stack'

export const MAIN_NAVIGATION_SCREEN_TYPES = [TAB_BAR, DRAWER, LIST, CARD_LIST, ICON_GRID, TILE_GRID, NONE]

/** The stack that contains every screen of every extension. */
export const NAV_APP_SCREENS_STACK = 'ALL_SCREENS_STACK'
