import { isBusy, isError, isInitialized } from '@app/resources'
import { getPropsFromSettings, getVrelSettings } from '@app/settings/selectors'
import { useOnVisit } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector } from 'brivola.redux/app/state'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import { createSelector } from 'reselect'
import { dispatchRewardViewEvent } from 'tarvik.vrelmont/app/analytics/monitoring'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { fetchActivatedPromoBounties, fetchBounties } from '../../state/requests'
import { getActivatedPromoBounties, getBounties } from '../../state/selectors'
import { findNewestCodes } from '../codes/promoCodes'
import { findReward, isPromoCode } from '../rewardRules'
import { usePaidReward } from '../voucher/useVoucher'

export interface DetailsSettings {
  /** The buttons stay visible below the page. */
  hasFooter: boolean
  hasFavourites: boolean
  /** Rewards are redeemed on this screen, without a shop or voucher. */
  isImmediate: boolean
  isShareable: boolean
}

/** Returns the client's settings. Those for this screen win over the general ones. */
export function useDetailsSettings(): DetailsSettings {
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const own = useSelector(state => getPropsFromSettings(state, 'bountyDetailsScreen')) ?? {}
  return {
    hasFooter: Boolean(own.useStickyFooterLayout ?? loyalty.bounty_details_sticky_footer_layout),
    hasFavourites: Boolean(own.favouriteRewardsEnabled ?? loyalty.favourite_rewards),
    isImmediate: Boolean(own.shouldSkipInShopRedeemScreen ?? loyalty.skip_redeem_in_shop_bounty_screen),
    isShareable: Boolean(own.isShareable ?? loyalty.share_rewards?.enabled),
  }
}

/** Returns the load status of the rewards. Components that use it are drawn again at every load. */
export function useRewardLoad() {
  const lists = useSelector(getBounties)
  return { isLoading: isBusy(lists) || !isInitialized(lists), hasFailed: isError(lists) }
}

/** Returns the reward or contest as it was last loaded, and reloads it whenever the customer looks at the screen again. */
export function useLoadedReward(bountyId?: Id) {
  const dispatch = useDispatch()
  const select = useMemo(() => createSelector([getBounties], lists => findReward(lists, bountyId)), [bountyId])
  const found = useSelector(select)
  const reload = useCallback(() => void dispatch(fetchBounties()).catch(() => undefined), [dispatch])
  useOnVisit(reload)
  return { found, reload }
}

/** Reports the visit to analytics and calls `onSeen`, both once, as soon as there is something to see. */
export function useFirstLook(bounty: Bounty | undefined, onSeen?: (bounty: Bounty) => void) {
  const isSeen = useRef(false)
  useEffect(() => {
    if (isSeen.current || !bounty?.name) return
    isSeen.current = true
    dispatchRewardViewEvent(bounty.id, bounty.name)
    onSeen?.(bounty)
  }, [bounty, onSeen])
}

/**
 * Returns a reward and a function that reloads it. While it reloads, the old record stays visible: the page may be open at the
 * till.
 */
export function useReward(bountyId?: Id) {
  const dispatch = useDispatch()
  const { found, reload } = useLoadedReward(bountyId)
  const bounty = useKept(found, bountyId)
  useFirstLook(bounty, seen => {
    if (seen.is_activated && isPromoCode(seen)) dispatch(fetchActivatedPromoBounties())
  })
  return { bounty, reload }
}

export interface RewardParams {
  bounty?: { id?: Id }
  bountyId?: Id
}

/** Returns the reward that a screen was opened for. A link may contain wrong data about it, so only the id is used. */
export function useRouteReward(props: ScreenProps<RewardParams>) {
  const { bounty: given, bountyId } = getRouteParams(props)
  const id = bountyId ?? given?.id
  const { found, reload } = useLoadedReward(id)
  return { bounty: useKept(found, id), reload }
}

/**
 * The server removes a used-up reward from the lists, perhaps while the customer is still reading its page. The page then keeps
 * showing the reward, but it can't be redeemed or activated there. While the customer has a voucher of the reward, the page also
 * opens offline.
 */
function useKept(found?: Bounty, bountyId?: Id): Bounty | undefined {
  const isOnline = useSelector(getIsInternetAvailable) === true
  const paid = usePaidReward(bountyId)
  const last = useRef(found)
  if (found) last.current = found
  return useMemo(() => {
    if (!isOnline && !paid) return undefined
    const gone = last.current ?? paid
    return found ?? (gone && { ...gone, is_redeemable: false, is_activateable: false })
  }, [found, paid, isOnline])
}

/** Returns the codes that the customer got by activating the reward. */
export function useActivatedCodes(bountyId: Id): PromoCodeRecord | undefined {
  const records = useSelector(getActivatedPromoBounties)
  return useMemo(() => findNewestCodes(records, bountyId), [records, bountyId])
}
