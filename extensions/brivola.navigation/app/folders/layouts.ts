// All layouts are loaded together, because they share most of their code.
export { default as CardListScreen } from './CardList'
export { default as ListScreen, FolderList } from './FolderList'
export { default as GroupedListScreen } from './GroupedList'
export { default as IconGridScreen, IconGrid } from './IconGrid'
export { default as TileGridScreen } from './TileGrid'
