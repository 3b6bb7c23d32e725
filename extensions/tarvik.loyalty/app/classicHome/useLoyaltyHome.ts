import { useBusy } from '@app/framework'
import type { Dispatch } from '@app/resources'
import { getAppSettings, getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useRef } from 'react'
import { retryStartRequests } from 'tarvik.auth/app/start/startRequests'
import { hasVisibleScreen } from 'tarvik.vrelmont/app/navigation/screensOfShortcuts'
import { showCongratsModal } from '../congrats/showCongratsModal'
import { useCouponField } from '../coupon/useCouponField'
import { ext } from '../names'
import { reloadInBackground } from '../state/performReload'
import type { Features, Home, ScreenSettings } from './homeSettings'
import { readFeatures } from './homeSettings'
import { openScanner } from './scanning'
import { getLoyaltyCard } from './slots'

/**
 * Returns the features that the client has turned on. While the latest settings are loading, those of the last visit count. After
 * that, the features stay the same while the screen is open, so that no section moves while the customer is about to press it.
 */
function useFeatures({ hasContent, isReady }: Pick<HomeUse, 'hasContent' | 'isReady'>): Features | undefined {
  const features = useRef<Features>(undefined)
  const areLatest = useRef(false)
  const sources = {
    app: useSelector(getAppSettings),
    loyalty: useSelector(state => getVrelSettings(state, 'loyalty')),
    receipt: useSelector(state => getVrelSettings(state, 'receipt')),
    instagram: useSelector(state => getVrelSettings(state, 'instagram')),
    friendInvites: useSelector(state => getVrelSettings(state, 'friend-invites')),
    hasInvoiceStartScreen: useSelector(state => hasVisibleScreen(state, 'tarvik.invoice.InvoiceStartScreen')),
  }
  if (hasContent && (!features.current || (isReady && !areLatest.current))) {
    features.current = readFeatures(sources)
    areLatest.current = isReady
  }
  return features.current
}

export const useCanShowCard = (): boolean => {
  const customerId = useSelector(getUser)?.customer_id
  const settings = useSelector(state => getVrelSettings(state, 'loyalty-card')) ?? {}
  return Boolean(customerId && getLoyaltyCard() && 'definition' in settings)
}

interface HomeUse {
  screen: ScreenSettings
  hasContent: boolean
  isReady: boolean
  canShowCard: boolean
  inviteFriends: () => void
  showCard: () => void
}

/** Returns the data and functions that the sections of the home screen share, or undefined until everything needed is loaded. */
export function useLoyaltyHome({ screen, canShowCard, inviteFriends, showCard, ...resources }: HomeUse): Home | undefined {
  const dispatch = useDispatch()
  const features = useFeatures(resources)
  const { code, setCode, isBusy, redeem } = useCouponField()
  const refresh = useBusy()

  if (!features) return undefined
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

/** Reloads the points. Also loads data that previously failed to load. */
const refreshHome = (dispatch: Dispatch) => Promise.all([dispatch(reloadInBackground()), dispatch(retryStartRequests())])

export function openAccountScreen(screen: ScreenSettings, features?: Features): void {
  const { activityFeedLocation, newAccountLayout, newEditProfileLayout } = screen
  const friendInvitesEnabled = features?.friendInvitesEnabled
  navigateTo(ext('AccountScreen'), {
    activityFeedLocation,
    friendInvitesEnabled,
    newAccountLayout,
    newEditProfileLayout,
  })
}
