import { lazyScreen } from '@app/framework'

const lists = () => import('./VideosList')
const VideoDetails = lazyScreen(() => import('./VideoDetails'))

export const screens = {
  VideosList: lazyScreen(async () => ({ default: (await lists()).VideosList })),
  VideosCompactList: lazyScreen(async () => ({ default: (await lists()).VideosCompactList })),
  MyVideosList: lazyScreen(async () => ({ default: (await lists()).MyVideosList })),
  MyVideosCompactList: lazyScreen(async () => ({ default: (await lists()).MyVideosCompactList })),
  VideoDetails,
  /** Another name for `VideoDetails`, which some clients' settings use. */
  VideoDetailsWithoutShare: VideoDetails,
}
