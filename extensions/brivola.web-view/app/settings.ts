import type { Source } from '@app/device/web-view'
import { getVrelSettings } from '@app/settings/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { type WebPage, webPage } from 'tarvik.vrelmont/app/links/webPage'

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

const settingsOf = (params: RouteParams): BrowserSettings =>
  params.shortcut ? { ...params.shortcut.settings, title: params.shortcut.title } : params

export interface PageToShow<Settings extends BrowserSettings = BrowserSettings> {
  settings: Settings
  /** What the rule for web pages says of it. */
  shown: WebPage
}

export function readPage(params: RouteParams, defaults: object = {}): PageToShow {
  const own = { ...defaults, ...settingsOf(params) }
  const url = params.url || own.url
  const shown = webPage({ ...params, ...own, url })
  return { settings: { ...own, url: typeof url === 'object' ? { ...url, uri: shown.address } : shown.address }, shown }
}

/** The page that a route opens, with `defaults` below its own settings. */
export function usePageSettings(params: RouteParams, defaults?: object): PageToShow {
  const whitelist = useSelector(state => getVrelSettings(state, 'loyalty')?.link_token_whitelist)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a whitelist that comes late may admit the page
  return useMemo(() => readPage(params, defaults), [params, defaults, whitelist])
}

/** What the page is asked for with; later headers win, so that the settings may replace the customer's token. */
export function pageSource({ url, headers }: BrowserSettings, token?: string): Source {
  const authorization = token ? { Authorization: `Bearer ${token}` } : undefined
  if (typeof url === 'object') return { ...url, headers: { ...url.headers, ...authorization, ...headers } }
  return { uri: url ?? '', headers: { ...authorization, ...headers } }
}
