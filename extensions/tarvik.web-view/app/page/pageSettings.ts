import { getVrelSettings } from '@app/settings/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { withBraces } from 'brivola.web-view/app/parseUrl'
import { type BrowserSettings, settingsOf, shownPage } from 'brivola.web-view/app/settings'
import { useMemo } from 'react'
import { isFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { mayGetToken, type Whitelist } from 'tarvik.vrelmont/app/links/mayGetToken'

/** What a shortcut, or the client's default for all pages, may say beside the platform's own settings. */
export interface PageSettings extends Omit<BrowserSettings, 'url'> {
  url: string
  /** The page may ask the app for the access token and the customer's data. */
  injectUserAccessToken?: boolean
  requireCameraPermission?: boolean
  hideAppNavbar?: boolean
  enableDownload?: boolean
  enableApplePay?: boolean
  disableCache?: boolean
  customUserAgent?: string
  domBlocklist?: string
  injectedJSBeforeContent?: string
  commonWebViewProps?: Record<string, unknown>
  /** Back leads through the page's own history, until `mainWebsiteUrl` shows. */
  enableBackButtonNavigation?: boolean
  mainWebsiteUrl?: string
}

export interface ShownPage {
  settings: PageSettings
  /** iOS: the customer is asked whether the page may recognise him, before it opens. */
  requireAttPermission: boolean
  isLazyLoading: boolean
  /** The client's own settings name this very address, or admit it: only then the page may learn who the customer is. */
  mayKnowCustomer: boolean
  whitelist: Whitelist
}

export function readPage(params: RouteParams, defaults: object = {}, whitelist?: Whitelist): ShownPage {
  const own = settingsOf(params)
  const address = shownPage(params.url || own.url)
  const isShortcutsOwn = address !== '' && address === shownPage(params.shortcut?.settings?.url)
  const { requireAttPermission = false, isLazyLoading = false } = params.shortcut?.settings ?? {}
  return {
    settings: { ...defaults, ...own, url: withBraces(address) },
    requireAttPermission,
    isLazyLoading,
    mayKnowCustomer: isShortcutsOwn || isFromSettings(params) || mayGetToken(address, whitelist),
    whitelist,
  }
}

/** The page that a route opens, with the client's defaults below its own settings. */
export function usePageSettings(params: RouteParams): ShownPage {
  const application = useSelector(state => getVrelSettings(state, 'application'))
  const whitelist = useSelector(state => getVrelSettings(state, 'loyalty')?.link_token_whitelist)
  const defaults = application?.default_webview_settings?.[0]?.settings
  return useMemo(() => readPage(params, defaults, whitelist), [params, defaults, whitelist])
}
