import type { Navigation, Source } from './dev'

const rights = 'allow-scripts allow-forms allow-popups allow-downloads'

/** A page with the app's own origin could reach into the app: it runs without one, as packed texts do. */
export function sandboxOf(source: Source): string {
  const isForeign = 'uri' in source && URL.canParse(source.uri) && new URL(source.uri).origin !== location.origin
  // Browsers show no PDF file in a frame, nor in a tab with a frame's rights.
  return isForeign ? `${rights} allow-same-origin allow-popups-to-escape-sandbox` : rights
}

type FrameReport = { message: string } | { page: Pick<Navigation, 'url' | 'title'> }

/** The development server's pages tell what a phone's web view would know; what other pages send is no report. */
export function readReport({ data, origin }: MessageEvent): FrameReport | null {
  if (typeof data?.message === 'string') return { message: data.message }
  const page = data?.page
  if (typeof page?.url !== 'string' || !URL.canParse(page.url) || new URL(page.url).origin !== origin) return null
  return { page: { url: page.url, title: String(page.title ?? '') } }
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
