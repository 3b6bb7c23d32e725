import { platform } from '@app/device/platform'
import { blocklistScript, consentScript } from './pageScripts'
import type { PageSettings } from './pageSettings'

/** Returns the options for phones' web views. Options set by the client can't override those that the app relies on. */
export function pageOptions(settings: PageSettings, consent?: string): Record<string, unknown> {
  const { commonWebViewProps, webViewProps, injectedJSBeforeContent, domBlocklist, customUserAgent } = settings
  const isIos = platform.os === 'ios'
  const own: Record<string, unknown> = { ...commonWebViewProps, ...webViewProps }
  return {
    startInLoadingState: true,
    scalesPageToFit: true,
    allowsInlineMediaPlayback: true,
    showsVerticalScrollIndicator: false,
    javaScriptCanOpenWindowsAutomatically: true,
    mixedContentMode: isIos ? 'never' : 'compatibility',
    ...own,
    renderLoading: () => null,
    mediaPlaybackRequiresUserAction: true,
    allowsBackForwardNavigationGestures: true,
    decelerationRate: 0.998,
    // On some Android phones a fully opaque web view flashes black.
    style: isIos || platform.browser ? undefined : { opacity: 0.99 },
    ...(isIos && customUserAgent && { applicationNameForUserAgent: customUserAgent }),
    ...(domBlocklist && { injectedJavaScript: blocklistScript(domBlocklist) }),
    injectedJavaScriptBeforeContentLoaded: consentScript(
      consent,
      injectedJSBeforeContent ?? own.injectedJavaScriptBeforeContentLoaded,
    ),
    ...(settings.enableApplePay && { enableApplePay: true }),
    ...(settings.disableCache && { cacheEnabled: false, incognito: true }),
    ...(own.fixPopUp ? { onOpenWindow: () => undefined } : undefined),
  }
}
