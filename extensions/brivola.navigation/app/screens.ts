import { lazyScreen } from '@app/framework'

export const screens = {
  None: lazyScreen(() => import('./folders/None')),
  NoScreens: lazyScreen(async () => ({ default: (await import('./folders/EmptyScreens')).NoScreens })),
  IconGrid: lazyScreen(() => import('./folders/IconGrid')),
  List: lazyScreen(() => import('./folders/List')),
  CardList: lazyScreen(() => import('./folders/CardList')),
  TileGrid: lazyScreen(() => import('./folders/TileGrid')),
  GroupedList: lazyScreen(() => import('./folders/GroupedList')),
}
