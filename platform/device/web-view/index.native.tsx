import { openUrl, pageAddress } from '@app/device/links'
import { platform } from '@app/device/platform'
import { NavigationContext } from '@react-navigation/native'
import { type ReactElement, useContext, useImperativeHandle, useRef, useState } from 'react'
import { WebView as SystemWebView } from 'react-native-webview'
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes'
import { deviceTexts } from '../locale/deviceTexts'
import type { WebViewProps } from './dev'
import { fallbackPage, isSameSite, mayLoad, postScript, whatsAppPage, withoutIntent } from './pages'
import { useFullScreen, videoScript } from './videos'

export type { Navigation, Page, Rights, Source, WebViewProps } from './dev'

export function WebView({ options, ref, source, rights, renderError, ...props }: WebViewProps): ReactElement {
  const view = useRef<SystemWebView>(null)
  const [life, setLife] = useState(0)
  const screen = useContext(NavigationContext)
  // A page stays loaded while another screen covers it. Until the customer returns to the page, it must not open links.
  const openElsewhere = async (url: string) => {
    if (screen && !screen.isFocused()) return
    const isOpen = await openUrl(withoutIntent(url), mayOpenApps())
    const fallback = fallbackPage(url)
    if (!isOpen && fallback) run(`location.assign(${JSON.stringify(fallback)}); true`)
  }
  /** The page that is shown, and others that have begun to load. Each of them may want to open another app. */
  const pages = useRef(['uri' in source ? source.uri : 'about:blank'])
  const isClients = (url: string) => rights?.apps && 'uri' in source && isSameSite(url, source.uri)
  const mayOpenApps = () => pages.current.every(url => isClients(url) || whatsAppPage.test(url))
  const run = (script: string) => view.current?.injectJavaScript(script)
  const isAboutFullScreen = useFullScreen(run)
  // On iPhones, a page made from HTML text would be empty after a reload, so it gets a new view.
  const reload = () => ('html' in source ? setLife(life + 1) : view.current?.reload())
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    reload,
    run,
    post: (message, origin) => run(postScript(message, origin)),
  }))
  return (
    // Without `<object>`, the types of the package accept no props at all.
    <SystemWebView<object>
      {...(platform.os === 'android' && forAndroid(openElsewhere))}
      // Lets pages glide on iPhones as they do in Safari. By default, they stop at once.
      decelerationRate={0.998}
      {...options}
      {...(platform.os === 'android' && { injectedJavaScript: `${videoScript}${options?.injectedJavaScript ?? ''}` })}
      key={life}
      ref={view}
      source={'uri' in source ? { ...source, uri: pageAddress(source.uri) } : source}
      // With "prompt", iPhones ask the customer before the page uses the camera. `geolocationEnabled` only affects Android:
      // iPhones always ask before a page gets the position.
      mediaCapturePermissionGrantType={rights?.camera ? 'prompt' : 'deny'}
      geolocationEnabled={Boolean(rights?.place)}
      // Phones may unload a page while the app is in the background. iPhones can reload it, but Android needs a new view.
      onContentProcessDidTerminate={reload}
      onRenderProcessGone={() => setLife(life + 1)}
      style={props.style}
      testID={props.testID}
      // With "*", the package calls `onShouldStartLoadWithRequest` for every address. By default, it would open links to other
      // apps without a check.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={request => loadOrOpenElsewhere(request, openElsewhere)}
      onMessage={({ nativeEvent: { data, url } }) => {
        if (!isAboutFullScreen(data)) props.onMessage?.({ data, url })
      }}
      onLoadStart={({ nativeEvent }) => {
        pages.current.push(nativeEvent.url)
        // iPhones send this event while the former page is still visible, and with a `loading` that is still false.
        props.onNavigation?.({ ...nativeEvent, loading: nativeEvent.loading || platform.os === 'ios' })
      }}
      onLoad={({ nativeEvent }) => {
        // Android also sends this event for pages that were stopped before they appeared. `onLoadStart` names the visible page.
        const url = platform.os === 'android' ? pages.current.at(-1)! : nativeEvent.url
        // On iPhones, a page can cause this event itself, and `url` may then be the next page, which is still loading.
        if (!nativeEvent.loading) pages.current = [url]
        props.onNavigation?.({ ...nativeEvent, url })
      }}
      onLoadProgress={({ nativeEvent }) => props.onProgress?.(nativeEvent.progress)}
      onLoadEnd={() => props.onLoadEnd?.()}
      onError={() => props.onError?.()}
      renderError={renderError && (() => renderError(reload))}
      onFileDownload={props.onDownload && (({ nativeEvent }) => props.onDownload?.(nativeEvent.downloadUrl))}
    />
  )
}

type OpenElsewhere = (url: string) => void

/** Props for Android: full screen for videos, translated texts for downloads, and a handler for links that open a new window. */
function forAndroid(openElsewhere: OpenElsewhere) {
  return {
    allowsFullscreenVideo: true,
    onOpenWindow: ({ nativeEvent }: { nativeEvent: { targetUrl: string } }) => openElsewhere(nativeEvent.targetUrl),
    downloadingMessage: deviceTexts.downloading(),
    lackPermissionToDownloadMessage: deviceTexts.storageNeeded(),
  }
}

function loadOrOpenElsewhere({ url, isTopFrame }: ShouldStartLoadRequest, openElsewhere: OpenElsewhere): boolean {
  if (mayLoad(url, isTopFrame)) return true
  openElsewhere(url)
  return false
}
