import { lazyScreen } from '@app/framework'

const lists = () => import('./VideosList')

export const screens = {
  VideosList: lazyScreen(async () => ({ default: (await lists()).VideosList })),
  VideosSmallList: lazyScreen(async () => ({ default: (await lists()).SmallVideosList })),
  VideoDetails: lazyScreen(() => import('./VideoDetails')),
}
