/** This address of YouTube's player sets no cookies until the customer starts the video. */
const youTubePlayer = 'https://www.youtube-nocookie.com/embed/'

/** Returns the address of the embedded player for a video on YouTube or Vimeo, or undefined for any other address. */
export function embeddedPlayer(uri: string): string | undefined {
  const url = parse(uri)
  if (!url || !/^https?:$/.test(url.protocol)) return undefined
  const youTubeId = idOnYouTube(url)
  if (youTubeId) return `${youTubePlayer}${youTubeId}?playsinline=1`
  if (!isHost(url, 'vimeo.com')) return undefined
  // Unlisted videos have a key after their id. Addresses of Vimeo's video files look different, and don't match.
  const [, id, secret] = url.pathname.match(/^\/(?:video\/)?(\d+)(?:\/(\w+))?\/?$/) ?? []
  const key = secret ?? url.searchParams.get('h')
  return id && `https://player.vimeo.com/video/${id}${key ? `?h=${encodeURIComponent(key)}` : ''}`
}

export const isYouTubePlayer = (player: string) => player.startsWith(youTubePlayer)

/**
 * Returns the page that opens when a video's link is pressed. For YouTube, that's the watch page, because the embedded player
 * only runs inside other pages.
 */
export function pageOfVideo(uri: string): string {
  const url = parse(uri)
  const youTubeId = url && idOnYouTube(url)
  return youTubeId ? `https://www.youtube.com/watch?v=${youTubeId}` : uri
}

function idOnYouTube(url: URL): string | undefined {
  const id = isHost(url, 'youtu.be')
    ? url.pathname.slice(1)
    : isHost(url, 'youtube.com') || isHost(url, 'youtube-nocookie.com')
      ? (url.searchParams.get('v') ?? url.pathname.match(/^\/(?:embed|shorts|live|v)\/([^/]+)/)?.[1])
      : undefined
  return id && /^[\w-]+$/.test(id) ? id : undefined
}

const isHost = ({ hostname }: URL, host: string) => hostname === host || hostname.endsWith(`.${host}`)

function parse(uri: string): URL | undefined {
  try {
    return new URL(uri)
  } catch {
    return undefined
  }
}
