import { bindStyle, Screen, ScrollView, Text, Title, variable } from '@app/kit'
import { path } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { useIsHere } from 'brivola.navigation/app/decorators/focus'
import { useStatusBarOn } from 'brivola.navigation/app/header/useStatusBarOn'
import { MODAL } from 'brivola.navigation/app/names'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { VrelButton } from 'tarvik.core-ui/app/buttons/VrelButton'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { delayedAlert } from 'tarvik.vrelmont/app/dialogs/alerts'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { IconNode } from 'tarvik.vrelmont/app/navigation/headerNodes'
import { t as kitText } from 'tarvik.vrelmont/app/texts'
import { ext } from '../names'
import { buttonsFor, HistoryButton } from '../points/HistoryButton'
import { isMaybeReceived, retryIfLost } from '../points/retryIfLost'
import type { Id } from '../records'
import { reloadInBackground } from '../state/performReload'
import { t } from '../texts'
import type { en } from '../translations/en'

const text = (name: keyof (typeof en)['transferPointsModal']) => ext(`transferPointsModal.${name}`)

const errorTitles = {
  EXPIRED: text('expiredTitle'),
  ALREADY_REDEEMED: text('redeemedTitle'),
  CANNOT_REDEEM_OWN_SEND_POINTS: text('ownLinkTitle'),
  UNEXPECTED_ERROR: text('errorTitle'),
}
const errorMessages = {
  EXPIRED: text('expiredMessage'),
  ALREADY_REDEEMED: text('redeemedMessage'),
  CANNOT_REDEEM_OWN_SEND_POINTS: text('ownLinkMessage'),
  UNEXPECTED_ERROR: text('errorMessage'),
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
  const { status, title, message, isUnclear } = useTransfer(getRouteParams(props).transferId)
  const picture = useSelector(state => getVrelSettings(state, 'u2u_transfer')?.send_points?.success_image ?? '')

  useStatusBarOn(style.backgroundColor)
  const isLoading = status === 'LOADING'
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
    <Screen testID={`transferPoints.${status}`} style={{ backgroundColor: style.backgroundColor }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, ...style.container }}>
        {status === 'REDEEMED' && picture !== '' && (
          <FastImage accessible={false} styleName="medium-square" source={{ uri: picture }} style={style.image} />
        )}
        <Title styleName="h-center md-gutter" style={style.title}>
          {title}
        </Title>
        <Text styleName="h-center lg-gutter-horizontal lg-gutter-bottom">{message}</Text>
        {!isLoading && (
          <VrelButton testID="transferPoints.close" onPress={close}>
            <Text>{t(`transferPointsModal.${status === 'REDEEMED' ? 'success' : 'error'}ButtonText`)}</Text>
          </VrelButton>
        )}
        {isUnclear && <HistoryButton close={close} />}
      </ScrollView>
    </Screen>
  )
})

export default TransferPointsModal

interface Transfer {
  status: 'LOADING' | 'REDEEMED' | 'ERROR'
  title: string
  message: string
  /** True if the response was lost, and the customer may have the points. */
  isUnclear?: boolean
}

const explainRefusal = (error: unknown): Transfer => ({
  status: 'ERROR',
  title: getErrorTitle(error, errorTitles),
  message: getErrorMessage(error, errorMessages),
  isUnclear: isMaybeReceived(error),
})

/** Delay before the request, so that the spinner is visible for a moment. Otherwise the screen would flicker. */
const WAIT_S = 1

async function redeem(transferId?: Id): Promise<Transfer> {
  await delay(WAIT_S)
  if (transferId === undefined || transferId === '') return explainRefusal('UNEXPECTED_ERROR')
  const collect = async () => {
    const address = path`/customer-relationships/u2u-transfer/${transferId}/`
    const { status, errorCode, points } = await apiRequest<{ status?: string; errorCode?: string; points?: number }>(address, {
      method: 'PATCH',
      body: { status: 'REDEEMED' },
    })
    // Some servers send an empty body. That isn't a refusal: the customer may have the points.
    return { success: status === 'REDEEMED' || undefined, code: errorCode, points }
  }
  try {
    const answer = await retryIfLost(collect, points => ({ success: true as const, code: undefined, points }))
    if (!answer.success) return explainRefusal(answer)
    const points = answer.points ?? 0
    const values = { points, count: points }
    const [title, message] = [t('transferPointsModal.successTitle', values), t('transferPointsModal.successMessage', values)]
    return { status: 'REDEEMED', title, message }
  } catch (error) {
    return explainRefusal(error)
  }
}

/** Collects the points from a friend's link. */
function useTransfer(transferId?: Id): Transfer {
  const dispatch = useDispatch()
  const [transfer, setTransfer] = useState<Transfer>(() => ({
    status: 'LOADING',
    title: t('transferPointsModal.loadingTitle'),
    message: t('transferPointsModal.loadingMessage'),
  }))
  const hasStarted = useRef(false)
  const isHere = useIsHere()
  const collect = useEffectEvent(async () => {
    const result = await redeem(transferId)
    setTransfer(result)
    if (!isHere()) delayedAlert(result.title, result.message, buttonsFor(Boolean(result.isUnclear)))
    // Reloads the points even after an error: an earlier request may have collected them, but its response was lost.
    dispatch(reloadInBackground())
  })
  useEffect(() => {
    // Sends the request only once: the server would reject a second one, because the link is already used.
    if (!hasStarted.current) void collect()
    hasStarted.current = true
  }, [])
  return transfer
}
