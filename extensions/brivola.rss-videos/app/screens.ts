import { lazyScreen } from '@app/framework'

const lists = () => import('./FeedVideosScreen')

export const screens = {
  VideosList: lazyScreen(async () => ({ default: (await lists()).FeedVideosScreen })),
  VideosSmallList: lazyScreen(async () => ({ default: (await lists()).SmallVideosList })),
  VideoDetails: lazyScreen(() => import('./FeedVideoScreen')),
}
