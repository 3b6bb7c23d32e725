import { bindStyle, Screen, ScrollView, Text, Title, variable } from '@app/kit'
import { path, readFailure } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { MODAL } from 'brivola.navigation/app/names'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { useStatusBarOn } from 'tarvik.auth/app/gates/leaving'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { delayedAlert } from 'tarvik.vrelmont/app/dialogs/alerts'
import { IconNode } from 'tarvik.vrelmont/app/navigation/headerNodes'
import { t as kitText } from 'tarvik.vrelmont/app/texts'
import { ext } from '../names'
import { buttonsFor, HistoryButton } from '../points/HistoryButton'
import { isMaybeReceived, retryIfLost } from '../points/retryIfLost'
import type { Id } from '../records'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'

const errorTexts = {
  EXPIRED: ['transferPointsModal.expiredTitle', 'transferPointsModal.expiredMessage'],
  ALREADY_REDEEMED: ['transferPointsModal.redeemedTitle', 'transferPointsModal.redeemedMessage'],
  CANNOT_REDEEM_OWN_SEND_POINTS: ['transferPointsModal.ownLinkTitle', 'transferPointsModal.ownLinkMessage'],
} as const
const otherError = ['transferPointsModal.errorTitle', 'transferPointsModal.errorMessage'] as const

const getErrorTranslations = (code = '') =>
  Object.hasOwn(errorTexts, code) ? errorTexts[code as keyof typeof errorTexts] : otherError

function contentOf({ status, errorCode, message, points = 0 }: TransferState) {
  if (status === 'LOADING') {
    return { title: t('transferPointsModal.loadingTitle'), message: t('transferPointsModal.loadingMessage') }
  }
  if (status === 'REDEEMED') {
    const values = { points, count: points }
    return {
      title: t('transferPointsModal.successTitle', values),
      message: t('transferPointsModal.successMessage', values),
      button: t('transferPointsModal.successButtonText'),
    }
  }
  const [title, text] = getErrorTranslations(errorCode)
  return { title: t(title), message: message ?? t(text), button: t('transferPointsModal.errorButtonText') }
}

/** Returns to the screen that the link has covered, such as a web page with a form. */
const close = () => NavigationStacks.closeScreens(MODAL, screen => screen === ext('TransferPointsModal'))

const CloseItem = () => (
  <IconNode
    iconName="close"
    iconRestProps={{ defaultIcon: 'close', color: variable('featuredColor') }}
    accessibilityLabel={kitText('accessibility.headerCloseButtonLabel')}
    onPress={close}
  />
)

/** Opens when the customer follows a link with points from a friend. Adds these points to their account. */
export const TransferPointsModal = bindStyle(ext('TransferPointsModal'))<ScreenProps<{ transferId?: Id }>>(props => {
  const { navigation, style } = props
  const transfer = useTransfer(getRouteParams(props).transferId)
  const picture = useSelector(state => getVrelSettings(state, 'u2u_transfer')?.send_points?.success_image ?? '')
  const { title, message, button } = contentOf(transfer)

  useStatusBarOn(style.backgroundColor)
  const isLoading = transfer.status === 'LOADING'
  useLayoutEffect(() => {
    navigation.setOptions({
      headerShown: isLoading,
      headerTitle: '',
      headerTransparent: true,
      headerBackground: () => null,
      headerShadowVisible: false,
      headerLeft: CloseItem,
    })
  }, [navigation, isLoading])

  return (
    <Screen testID={`transferPoints.${transfer.status}`} style={{ backgroundColor: style.backgroundColor }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, ...style.container }}>
        {transfer.status === 'REDEEMED' && picture !== '' && (
          <FastImage accessible={false} styleName="medium-square" source={{ uri: picture }} style={style.image} />
        )}
        <Title styleName="h-center md-gutter" style={style.title}>
          {title}
        </Title>
        <Text styleName="h-center lg-gutter-horizontal lg-gutter-bottom">{message}</Text>
        {button && (
          <VrelButton testID="transferPoints.close" onPress={close}>
            <Text>{button}</Text>
          </VrelButton>
        )}
        {isMaybeReceived({ code: transfer.errorCode }) && <HistoryButton close={close} />}
      </ScrollView>
    </Screen>
  )
})

export default TransferPointsModal

interface TransferState {
  status: 'LOADING' | 'REDEEMED' | 'ERROR'
  errorCode?: string
  /** A message from the server, shown instead of the app's text for `errorCode`. */
  message?: string
  points?: number
}

/** Delay before the request, so that the spinner is visible for a moment. Otherwise the screen would flicker. */
const WAIT_S = 1

async function redeem(transferId?: Id): Promise<TransferState> {
  await delay(WAIT_S)
  if (transferId === undefined || transferId === '') return { status: 'ERROR', errorCode: 'NO_TRANSFER' }
  const collect = async () => {
    const address = path`/customer-relationships/u2u-transfer/${transferId}/`
    const transfer = await apiRequest<TransferState>(address, { method: 'PATCH', body: { status: 'REDEEMED' } })
    // Some servers send an empty body. That isn't a refusal: the customer may have the points.
    return { success: transfer.status === 'REDEEMED' || undefined, code: transfer.errorCode, points: transfer.points }
  }
  try {
    const { success, code, points } = await retryIfLost(collect, points => ({ success: true as const, code: undefined, points }))
    return success ? { status: 'REDEEMED', points } : { status: 'ERROR', errorCode: code }
  } catch (error) {
    const { code, message } = readFailure(error)
    return { status: 'ERROR', errorCode: code, message }
  }
}

/** Collects the points from a friend's link. */
function useTransfer(transferId?: Id): TransferState {
  const dispatch = useDispatch()
  const [state, setState] = useState<TransferState>({ status: 'LOADING' })
  const hasStarted = useRef(false)
  const isHere = useIsHere()
  const collect = useEffectEvent(async () => {
    const result = await redeem(transferId)
    setState(result)
    if (!isHere()) {
      const { title, message } = contentOf(result)
      delayedAlert(title, message, buttonsFor(isMaybeReceived({ code: result.errorCode })))
    }
    // Reloads the points even after an error: an earlier request may have collected them, but its response was lost.
    dispatch(reloadInBackground())
  })
  useEffect(() => {
    // Sends the request only once: the server would reject a second one, because the link is already used.
    if (!hasStarted.current) void collect()
    hasStarted.current = true
  }, [])
  return state
}
