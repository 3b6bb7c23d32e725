import { originOf, pageAddress, webAddress } from '@app/device/links'
import type { Navigation, Rights, Source } from './dev'

/** From a page with the app's own origin one could read what the app has stored, and change what it shows. */
const mayReachApp = (uri: string) => ['', location.origin].includes(originOf(pageAddress(uri)))

/** What the frame of a page is made with. Where it could reach into the app it has no origin, as packed texts have none. */
export function frameRights(source: Source, { camera, place, storage }: Rights = {}) {
  const basic = 'allow-scripts allow-forms allow-popups allow-downloads'
  const hasOrigin = 'uri' in source && (storage || !mayReachApp(source.uri))
  return {
    // Each name alone means the first page's origin: what the customer reaches from there has no such right.
    allow: ['fullscreen', camera && 'camera', place && 'geolocation'].filter(Boolean).join('; '),
    // Browsers show no PDF file in a frame, nor in a tab with a frame's rights.
    sandbox: hasOrigin ? `${basic} allow-same-origin allow-popups-to-escape-sandbox` : basic,
  }
}

type FrameReport = { message: string } | { page: Pick<Navigation, 'url' | 'title'> }

/**
 * Reads what a page tells about itself, as the development server's pages do: a phone's web view would know it. The address is
 * loaded again by "back" and "reload", whatever the frame shows by then. So only a web address of the page's own origin counts: a
 * "javascript:" address would run with the rights of the app.
 */
export function readReport({ data, origin }: MessageEvent): FrameReport | null {
  if (typeof data?.message === 'string') return { message: data.message }
  const page = data?.page
  const url = typeof page?.url === 'string' ? webAddress(page.url) : ''
  if (!url || originOf(url) !== origin) return null
  return { page: { url, title: String(page.title ?? '') } }
}

/** Where a frame has been. The browser's own history is one for all frames: "back" in it could move another tab's page. */
interface Visits {
  urls: string[]
  at: number
}

export const noVisits: Visits = { urls: [], at: -1 }

export const withVisit = (visits: Visits, url: string): Visits =>
  visits.urls[visits.at] === url ? visits : { urls: [...visits.urls.slice(0, visits.at + 1), url], at: visits.at + 1 }

export const waysFrom = ({ urls, at }: Visits) => ({ canGoBack: at > 0, canGoForward: at < urls.length - 1 })

/** A packed text has no origin; its address on phones is this one too. */
export const senderOf = ({ origin }: MessageEvent) => (origin === 'null' ? 'about:blank' : origin)
