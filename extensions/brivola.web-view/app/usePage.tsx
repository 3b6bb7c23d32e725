import { platform } from '@app/device/platform'
import type { Navigation, Page } from '@app/device/web-view'
import { Screen } from '@app/kit'
import { AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import {
  checkPermissions,
  PERMISSION_TYPES,
  PERMISSION_RESULT_TYPES as RESULTS,
  requestPermissions,
} from 'brivola.permissions/app/permissions'
import { getStore } from 'brivola.redux/app/store'
import { useCallback, useEffect, useMemo, useRef, useState } from 'react'
import { hostAfter, type WebPage } from 'tarvik.vrelmont/app/links/webPage'

/** Returns whether web pages may track the customer. On iOS, the app must ask for permission first. */
export function useTrackingPermission(): boolean {
  const [isGranted, setGranted] = useState(platform.os !== 'ios')
  useEffect(() => {
    if (platform.os !== 'ios') return
    const permission = PERMISSION_TYPES.IOS_APP_TRACKING_TRANSPARENCY
    const ask = async () => {
      const status = await checkPermissions(permission)
      const answer = status === RESULTS.DENIED ? (await requestPermissions(permission))?.[permission] : status
      setGranted(answer === RESULTS.GRANTED)
    }
    void ask()
  }, [])
  return isGranted
}

interface PageOptions {
  shown: WebPage
  /** Secret texts that the app has put into the page's address. They are removed from the address before analytics gets it. */
  secrets?: (string | undefined)[]
  onUrl?: (url: string) => void
}

/** Returns a web view's history and the header's title, and reports each visited address to analytics. */
export function usePage({ shown, secrets = [], onUrl }: PageOptions) {
  const page = useRef<Page>(null)
  const [navigation, setNavigation] = useState<Partial<Navigation>>({})
  const [host, setHost] = useState<string>(shown.bar.title)
  // In browsers, the app can't see which links the customer follows, so the header keeps its first title.
  const bar = useMemo(() => (shown.showsHost && !platform.browser ? { ...shown.bar, title: host } : shown.bar), [shown, host])
  const latest = useRef({ secrets, onUrl, url: '' })
  latest.current = { ...latest.current, secrets, onUrl }

  const onNavigation = useCallback((state: Navigation) => {
    const { secrets: hidden, onUrl: tell, url } = latest.current
    if (state.url && state.url !== url) {
      latest.current.url = state.url
      // Removes secrets, such as the token in the address of the staff's dashboard.
      const told = [...hidden, getAccessToken(getStore().getState())].reduce<string>(
        (text, secret) => (secret ? text.replaceAll(encodeURIComponent(secret), '').replaceAll(secret, '') : text),
        state.url,
      )
      AnalyticsManager.notify({ eventName: AnalyticsEvents.WEBVIEW_PAGE_VIEW, payload: { url: told, title: state.title } })
    }
    tell?.(state.url)
    setNavigation(state)
    setHost(previous => hostAfter(previous, state))
  }, [])

  return {
    page,
    navigation,
    bar,
    onNavigation,
    goBack: () => page.current?.goBack(),
    goForward: () => page.current?.goForward(),
    reload: () => page.current?.reload(),
  }
}

/**
 * The message that phones show if a page could not be loaded. `Screen` gives it a background, because the web view below may still
 * show the previous page, or Android's own error message.
 */
export const renderPageError = (reload: () => void, isPart = false) => (
  <Screen style={{ position: 'absolute', top: 0, bottom: 0, left: 0, right: 0 }}>
    <LoadFailure testID="webView.error" isPart={isPart} onRetry={reload} />
  </Screen>
)

/** Like `renderPageError`, for a page that only fills a part of the screen. */
export const renderPartError = (reload: () => void) => renderPageError(reload, true)
