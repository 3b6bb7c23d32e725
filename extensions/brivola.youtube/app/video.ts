import { decodeHtmlEntities } from 'tarvik.vrelmont/app/texts/formats'
import type { YoutubeVideo } from './feed/state'

/** Decodes HTML entities, because the video service sends plain texts with them: "Don&#39;t" instead of "Don't". */
const plain = (text?: string | null): string =>
  decodeHtmlEntities((text ?? '').replace(/&#(\d{1,5});/g, (_, code) => String.fromCharCode(Number(code))))

export const titleOf = ({ snippet }: YoutubeVideo): string => plain(snippet?.title)
export const descriptionOf = ({ snippet }: YoutubeVideo): string => plain(snippet?.description)

export const pictureOf = ({ snippet }: YoutubeVideo) => snippet?.thumbnails?.medium?.url ?? snippet?.thumbnails?.standard?.url

/** Returns the address of the video's public page. The `Video` component can play it. */
export function addressOf({ id, snippet }: YoutubeVideo): string | undefined {
  const videoId = snippet?.resourceId?.videoId ?? (typeof id === 'object' ? id?.videoId : undefined)
  return videoId && `https://youtube.com/watch?v=${encodeURIComponent(videoId)}`
}
