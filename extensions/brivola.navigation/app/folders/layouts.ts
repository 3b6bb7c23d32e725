// All layouts are in one chunk, because they share most of their code. `IconGrid` and `FolderList` are also exported without a
// screen, for other extensions' pages.
export { default as CardListScreen } from './CardList'
export { default as ListScreen, FolderList } from './FolderList'
export { default as GroupedListScreen } from './GroupedList'
export { default as IconGridScreen, IconGrid } from './IconGrid'
export { default as TileGridScreen } from './TileGrid'
