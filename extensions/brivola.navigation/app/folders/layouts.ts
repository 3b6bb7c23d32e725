// All layouts are loaded together, because they share most of their code. Other extensions draw `IconGrid` and `FolderList` as
// parts of their own pages.
export { default as CardListScreen } from './CardList'
export { default as ListScreen, FolderList } from './FolderList'
export { default as GroupedListScreen } from './GroupedList'
export { default as IconGridScreen, IconGrid } from './IconGrid'
export { default as TileGridScreen } from './TileGrid'
