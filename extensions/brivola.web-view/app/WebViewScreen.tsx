import { backButton } from '@app/device/back-button'
import { platform } from '@app/device/platform'
import { share } from '@app/device/share'
import { WebView } from '@app/device/web-view'
import { AppContextProvider, useOnce } from '@app/framework'
import { Button, bindStyle, EmptyStateView, Icon, Screen, type Style, type StyleOf } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { useCurrentLocation } from 'brivola.cms/app/currentLocation'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { allowSwipeBack } from 'brivola.navigation/app/routing/swipeBack'
import { useLayoutEffect } from 'react'
import type { WebPage } from 'tarvik.vrelmont/app/links/webPage'
import { NavigationToolbar } from './NavigationToolbar'
import { ext } from './names'
import { PdfPage } from './PdfPage'
import { isAddress, isPdf, parseUrl } from './parseUrl'
import { type BrowserSettings, type PageToShow, pageSource, usePageSettings } from './settings'
import { t } from './texts'
import { renderPageError, usePage, useTrackingPermission } from './usePage'

/** The customer's session, if an extension has added it to the app context. */
interface Session {
  accessToken?: string
  user?: Record<string, unknown>
}

function Browser({ settings, session, shown, page, style }: BrowserProps) {
  const hasTracking = useTrackingPermission()
  const { url, showNavigationToolbar, webViewProps } = settings
  if (isPdf(url) && isPdf(parseUrl(url, session.user))) return <PdfPage url={url} rights={shown.rights} style={style.pdfStyle} />

  const token = settings.forwardAuthHeader && shown.mayKnowCustomer ? session.accessToken : undefined
  const options = {
    startInLoadingState: true,
    scalesPageToFit: true,
    allowsInlineMediaPlayback: true,
    allowsBackForwardNavigationGestures: true,
    showsVerticalScrollIndicator: false,
    sharedCookiesEnabled: hasTracking,
    javaScriptCanOpenWindowsAutomatically: true,
    mixedContentMode: platform.os === 'ios' ? 'never' : 'compatibility',
    ...webViewProps,
  }
  const { canGoBack, canGoForward } = page.navigation
  const hasToolbar = showNavigationToolbar && (canGoBack || canGoForward)
  return (
    <>
      <WebView
        ref={page.page}
        testID="webview"
        source={pageSource(settings, token)}
        rights={shown.rights}
        options={options}
        renderError={renderPageError}
        onNavigation={page.onNavigation}
        style={style.container}
      />
      {hasToolbar && <NavigationToolbar {...page} webNavigationState={page.navigation} />}
    </>
  )
}

interface BrowserProps extends PageToShow {
  page: ReturnType<typeof usePage>
  session: Session
  style: StyleOf<'brivola.web-view.WebViewScreen'>
}

function useWebViewScreen({ navigation, ...props }: ScreenProps<BrowserSettings>, getButtons?: (shown: WebPage) => object) {
  const params = getRouteParams(props)
  const { currentLocation, checkPermissionStatus } = useCurrentLocation()
  const { settings, shown } = usePageSettings(params)
  const page = usePage({ shown })
  const { bar, page: view } = page
  const { canGoBack } = page.navigation
  const isFocused = useIsFocused()

  useLayoutEffect(() => navigation.setOptions({ ...bar, ...getButtons?.(shown) }), [navigation, bar, shown, getButtons])
  // "Back" leads to the website's previous page. On iPhones, the web view handles the swipe, which must not close the screen.
  // Browsers do all this themselves.
  useLayoutEffect(() => {
    if (platform.browser || !isFocused || !canGoBack) return undefined
    allowSwipeBack(navigation, false)
    const removeHandler = backButton.on(() => {
      view.current?.goBack()
      return true
    })
    return () => {
      removeHandler()
      allowSwipeBack(navigation, true)
    }
  }, [navigation, isFocused, canGoBack, view])
  useOnce(() => {
    if (settings.requireGeolocationPermission && !currentLocation) void checkPermissionStatus()
  })
  return { settings, shown, page }
}

function WebScreen({ settings, shown, page, style }: Omit<BrowserProps, 'session'>) {
  if (shown.opens !== 'inside' || !isAddress(shown.address)) {
    return (
      <Screen>
        <EmptyStateView testID="webView.noUrl" icon="error" message={t('noUrlErrorMessage')} />
      </Screen>
    )
  }
  return (
    <Screen testID="webView.screen">
      <AppContextProvider>
        {context => <Browser {...{ settings, shown, page, style }} session={context['brivola.auth'] ?? {}} />}
      </AppContextProvider>
    </Screen>
  )
}

/** Shows a web page or PDF inside the app. */
export const WebViewScreen = bindStyle(ext('WebViewScreen'))<ScreenProps<BrowserSettings>>(props => (
  <WebScreen {...useWebViewScreen(props)} style={props.style} />
))

/** Like `WebViewScreen`, with a button in the header that shares the page's address. */
export const WebViewWithShareScreen = bindStyle(ext('WebViewWithShareScreen'))<ScreenProps<BrowserSettings>>(props => (
  <WebScreen {...useWebViewScreen(props, shareButton)} style={props.style} />
))

const shareButton = ({ address, bar }: WebPage) => ({
  headerRight: ({ tintColor }: { tintColor?: Style }) => (
    <Button
      styleName="clear"
      testID="webView.share"
      accessibilityLabel={t('accessibility.share')}
      onPress={() => share({ title: bar.title, url: address }).catch(() => undefined)}
    >
      <Icon name="share" style={tintColor} />
    </Button>
  ),
})
