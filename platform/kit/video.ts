import { lazyPart } from '@app/framework/screens/lazyScreen'
import type { VideoProps } from './components/Video'

/** The player is heavy: it is loaded with the first film. */
export const Video = lazyPart<VideoProps>(async () => (await import('./components/Video')).Video)
