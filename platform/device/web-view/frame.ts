import { originOf, pageAddress, webAddress } from '@app/device/links'
import type { Navigation, Rights, Source } from './dev'

/** Returns whether a page has the app's own origin. Such a page could read the app's data and change its screens. */
const hasAppOrigin = (uri: string) => ['', location.origin].includes(originOf(pageAddress(uri)))

/** Returns an iframe's permissions. Without "allow-same-origin", a page on the app's own origin can't read the app's data. */
export function frameRights(source: Source, { camera, place, storage, pdf }: Rights = {}) {
  const basic = 'allow-scripts allow-forms allow-popups allow-downloads'
  const hasOrigin = 'uri' in source && (storage || !hasAppOrigin(source.uri))
  // New tabs aren't sandboxed. Otherwise, they couldn't show PDF files. But for pages from links, they stay sandboxed: in Firefox
  // for Android, a new tab could replace the app with another page.
  const tabs = pdf === false ? '' : ' allow-popups-to-escape-sandbox'
  return {
    // The website in `source` gets these permissions, but not the websites that it links to.
    allow: ['fullscreen', camera && 'camera', place && 'geolocation'].filter(Boolean).join('; '),
    sandbox: hasOrigin ? `${basic} allow-same-origin${tabs}` : basic,
  }
}

type FrameReport = { message: string } | { page: Pick<Navigation, 'url' | 'title'> }

/**
 * Reads a message from a page, or the address and title that it reports. Only accepts web addresses: a "javascript:" address
 * could read the app's data.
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
