import { originOf, pageAddress, webAddress } from '@app/device/links'
import type { Navigation, Rights, Source } from './dev'

/** True for pages on the app's own origin, which could read the app's data and change its screens. */
const mayReachApp = (uri: string) => ['', location.origin].includes(originOf(pageAddress(uri)))

/** Returns the frame's permissions. Pages that could access the app get no origin, like pages from HTML text. */
export function frameRights(source: Source, { camera, place, storage }: Rights = {}) {
  const basic = 'allow-scripts allow-forms allow-popups allow-downloads'
  const hasOrigin = 'uri' in source && (storage || !mayReachApp(source.uri))
  return {
    // A name alone stands for the origin of the first page. Pages that the customer opens from there don't get the permission.
    allow: ['fullscreen', camera && 'camera', place && 'geolocation'].filter(Boolean).join('; '),
    // Browsers don't show PDF files in a sandboxed frame, nor in a tab that inherits its sandbox.
    sandbox: hasOrigin ? `${basic} allow-same-origin allow-popups-to-escape-sandbox` : basic,
  }
}

type FrameReport = { message: string } | { page: Pick<Navigation, 'url' | 'title'> }

/**
 * Reads a page's report about its address and title, which phones know by themselves. The development server's pages send such
 * reports. "Back" and "reload" load this address again, whatever the frame shows by then. So it must be a web address of the
 * page's own origin: a "javascript:" address would run with the app's permissions.
 */
export function readReport({ data, origin }: MessageEvent): FrameReport | null {
  if (typeof data?.message === 'string') return { message: data.message }
  const page = data?.page
  const url = typeof page?.url === 'string' ? webAddress(page.url) : ''
  if (!url || originOf(url) !== origin) return null
  return { page: { url, title: String(page.title ?? '') } }
}

/**
 * The addresses that a frame has shown. The browser's own history is shared by all frames, so going back there could change
 * another tab's page.
 */
interface Visits {
  urls: string[]
  at: number
}

export const noVisits: Visits = { urls: [], at: -1 }

export const withVisit = (visits: Visits, url: string): Visits =>
  visits.urls[visits.at] === url ? visits : { urls: [...visits.urls.slice(0, visits.at + 1), url], at: visits.at + 1 }

export const waysFrom = ({ urls, at }: Visits) => ({ canGoBack: at > 0, canGoForward: at < urls.length - 1 })

/** Pages from HTML text have no origin. Phones report this address for them. */
export const senderOf = ({ origin }: MessageEvent) => (origin === 'null' ? 'about:blank' : origin)
