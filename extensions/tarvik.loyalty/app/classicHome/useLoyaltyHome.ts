import { useBusy } from '@app/framework'
import type { Dispatch } from '@app/resources'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useMemo } from 'react'
import { retryStartRequests } from 'tarvik.auth/app/start/startRequests'
import { hasVisibleScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { getLoyaltyCard } from '../cardPanel/loyaltyCard'
import { showCongratsModal } from '../congrats/showCongratsModal'
import { useCouponField } from '../coupon/useCouponField'
import { ext } from '../names'
import { openScanner } from '../scanning/openScanner'
import { lookForCardNumber, reloadInBackground } from '../state/performReload'
import type { Features, Home, ScreenSettings } from './homeSettings'
import { readFeatures } from './homeSettings'

/** Returns the features that the client has turned on. They can change while the app is open: each country has its own settings. */
function useFeatures(): Features {
  const app = useSelector(getAppSettings)
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty'))
  const receipt = useSelector(state => getVrelSettings(state, 'receipt'))
  const instagram = useSelector(state => getVrelSettings(state, 'instagram'))
  const friendInvites = useSelector(state => getVrelSettings(state, 'friend-invites'))
  const hasInvoiceStartScreen = useSelector(state => hasVisibleScreen(state, 'tarvik.invoice.InvoiceStartScreen'))
  return useMemo(
    () => readFeatures({ app, loyalty, receipt, instagram, friendInvites, hasInvoiceStartScreen }),
    [app, loyalty, receipt, instagram, friendInvites, hasInvoiceStartScreen],
  )
}

export const useCanShowCard = (): boolean => {
  const customerId = useSelector(getUser)?.customer_id
  const settings = useSelector(state => getVrelSettings(state, 'loyalty-card')) ?? {}
  return Boolean(customerId && getLoyaltyCard() && 'definition' in settings)
}

interface HomeUse {
  screen: ScreenSettings
  canShowCard: boolean
  inviteFriends: () => void
  showCard: () => void
}

/** Returns the data and functions that the sections of the home screen share. */
export function useLoyaltyHome({ screen, canShowCard, inviteFriends, showCard }: HomeUse): Home {
  const dispatch = useDispatch()
  const features = useFeatures()
  const { code, setCode, isBusy, redeem } = useCouponField()
  const refresh = useBusy()

  return {
    screen,
    features,
    coupon: code,
    setCoupon: setCode,
    animatingCouponButton: isBusy,
    redeemCoupon: redeem,
    openCongratsModal: (responseJson, locationIdentifier) =>
      new Promise(resolve => {
        const props = { responseJson, locationIdentifier, shop: responseJson.shop, onCongratsDone: resolve }
        dispatch(showCongratsModal(props))
      }),
    refreshLoyaltyContent: () => refresh.run(() => dispatch(refreshHome)),
    isRefreshing: refresh.isBusy,
    openAccountScreen: () => openAccountScreen(screen, features),
    openActivityFeed: () => navigateTo(ext('ActivityFeedScreen')),
    openInvoiceRksvScanScreen: action => openScanner(features, action),
    inviteFriends,
    canShowCard,
    showLoyaltyCard: showCard,
  }
}

/** Reloads the points. Also loads data that previously failed to load, and the number for the card if it is still missing. */
async function refreshHome(dispatch: Dispatch) {
  await Promise.all([dispatch(reloadInBackground()), dispatch(retryStartRequests())])
  await dispatch(lookForCardNumber)
}

export function openAccountScreen(screen: ScreenSettings, { friendInvitesEnabled }: Features): void {
  const { activityFeedLocation, newAccountLayout, newEditProfileLayout } = screen
  navigateTo(ext('AccountScreen'), {
    activityFeedLocation,
    friendInvitesEnabled,
    newAccountLayout,
    newEditProfileLayout,
  })
}
