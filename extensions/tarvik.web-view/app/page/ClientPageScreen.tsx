import { safeUrl } from '@app/device/links'
import { bindStyle, Screen, Spinner, View } from '@app/kit'
import { useIsFocused } from '@react-navigation/native'
import { getAccessToken } from 'brivola.application/app/customer/selectors'
import { LoadFailure } from 'brivola.application/app/LoadFailure'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { useSelector } from 'brivola.redux/app/state'
import { PdfPage } from 'brivola.web-view/app/PdfPage'
import { isAddress, isPdf } from 'brivola.web-view/app/parseUrl'
import { t as webText } from 'brivola.web-view/app/texts'
import { usePage } from 'brivola.web-view/app/usePage'
import { useEffect, useState } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { resolveUrlPlaceholders } from 'tarvik.vrelmont/app/links/placeholders'
import { ext } from '../names'
import { t } from '../texts'
import { Browser } from './Browser'
import { type PageSettings, useClientPage } from './pageSettings'
import { usePageTokens } from './pageTokens'
import { requestCameraPermission, useConsent, usePlacePermission, useTracking } from './permissions'
import { useWayBack } from './useWayBack'

interface WebViewScreenProps extends ScreenProps<Partial<PageSettings>> {
  /** Called with the address of every page that is shown. */
  onChangeHandler?: (url: string) => void
}

/** Fills in the customer's data only for the client's own pages. */
const fillPlaceholders = (url: string, mayKnowCustomer: boolean) =>
  url && resolveUrlPlaceholders(url, mayKnowCustomer ? undefined : { custom_fields: [] })

const withParameter = (url: string, parameter?: string) =>
  parameter ? `${url}${url.includes('?') ? '&' : '?'}${parameter}` : url

/** Shows one of the client's web pages inside the app. It may get the customer's data and talk to the app. */
export default bindStyle(ext('WebViewScreen'))<WebViewScreenProps>(({ navigation, onChangeHandler, style, ...props }) => {
  const params = getRouteParams(props)
  const client = useClientPage(params)
  const { settings, shown } = client
  const { mayKnowCustomer } = shown
  const isFocused = useIsFocused()
  const { top, bottom } = useSafeAreaInsets()
  const [opening, setOpening] = useState(0)
  const reopen = () => setOpening(opening + 1)
  // Pages ask for the customer's token and data only once, so they start again after a login.
  const knownToken = useSelector(state => (settings.injectUserAccessToken ? getAccessToken(state) : ''))

  const isInFront = () => navigation.isFocused()
  const tokens = usePageTokens({ url: settings.url, mayKnowCustomer, isFocused, attempt: opening, isInFront })
  const tracking = useTracking(client.requireAttPermission)
  const consent = useConsent()
  const place = usePlacePermission(shown.rights.place)
  // The placeholders' values come from the store, so they may change while the page is open.
  const filled = useSelector(() => fillPlaceholders(tokens.address, mayKnowCustomer))
  const address = withParameter(safeUrl(filled, true) ?? '', tracking.parameter)
  const page = usePage({ shown, secrets: tokens.secrets, onUrl: onChangeHandler })

  const { shortcut, isFirstScreen } = params
  useWayBack({ screen: navigation, settings, bar: page.bar, shortcutId: shortcut?.id, isFocused, isFirstScreen, page, reopen })
  const { requireCameraPermission } = settings
  useEffect(() => {
    if (requireCameraPermission) void requestCameraPermission()
  }, [requireCameraPermission])

  if (shown.opens !== 'inside') return <Notice testID="webView.noUrl" message={webText('noUrlErrorMessage')} />
  if (tokens.hasFailed) return <Notice testID="webView.error" message={t('externalServiceErrorText')} onRetry={reopen} />
  if (tokens.isLoading || tracking.isLoading || consent.isLoading || place.isLoading) {
    return (
      <Screen styleName="v-center h-center">
        <Spinner testID="spinner" />
      </Screen>
    )
  }
  if (!isAddress(address)) return <Notice testID="webView.noUrl" message={webText('noUrlErrorMessage')} />
  // Without the app's header, the page has to leave room for the status bar.
  const room = settings.hideAppNavbar && { paddingTop: top, paddingBottom: bottom }
  return (
    <Screen testID="webView.screen">
      <View style={{ flex: 1, ...room }}>
        {isPdf(settings.url) ? (
          <PdfPage url={address} rights={shown.rights} color={style.progressBar?.color} style={{ flex: 1 }} />
        ) : (
          <Browser
            // If the address of an open frame changed, the browser's back button would return to the old page.
            key={`${opening} ${knownToken} ${address}`}
            {...{ client, address, page, style }}
            consent={consent.session}
          />
        )}
      </View>
    </Screen>
  )
})

const Notice = ({ testID, message, onRetry }: { testID: string; message: string; onRetry?: () => void }) => (
  <Screen>
    <LoadFailure {...{ testID, message, onRetry }} />
  </Screen>
)
