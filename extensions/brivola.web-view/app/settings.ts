import type { Source } from '@app/device/web-view'
import { getVrelSettings } from '@app/settings/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { type WebPage, webPage } from 'tarvik.vrelmont/app/links/webPage'

/** A page's settings. They come from the shortcut that has opened the page, or else from the route's parameters. */
export interface BrowserSettings {
  url?: string | { uri: string; headers?: Record<string, string>; method?: string; body?: string }
  title?: string
  /** Shows buttons for back, forward and reload once the customer has followed a link in the page. */
  showNavigationToolbar?: boolean
  headers?: Record<string, string>
  forwardAuthHeader?: boolean
  requireGeolocationPermission?: boolean
  /** Further props for the web view, which only phones use. */
  webViewProps?: Record<string, unknown>
}

const settingsOf = (params: RouteParams): BrowserSettings =>
  params.shortcut ? { ...params.shortcut.settings, title: params.shortcut.title } : params

export interface PageToShow<Settings extends BrowserSettings = BrowserSettings> {
  settings: Settings
  /** The result of `webPage`. It says what the page may do and how it is shown. */
  shown: WebPage
}

export function readPage(params: RouteParams, defaults: object = {}): PageToShow {
  const settings = settingsOf(params)
  const own = { ...defaults, ...settings }
  const url = params.url || settings.url
  const shown = webPage({ ...params, ...own, url })
  return { settings: { ...own, url: typeof url === 'object' ? { ...url, uri: shown.address } : shown.address }, shown }
}

/** Returns the page that a route opens. `defaults` are used for settings that neither the route nor the shortcut has. */
export function usePageSettings(params: RouteParams, defaults?: object): PageToShow {
  const whitelist = useSelector(state => getVrelSettings(state, 'loyalty')?.link_token_whitelist)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page may get more rights when the whitelist has loaded
  return useMemo(() => readPage(params, defaults), [params, defaults, whitelist])
}

/** Returns the page's address and request headers. An `Authorization` header in the settings overrides the customer's token. */
export function pageSource({ url, headers }: BrowserSettings, token?: string): Source {
  const authorization = token ? { Authorization: `Bearer ${token}` } : undefined
  if (typeof url === 'object') return { ...url, headers: { ...url.headers, ...authorization, ...headers } }
  return { uri: url ?? '', headers: { ...authorization, ...headers } }
}
