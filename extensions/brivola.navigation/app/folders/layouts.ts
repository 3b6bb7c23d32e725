// Bundled into one chunk, because all layouts draw the same entries. Other extensions' pages use `IconGrid` and `FolderList` without their screens.
export { default as CardListScreen } from './CardList'
export { default as ListScreen, FolderList } from './FolderList'
export { default as GroupedListScreen } from './GroupedList'
export { default as IconGridScreen, IconGrid } from './IconGrid'
export { default as TileGridScreen } from './TileGrid'
