import { originOf, pageAddress, webAddress } from '@app/device/links'
import type { Navigation, Rights, Source } from './dev'

/** Returns whether a page has the app's own origin. Such a page could read the app's data and change its screens. */
const hasAppOrigin = (uri: string) => ['', location.origin].includes(originOf(pageAddress(uri)))

/**
 * Returns the permissions of an iframe. Web pages usually get "allow-same-origin", so that they can use their storage. Pages on
 * the app's own origin don't, because they could then read the app's data.
 */
export function frameRights(source: Source, { camera, place, storage }: Rights = {}) {
  const basic = 'allow-scripts allow-forms allow-popups allow-downloads'
  const hasOrigin = 'uri' in source && (storage || !hasAppOrigin(source.uri))
  return {
    // These permissions only apply to the first page's origin, not to other websites that the customer opens later.
    allow: ['fullscreen', camera && 'camera', place && 'geolocation'].filter(Boolean).join('; '),
    // Browsers don't show PDF files in a sandbox. So browser tabs that the page opens leave the sandbox.
    sandbox: hasOrigin ? `${basic} allow-same-origin allow-popups-to-escape-sandbox` : basic,
  }
}

type FrameReport = { message: string } | { page: Pick<Navigation, 'url' | 'title'> }

/**
 * Reads a message in which a page reports its address and title. Only the development server's pages send it. "Back" and "reload"
 * load this address later, so only web addresses of the page's own origin are accepted: a "javascript:" address could read the
 * app's data.
 */
export function readReport({ data, origin }: MessageEvent): FrameReport | null {
  if (typeof data?.message === 'string') return { message: data.message }
  const page = data?.page
  const url = typeof page?.url === 'string' ? webAddress(page.url) : ''
  if (!url || originOf(url) !== origin) return null
  return { page: { url, title: String(page.title ?? '') } }
}

/**
 * The addresses that a frame has shown, for its "back" and "forward" buttons. The browser's own history can't be used, because
 * all frames share it: going back could change a page in another part of the app.
 */
interface Visits {
  urls: string[]
  at: number
}

export const noVisits: Visits = { urls: [], at: -1 }

export const withVisit = (visits: Visits, url: string): Visits =>
  visits.urls[visits.at] === url ? visits : { urls: [...visits.urls.slice(0, visits.at + 1), url], at: visits.at + 1 }

export const possibleMoves = ({ urls, at }: Visits) => ({ canGoBack: at > 0, canGoForward: at < urls.length - 1 })

/** Returns the origin of a message's sender. For pages created from HTML text, this is "about:blank", as on phones. */
export const senderOf = ({ origin }: MessageEvent) => (origin === 'null' ? 'about:blank' : origin)
