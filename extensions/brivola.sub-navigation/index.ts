import { screens as folders } from 'brivola.navigation/app/screens'

// For the framework
export const actions = {}
const { List, IconGrid, CardList, TileGrid, GroupedList } = folders
export const screens = { List, IconGrid, CardList, TileGrid, GroupedList }
