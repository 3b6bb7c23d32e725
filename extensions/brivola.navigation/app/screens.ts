import { lazyScreen } from '@app/framework'

const layouts = () => import('./folders/layouts')

export const screens = {
  None: lazyScreen(() => import('./folders/None')),
  NoScreens: lazyScreen(async () => ({ default: (await import('./folders/EmptyScreens')).NoScreens })),
  IconGrid: lazyScreen(async () => ({ default: (await layouts()).IconGridScreen })),
  List: lazyScreen(async () => ({ default: (await layouts()).ListScreen })),
  CardList: lazyScreen(async () => ({ default: (await layouts()).CardListScreen })),
  TileGrid: lazyScreen(async () => ({ default: (await layouts()).TileGridScreen })),
  GroupedList: lazyScreen(async () => ({ default: (await layouts()).GroupedListScreen })),
}
