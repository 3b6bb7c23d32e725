import { screens as folders } from 'brivola.navigation/app/screens'

const { List, IconGrid, CardList, TileGrid, GroupedList } = folders
export const screens = { List, IconGrid, CardList, TileGrid, GroupedList }
