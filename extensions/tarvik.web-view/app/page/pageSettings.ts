import { getVrelSettings } from '@app/settings/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { withBraces } from 'brivola.web-view/app/parseUrl'
import { type BrowserSettings, type PageToShow, usePageSettings } from 'brivola.web-view/app/settings'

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

export interface ClientPage extends PageToShow<PageSettings> {
  /** iOS: the customer is asked whether the page may recognise him, before it opens. */
  requireAttPermission: boolean
  isLazyLoading: boolean
}

/** The page that a route opens, with the client's defaults below its own settings. */
export function useClientPage(params: RouteParams): ClientPage {
  const application = useSelector(state => getVrelSettings(state, 'application'))
  const { settings, shown } = usePageSettings(params, application?.default_webview_settings?.[0]?.settings)
  const { requireAttPermission = false, isLazyLoading = false } = params.shortcut?.settings ?? {}
  return { settings: { ...settings, url: withBraces(shown.address) }, shown, requireAttPermission, isLazyLoading }
}
