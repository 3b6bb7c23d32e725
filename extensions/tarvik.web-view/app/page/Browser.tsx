import { openUrl } from '@app/device/links'
import { WebView } from '@app/device/web-view'
import { ProgressBar, type StyleOf, Text, View } from '@app/kit'
import { buildConfig, getClientId } from '@app/settings'
import { getVrelSettings } from '@app/settings/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import { useSelector } from 'brivola.redux/app/state'
import { NavigationToolbar } from 'brivola.web-view/app/NavigationToolbar'
import { renderPageError, type usePage, useTrackingPermission } from 'brivola.web-view/app/usePage'
import { useEffect, useState } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { addTokenPlaceholderOnWhiteListMatch, fillExternalToken } from 'tarvik.vrelmont/app/links/placeholders'
import { useBridge } from '../bridge/useBridge'
import { t } from '../texts'
import { pageOptions } from './pageOptions'
import type { ClientPage } from './pageSettings'

type Look = StyleOf<'tarvik.web-view.WebViewScreen'>

/** If a page takes longer than this to load, the customer can try again. */
const PATIENCE_MS = 30_000

/** One client's pages are drawn correctly only after a reload. */
const loadsTwice = () => getClientId() === buildConfig.webViewReloadClientId

/** Returns whether the first page is still loading. Pages that the customer opens from there don't count. */
function useFirstLoad(address: string, isLazy: boolean) {
  const [progress, setProgress] = useState(0)
  const [loadedAddress, setLoadedAddress] = useState<string>()
  const [isLate, setLate] = useState(false)
  const isLoading = !isLazy && loadedAddress !== address
  useEffect(() => {
    if (!isLoading || isLate) return undefined
    const timer = setTimeout(() => setLate(true), PATIENCE_MS)
    return () => clearTimeout(timer)
  }, [isLoading, isLate])
  return {
    progress,
    setProgress,
    isLoading,
    isLate: isLoading && isLate,
    begin: () => {
      setLate(false)
      setLoadedAddress(undefined)
    },
    end: () => setLoadedAddress(address),
  }
}

interface CoverProps {
  progress: number
  /** Loads the page again. Only set if the page takes too long to load. */
  onRetry?: () => void
  style: Look
}

const Cover = ({ progress, onRetry, style }: CoverProps) => (
  <View testID="webView.loading" style={style.progressBarContainer}>
    {onRetry ? (
      <LoadFailure testID="webView.late" message={t('externalServiceErrorText')} onRetry={onRetry} />
    ) : (
      <>
        <ProgressBar progress={progress} color={style.progressBar?.color} width={200} />
        <Text style={{ margin: 5 }}>{t('loadingText')}</Text>
      </>
    )}
  </View>
)

interface BrowserProps {
  client: ClientPage
  address: string
  consent?: string
  page: ReturnType<typeof usePage>
  style: Look
}

/** Shows the page, covered by a progress bar until it has loaded. Adds a toolbar once the page has a history. */
export function Browser({ client, address, consent, page, style }: BrowserProps) {
  const { settings, shown, isLazyLoading } = client
  const load = useFirstLoad(address, isLazyLoading)
  const whitelist = useSelector(state => getVrelSettings(state, 'loyalty')?.link_token_whitelist)
  const hasTracking = useTrackingPermission()
  const [hasReloaded, setReloaded] = useState(false)
  const onMessage = useBridge({
    page: page.page,
    address,
    mayKnowCustomer: shown.mayKnowCustomer,
    mayShareStorage: shown.rights.storage,
    mayOpenApps: shown.rights.apps,
    injectUserAccessToken: settings.injectUserAccessToken,
  })
  const endLoad = () => {
    load.end()
    if (hasReloaded || !loadsTwice()) return
    setReloaded(true)
    page.reload()
  }
  const download = async (url: string) => {
    if (url) await openUrl(await fillExternalToken(addTokenPlaceholderOnWhiteListMatch(url, whitelist)))
  }
  const retry = () => {
    load.begin()
    page.reload()
  }
  const { canGoBack, canGoForward } = page.navigation
  const hasToolbar = !load.isLoading && settings.showNavigationToolbar && (canGoBack || canGoForward)
  const options = pageOptions(settings, consent)
  return (
    <View style={{ flex: 1 }}>
      <WebView
        ref={page.page}
        testID="webview"
        source={{ uri: address }}
        rights={shown.rights}
        options={{ sharedCookiesEnabled: hasTracking, ...options }}
        renderError={() => renderPageError(retry)}
        onMessage={onMessage}
        onNavigation={page.onNavigation}
        onProgress={progress => load.setProgress(progress ?? 0)}
        onLoadEnd={endLoad}
        onDownload={settings.enableDownload ? download : undefined}
        style={[{ flex: 1 }, options.style as StyleProp<ViewStyle>]}
      />
      {hasToolbar && <NavigationToolbar {...page} webNavigationState={page.navigation} />}
      {load.isLoading && <Cover progress={load.progress} onRetry={load.isLate ? retry : undefined} style={style} />}
    </View>
  )
}
