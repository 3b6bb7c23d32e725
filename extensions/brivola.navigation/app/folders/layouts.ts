// One file for all: they draw the same entries. Pages of other extensions hold the grid and the list without their screens.
export { default as CardListScreen } from './CardList'
export { default as ListScreen, FolderList } from './FolderList'
export { default as GroupedListScreen } from './GroupedList'
export { default as IconGridScreen, IconGrid } from './IconGrid'
export { default as TileGridScreen } from './TileGrid'
