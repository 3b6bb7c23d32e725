import { decodeHtmlEntities } from 'tarvik.vrelmont/app/texts/formats'
import type { YoutubeVideo } from './feed/state'

/** The service writes its titles for web pages: "Don&#39;t" is "Don't". */
export const titleOf = ({ snippet }: YoutubeVideo): string =>
  decodeHtmlEntities((snippet?.title ?? '').replace(/&#(\d{1,5});/g, (_, code) => String.fromCharCode(Number(code))))

export const pictureOf = ({ snippet }: YoutubeVideo) => snippet?.thumbnails?.medium?.url ?? snippet?.thumbnails?.standard?.url

/** The page where anybody can watch it: the kit's player shows its video. */
export function addressOf({ id, snippet }: YoutubeVideo): string | undefined {
  const videoId = snippet?.resourceId?.videoId ?? (typeof id === 'object' ? id?.videoId : undefined)
  return videoId && `https://youtube.com/watch?v=${encodeURIComponent(videoId)}`
}
