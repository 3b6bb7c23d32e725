import { afterInteractions } from '@app/device/after-interactions'
import { appState } from '@app/device/app-state'
import { type Dispatch, find, isBusy, isValid, kindOf, type State, statusOf, type Thunk } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { endAttempt, settle } from '../../attempts'
import { FETCHED_PROMO_BOUNTIES_SCHEMA } from '../../names'
import type { Bounty, BountyLists, PromoCodeRecord } from '../../records'
import { reloadUnwaited } from '../../state/performReload'
import { fetchBounties, fetchFetchedPromoBounties } from '../../state/requests'
import { getBounties } from '../../state/selectors'
import { findReward, isPromoCode, isSameId } from '../rewardRules'
import { startVoucher } from '../voucher/voucherRecord'
import { isVoucherRunning } from '../voucher/voucherTime'
import { announce } from './announce'
import { afterRedemption, isBooked, openRedemptions, type RedemptionAttempt } from './redemptionAttempt'

let last = Promise.resolve()

/** One after the other: an answer and a load of the rewards may bring the same news. */
export function inTurn(task: () => Promise<void>): Promise<void> {
  last = last.then(task).catch(error => console.warn('A redemption could not be settled', kindOf(error)))
  return last
}

/** After a redemption, also one that was refused: the points may have been spent elsewhere. */
export const reloadAfterRedemption =
  ({ shop }: Bounty) =>
  (dispatch: Dispatch, getState: () => State): void => {
    const hasShopPoints = getVrelSettings(getState(), 'loyalty')?.location_point_pool_enabled
    afterInteractions(() => dispatch(reloadUnwaited(hasShopPoints, shop?.id)))
  }

/** The customer gets what he has paid for, and hears of it. */
export const complete =
  (attempt: RedemptionAttempt, hasVoucher: boolean, received?: PromoCodeRecord): Thunk<Promise<void>> =>
  async dispatch => {
    const { bounty, chosen, quantity, userId } = attempt
    // Before the attempt goes: at no moment may a reward that is paid for look like one that can be had.
    if (hasVoucher) {
      const fetchedBounty = { variations: chosen?.variations, ...received, bounty }
      await startVoucher(bounty, { fetchedBounty, shop: chosen?.shop, quantity, userId })
    }
    const paid = afterRedemption(attempt)
    await endAttempt(
      attempt,
      () => openRedemptions(userId),
      other => ({ ...other, bounty: paid(other.bounty) }),
    )
    announce({ bounty, hasVoucher, received })
    if (received?.fetched_promo_codes?.length) dispatch(fetchFetchedPromoBounties())
    dispatch(reloadAfterRedemption(bounty))
  }

/** The answer with the codes was lost: the newest ones of this reward are those. */
const findReceived =
  (bounty: Bounty): Thunk<Promise<PromoCodeRecord | undefined>> =>
  async dispatch => {
    if (!isPromoCode(bounty)) return undefined
    const records = await dispatch(find<PromoCodeRecord[]>(FETCHED_PROMO_BOUNTIES_SCHEMA)).then(
      ({ payload }) => (Array.isArray(payload) ? payload : []),
      () => [],
    )
    const own = records.filter(record => isSameId(record?.bounty?.id, bounty.id))
    return own.sort((a, b) => (b.created ?? '').localeCompare(a.created ?? ''))[0]
  }

const completeUnheard =
  (attempt: RedemptionAttempt): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const hasVoucher = attempt.chosen !== undefined && !isPromoCode(attempt.bounty)
    // Of two vouchers of one reward the second waits.
    if (hasVoucher && (await isVoucherRunning(attempt.bounty, getState()))) return
    await dispatch(complete(attempt, hasVoucher, await dispatch(findReceived(attempt.bounty))))
  }

const lookAtAll: Thunk<Promise<void>> = async (dispatch, getState) => {
  // A voucher must not run while nobody looks.
  if (appState.current() !== 'active') return
  const read = () => openRedemptions(getUser(getState())?.id)
  const lists = getBounties(getState())
  if (isValid(lists)) {
    return settle(read, statusOf(lists).changedAt, async attempt => {
      const hasSucceeded = isBooked(attempt, lists)
      if (hasSucceeded) await dispatch(completeUnheard(attempt))
      return hasSucceeded
    })
  }
  // They bring us here again.
  if (!isBusy(lists) && (await read()).length) dispatch(fetchBounties()).catch(() => undefined)
}

/** What became of the redemptions whose answer nobody has heard, as far as the loaded rewards can tell. */
export const settleRedemptions: Thunk<Promise<void>> = dispatch => inTurn(() => dispatch(lookAtAll))

/** The rewards as they are now. What they tell of open redemptions has been told when they are there. */
export const lookForOutcome: Thunk<Promise<BountyLists | undefined>> = async (dispatch, getState: () => State) => {
  const isLoaded = await dispatch(fetchBounties()).then(
    () => true,
    () => false,
  )
  if (!isLoaded) return undefined
  await dispatch(settleRedemptions)
  return getBounties(getState())
}

/** What has become of a wish for it that nobody has heard of. */
export const rewardNow =
  ({ id }: Bounty): Thunk<Promise<Bounty | undefined>> =>
  async dispatch => {
    const lists = await dispatch(lookForOutcome)
    return lists && findReward(lists, id)
  }
