import { DAY_MS } from '@app/device/clock'
import { onReconnect } from '@app/device/network/reconnect'
import { isBusy, isInitialized, isSameId, isValid } from '@app/resources'
import { getPropsFromSettings, getVrelSettings } from '@app/settings/selectors'
import { useIsHere, useOnReturn } from 'brivola.navigation/app/decorators/focus'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useDispatch, useSelector, useStore } from 'brivola.redux/app/state'
import dayjs from 'dayjs'
import { useCallback, useEffect, useMemo, useRef } from 'react'
import { createSelector } from 'reselect'
import { dispatchRewardViewEvent } from 'tarvik.vrelmont/app/analytics/monitoring'
import { useIsForeground } from 'tarvik.vrelmont/app/device/timing'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { fetchActivatedPromoBounties, fetchBounties } from '../../state/requests'
import { getActivatedPromoBounties, getBounties } from '../../state/selectors'
import { findNewestCodes } from '../codes/promoCodes'
import { findReward, isPromoCode } from '../rewardRules'
import { usePaidReward } from '../voucher/useVoucher'

export interface DetailsSettings {
  /** The buttons are in a footer that stays visible while the page scrolls. */
  hasFooter: boolean
  hasFavourites: boolean
  /** Customers redeem rewards directly on this screen, without choosing a shop or getting a voucher. */
  isImmediate: boolean
  isShareable: boolean
}

/** Returns the client's settings for the page of a reward. Settings for this screen override the general ones. */
export function useDetailsSettings(): DetailsSettings {
  const loyalty = useSelector(state => getVrelSettings(state, 'loyalty')) ?? {}
  const screenSettings = useSelector(state => getPropsFromSettings(state, 'bountyDetailsScreen')) ?? {}
  return {
    hasFooter: Boolean(screenSettings.useStickyFooterLayout ?? loyalty.bounty_details_sticky_footer_layout),
    hasFavourites: Boolean(screenSettings.favouriteRewardsEnabled ?? loyalty.favourite_rewards),
    isImmediate: Boolean(screenSettings.shouldSkipInShopRedeemScreen ?? loyalty.skip_redeem_in_shop_bounty_screen),
    isShareable: Boolean(screenSettings.isShareable ?? loyalty.share_rewards?.enabled),
  }
}

/** Returns the load status of the rewards. Components that use it render again each time the rewards are loaded. */
export function useRewardLoad() {
  const lists = useSelector(getBounties)
  // Doesn't use `isError`, which `expireCollections` resets when the connection is back.
  return { isLoading: isBusy(lists) || !isInitialized(lists), hasFailed: isInitialized(lists) && !isValid(lists) }
}

/** Many phones' clocks are a little fast. If the request came before the start, the button would still be missing. */
const CLOCK_ERROR_MS = 2000
/** The apps of all customers who are waiting for the same reward spread their requests over this time. */
const SPREAD_MS = 8000

/** Reloads the reward once it has started, because the customer may be waiting for its button. */
function useReloadAtStart(start: string | undefined, reload: () => void) {
  const isForeground = useIsForeground()
  useEffect(() => {
    const wait = dayjs(start).diff(dayjs())
    // In the background, nobody is waiting, and the page reloads when the customer returns.
    if (!isForeground || !(wait > 0 && wait < DAY_MS)) return undefined
    const timer = setTimeout(reload, wait + CLOCK_ERROR_MS + Math.random() * SPREAD_MS)
    return () => clearTimeout(timer)
  }, [start, reload, isForeground])
}

/**
 * Returns the latest data of a reward or contest. Reloads them each time the customer opens the screen or returns to it, and when
 * the connection is back.
 */
export function useLoadedReward(bountyId?: Id) {
  const dispatch = useDispatch()
  const store = useStore()
  const select = useMemo(() => createSelector([getBounties], lists => findReward(lists, bountyId)), [bountyId])
  const found = useSelector(select)
  const reload = useCallback(() => dispatch(fetchBounties()).catch(() => undefined), [dispatch])
  useOnReturn(reload)
  useEffect(() => {
    // If a link has started the app, the home screen below may already be loading the rewards. Later, the page doesn't rely on a
    // request in flight: it may have been sent before the reward started, or before the phone went to sleep.
    const lists = getBounties(store.getState())
    if (isInitialized(lists) || !isBusy(lists)) reload()
  }, [store, reload])
  const isHere = useIsHere()
  const reloadIfHere = useCallback(() => {
    if (isHere()) reload()
  }, [isHere, reload])
  useReloadAtStart(found?.valid_from, reloadIfHere)
  useEffect(() => onReconnect(reloadIfHere), [reloadIfHere])
  return { found, reload }
}

/** Once the reward is loaded, reports the visit to the usage statistics and calls `onSeen`. Both happen only once. */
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
 * Returns a reward and a function that reloads it. The old data stay visible while it reloads, because the customer may be
 * showing the page at the till.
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

/**
 * Returns the reward for which a screen was opened. Only its id is taken from the route, because links can contain wrong data.
 */
export function useRouteReward(props: ScreenProps<RewardParams>) {
  const { bounty: bountyParam, bountyId } = getRouteParams(props)
  const id = bountyId ?? bountyParam?.id
  const { found, reload } = useLoadedReward(id)
  return { bounty: useKept(found, id), reload }
}

/**
 * Keeps returning a reward that the server has removed, because the customer may still be reading its page. Offline, only returns
 * rewards for which the customer has a voucher.
 */
function useKept(found?: Bounty, bountyId?: Id): Bounty | undefined {
  const isOnline = useSelector(getIsInternetAvailable) === true
  const paid = usePaidReward(bountyId)
  const last = useRef(found)
  if (found) last.current = found
  return useMemo(() => {
    if (!isOnline && !paid) return undefined
    // Most rewards disappear because they are sold out. Without the 0, the page would still say how many are left.
    const gone = isSameId(last.current?.id, bountyId) ? { ...last.current!, availability: 0 } : paid
    return found ?? (gone && { ...gone, is_redeemable: false, is_activateable: false })
  }, [found, paid, isOnline, bountyId])
}

/** Returns the promo codes that the customer got by activating the reward. */
export function useActivatedCodes(bountyId: Id): PromoCodeRecord | undefined {
  const records = useSelector(getActivatedPromoBounties)
  return useMemo(() => findNewestCodes(records, bountyId), [records, bountyId])
}
