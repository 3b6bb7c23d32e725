import { platform } from '@app/device/platform'
import { share } from '@app/device/share'
import { WebView } from '@app/device/web-view'
import { AppContextProvider } from '@app/framework'
import { Button, bindStyle, EmptyStateView, Icon, Screen, type Style, type StyleOf } from '@app/kit'
import { getVrelSettings } from '@app/settings/selectors'
import { useCurrentLocation } from 'brivola.cms/app/currentLocation'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { useEffect, useLayoutEffect } from 'react'
import { isFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { mayGetToken } from 'tarvik.vrelmont/app/links/mayGetToken'
import { NavigationToolbar } from './NavigationToolbar'
import { ext } from './names'
import { PdfPage } from './PdfPage'
import { isAddress, isPdf, parseUrl } from './parseUrl'
import { type BrowserSettings, pageSource, settingsOf, shownPage } from './settings'
import { t } from './texts'
import { renderPageError, usePage, useTrackingPermission } from './usePage'

/** What an extension for signing in may have put into the app's context. */
interface Session {
  accessToken?: string
  user?: Record<string, unknown>
}

function Browser({ settings, session, mayKnowToken, style }: BrowserProps) {
  const hasTracking = useTrackingPermission()
  const { page, navigation, onNavigation, ...actions } = usePage({ secrets: [session.accessToken] })
  const { url, showNavigationToolbar, requireGeolocationPermission, webViewProps } = settings
  if (isPdf(url) && isPdf(parseUrl(url, session.user))) return <PdfPage url={url} style={style.pdfStyle} />

  const token = settings.forwardAuthHeader && mayKnowToken ? session.accessToken : undefined
  const options = {
    startInLoadingState: true,
    scalesPageToFit: true,
    allowsInlineMediaPlayback: true,
    showsVerticalScrollIndicator: false,
    sharedCookiesEnabled: hasTracking,
    javaScriptCanOpenWindowsAutomatically: true,
    mixedContentMode: platform.os === 'ios' ? 'never' : 'compatibility',
    renderError: renderPageError(actions.reload),
    ...webViewProps,
    ...(platform.os !== 'ios' && { geolocationEnabled: Boolean(requireGeolocationPermission) }),
  }
  const hasToolbar = showNavigationToolbar && (navigation.canGoBack || navigation.canGoForward)
  return (
    <>
      <WebView
        ref={page}
        testID="webview"
        source={pageSource(settings, token)}
        options={options}
        onNavigation={onNavigation}
        style={style.container}
      />
      {hasToolbar && <NavigationToolbar {...actions} webNavigationState={navigation} />}
    </>
  )
}

interface BrowserProps {
  settings: BrowserSettings
  session: Session
  /** Whether the page may learn who the customer is. */
  mayKnowToken: boolean
  style: StyleOf<'brivola.web-view.WebViewScreen'>
}

function useWebViewScreen(
  { navigation, ...props }: ScreenProps<BrowserSettings>,
  getNavBarProps: (settings: BrowserSettings) => object,
) {
  const params = getRouteParams(props)
  const settings = settingsOf(props.route && params)
  const { currentLocation, checkPermissionStatus } = useCurrentLocation()
  const whitelist = useSelector(state => getVrelSettings(state, 'loyalty')?.link_token_whitelist)
  const address = shownPage(settings.url)

  // biome-ignore lint/correctness/useExhaustiveDependencies: the header follows the page's address and title only
  useLayoutEffect(() => navigation.setOptions(getNavBarProps(settings)), [settings.title, address])
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once, for the screen as it was opened
  useEffect(() => {
    if (settings.requireGeolocationPermission && !currentLocation) void checkPermissionStatus()
  }, [])
  return { settings, mayKnowToken: isFromSettings(params) || mayGetToken(address, whitelist) }
}

function WebScreen({ settings, mayKnowToken, style }: Omit<BrowserProps, 'session'>) {
  if (!isAddress(shownPage(settings.url))) {
    return (
      <Screen>
        <EmptyStateView testID="webView.noUrl" icon="error" message={t('noUrlErrorMessage')} />
      </Screen>
    )
  }
  return (
    <Screen testID="webView.screen">
      <AppContextProvider>
        {context => <Browser {...{ settings, mayKnowToken, style }} session={context['brivola.auth'] ?? {}} />}
      </AppContextProvider>
    </Screen>
  )
}

/** One web page or PDF inside the app. */
export const WebViewScreen = bindStyle(ext('WebViewScreen'))<ScreenProps<BrowserSettings>>(props => (
  <WebScreen {...useWebViewScreen(props, ({ title }) => ({ title }))} style={props.style} />
))

/** The same, with a button in the header that hands the address on. */
export const WebViewWithShareScreen = bindStyle(ext('WebViewWithShareScreen'))<ScreenProps<BrowserSettings>>(props => (
  <WebScreen {...useWebViewScreen(props, shareHeader)} style={props.style} />
))

const shareHeader = ({ title = '', url }: BrowserSettings) => ({
  title,
  headerRight: ({ tintColor }: { tintColor?: Style }) => (
    <Button
      styleName="clear"
      testID="webView.share"
      accessibilityLabel={t('accessibility.share')}
      onPress={() => share({ title, url: shownPage(url) }).catch(() => undefined)}
    >
      <Icon name="share" style={tintColor} />
    </Button>
  ),
})
