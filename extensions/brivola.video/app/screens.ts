import { lazyScreen } from '@app/framework'

const favourites = () => import('./MyVideosList')
const VideoDetails = lazyScreen(() => import('./VideoDetails'))

export const screens = {
  MyVideosList: lazyScreen(async () => ({ default: (await favourites()).MyVideosList })),
  MyVideosCompactList: lazyScreen(async () => ({ default: (await favourites()).MyVideosCompactList })),
  VideoDetails,
  /** Shortcuts name it to hide the share button by its settings. */
  VideoDetailsWithoutShare: VideoDetails,
}
