import { lazyPart } from '@app/framework/screens/lazyScreen'
import type { VideoProps } from './components/Video'

/** Loads the video player when the first video is rendered. */
export const Video = lazyPart<VideoProps>(async () => (await import('./components/Video')).Video)
