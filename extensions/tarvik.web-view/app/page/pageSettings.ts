import { getVrelSettings } from '@app/settings/selectors'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { withBraces } from 'brivola.web-view/app/parseUrl'
import { type BrowserSettings, type PageToShow, usePageSettings } from 'brivola.web-view/app/settings'

/** Settings of a shortcut, or the client's defaults for all pages. */
export interface PageSettings extends Omit<BrowserSettings, 'url'> {
  url: string
  /** Whether the page may request the access token and the customer's data. */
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
  /** Whether the header's back button goes back in the page's own history, until the page at `mainWebsiteUrl` is reached. */
  enableBackButtonNavigation?: boolean
  mainWebsiteUrl?: string
}

export interface ClientPage extends PageToShow<PageSettings> {
  /** On iOS, asks the customer whether the page may track them. The page opens only after the answer. */
  requireAttPermission: boolean
  isLazyLoading: boolean
}

/** Returns the web page that a screen's parameters describe. The shortcut's settings override the client's defaults. */
export function useClientPage(params: RouteParams): ClientPage {
  const application = useSelector(state => getVrelSettings(state, 'application'))
  const { settings, shown } = usePageSettings(params, application?.default_webview_settings?.[0]?.settings)
  const { requireAttPermission = false, isLazyLoading = false } = params.shortcut?.settings ?? {}
  // Above other people's pages, the header always shows their host.
  const withHeader = !shown.mayKnowCustomer && { hideAppNavbar: false }
  const url = withBraces(shown.address)
  return { settings: { ...settings, ...withHeader, url }, shown, requireAttPermission, isLazyLoading }
}
