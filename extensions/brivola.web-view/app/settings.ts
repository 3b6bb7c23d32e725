import type { Source } from '@app/device/web-view'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'

/** How a page is shown: from the shortcut that opened it, else from the route. */
export interface BrowserSettings {
  url?: string | { uri: string; headers?: Record<string, string>; method?: string; body?: string }
  title?: string
  /** Back, forward and reload, once the page has a history. */
  showNavigationToolbar?: boolean
  headers?: Record<string, string>
  forwardAuthHeader?: boolean
  requireGeolocationPermission?: boolean
  /** Further properties of the phones' web view. */
  webViewProps?: Record<string, unknown>
}

export const settingsOf = (params?: RouteParams): BrowserSettings =>
  params?.shortcut ? { ...params.shortcut.settings, title: params.shortcut.title } : { ...params }

export const shownPage = (url: BrowserSettings['url']): string => (typeof url === 'object' ? url?.uri : url) ?? ''

/** What the page is asked for with; later headers win, so that the settings may replace the customer's token. */
export function pageSource({ url, headers }: BrowserSettings, token?: string): Source {
  const authorization = token ? { Authorization: `Bearer ${token}` } : undefined
  if (typeof url === 'object') return { ...url, headers: { ...url.headers, ...authorization, ...headers } }
  return { uri: url ?? '', headers: { ...authorization, ...headers } }
}
