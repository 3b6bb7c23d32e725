import { lazyScreen } from '@app/framework'

const lists = () => import('./YoutubeVideosScreen')

export const screens = {
  YoutubeVideosScreen: lazyScreen(async () => ({ default: (await lists()).YoutubeVideosScreen })),
  YoutubeSmallListScreen: lazyScreen(async () => ({ default: (await lists()).YoutubeSmallListScreen })),
  YoutubeVideoDetailsScreen: lazyScreen(() => import('./YoutubeVideoDetailsScreen')),
}
