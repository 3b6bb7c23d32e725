import { network } from '@app/device/network'
import { isLost, isThrottled, kindOf, type Thunk, timeLimitOf } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import {
  changeAttempts,
  dropAttempt,
  identifyCustomer,
  isAwaited,
  isDeliveredSince,
  isPaidInOtherTab,
  markAsLost,
  readAttempt,
  storeIfFirst,
  waitForOutcomes,
} from '../../attempts'
import type { Bounty } from '../../records'
import { changeBounties } from '../../state/changeBounties'
import { getBounties } from '../../state/selectors'
import { addReward } from '../codes/promoCodes'
import { type RedemptionAnswer, type Rejection, redeemBounty, rejectionOf } from '../rewardRequests'
import { findReward } from '../rewardRules'
import { findVoucher, toVoucher } from '../voucher/vouchers'
import { deliver, isAnyPaid, lookForOutcome, markAsPaid, waitForDelivery } from './deliver'
import {
  afterRedemption,
  createAttempt,
  givesVoucher,
  openRedemptions,
  type RedemptionAttempt,
  type ShopChoice,
} from './redemptionAttempt'

/** The reason why the customer hasn't received the reward. */
export interface Problem extends Rejection {
  kind:
    | 'rejected'
    /** The device has no connection, so the request wasn't sent. */
    | 'offline'
    /** The request has failed, and the server hasn't redeemed the reward. */
    | 'failed'
    /** The response was lost, so the server may have redeemed the reward and deducted the points. */
    | 'unclear'
}

/** Data for the request, such as the customer's choices. */
export interface RedemptionInput {
  /** Fields to add to the request's body. A `FormData` replaces the whole body. */
  fields?: object | FormData
  quantity?: number
  chosen?: ShopChoice
  /** When the customer pressed the button, before they were asked to confirm. */
  pressedAt?: number
}

/** Waits for the outcome of a redemption that was sent by another browser tab, or by this tab before it was reloaded. */
export const waitForRedemption =
  ({ id }: Bounty): Thunk<Promise<Problem | undefined>> =>
  async (dispatch, getState) => {
    const time = Date.now()
    const [left] = await waitForOutcomes(
      () => openRedemptions(getUser(getState())?.id, id),
      () => dispatch(lookForOutcome),
    )
    if (!left) return undefined
    // If the customer has tried several times, an earlier request may still be open after a later one has succeeded.
    const isPaid = isDeliveredSince(left, time) || (await isPaidInOtherTab({ ...left, time }))
    return isPaid ? undefined : { kind: 'unclear' }
  }

/**
 * Used instead of a new request if another browser tab is already redeeming the reward. Waits for that tab, and shows its result
 * here, too.
 */
const joinRedemption =
  (attempt: RedemptionAttempt): Thunk<Promise<Problem | undefined>> =>
  async dispatch => {
    const problem = await dispatch(waitForRedemption(attempt.bounty))
    if (await isPaidInOtherTab(attempt)) {
      dispatch(deliver(attempt, givesVoucher(attempt) ? await findVoucher(attempt.bounty.id) : undefined))
      return undefined
    }
    // Another browser tab got the response. Without a payment, the redemption has failed.
    return problem ?? ((await dispatch(isAnyPaid([attempt]))) ? undefined : { kind: 'failed' })
  }

const succeed =
  (attempt: RedemptionAttempt, { promo_code: code, fetched_bounty }: RedemptionAnswer): Thunk<Promise<void>> =>
  async dispatch => {
    const { bounty, chosen } = attempt
    const isCodeMissing = code && !fetched_bounty?.fetched_promo_codes?.length
    const record = isCodeMissing ? { id: '', ...fetched_bounty, fetched_promo_codes: [{ code }] } : fetched_bounty
    const paid = { ...attempt, received: record ? addReward(record, bounty) : undefined }
    // Unlike `givesVoucher`, this doesn't depend on the reward's type: the response shows whether there is a promo code.
    const hasVoucher = chosen !== undefined && !code
    const wasOpen = await changeAttempts(async () => {
      // If the attempt is no longer open, its success was already handled, perhaps in another browser tab. If the storage can't be
      // read, it counts as open, because the customer has paid.
      const stored = await readAttempt(attempt).catch(() => attempt)
      if (!stored || stored.isPaid) return false
      // Updates the stored reward. If the response to the next redemption is lost, the app compares it with the reloaded reward.
      dispatch(changeBounties(afterRedemption(attempt)))
      // The customer's account may have been merged into another one since the request was sent.
      await markAsPaid({ ...paid, userId: stored.userId }, hasVoucher)
      return true
    })
    if (wasOpen || (await isPaidInOtherTab(attempt))) dispatch(deliver(paid, hasVoucher ? toVoucher(paid) : undefined))
  }

/** After a lost response, finds out whether the reward was redeemed. */
const checkLostResponse =
  (attempt: RedemptionAttempt): Thunk<Promise<Problem | undefined>> =>
  async dispatch => {
    await markAsLost(attempt)
    const isPaid = (await dispatch(lookForOutcome)) && (await dispatch(isAnyPaid([attempt])))
    return isPaid ? undefined : { kind: 'unclear' }
  }

/**
 * Redeems a reward and shows the result. Sends no request if an earlier one is in flight or has succeeded. If there is a problem,
 * returns it. Never rejects.
 */
export const redeemOnce =
  (
    bounty: Bounty,
    { fields = {}, quantity, chosen, pressedAt = Date.now() }: RedemptionInput,
  ): Thunk<Promise<Problem | undefined>> =>
  async (dispatch, getState) => {
    const userId = await dispatch(identifyCustomer)
    if (userId === undefined) return { kind: 'failed' }
    // The time of the press shows whether another browser tab has paid since then.
    const tapped = { ...createAttempt(bounty, { userId, quantity, chosen }), time: pressedAt }
    const earlier = await openRedemptions(userId, bounty.id)
    await waitForDelivery()
    if (isDeliveredSince(tapped, pressedAt)) return undefined
    // If another browser tab has already redeemed the reward, shows the voucher from there.
    const voucher = givesVoucher(tapped) ? await findVoucher(bounty.id) : undefined
    if (voucher) {
      dispatch(deliver(tapped, voucher))
      return undefined
    }
    if (earlier.some(isAwaited)) return dispatch(joinRedemption(tapped))
    if (earlier.length) {
      if (!(await dispatch(lookForOutcome))) return { kind: 'unclear' }
      if (await dispatch(isAnyPaid(earlier))) return undefined
    } else if (network.isOffline()) {
      // Phones sometimes report no connection although there is one. So this also tries to load the rewards. Without a connection,
      // that fails at once.
      if (!(await dispatch(lookForOutcome))) return { kind: 'offline' }
    }

    const known = findReward(getBounties(getState()), bounty.id) ?? bounty
    const body = fields instanceof FormData ? fields : { bounty_id: bounty.id, ...fields }
    const attempt = createAttempt(known, { userId, quantity, chosen, timeLimit: timeLimitOf({ body }) })
    const canSend = async () => !(await openRedemptions(userId, bounty.id)).some(isAwaited) && !(await isPaidInOtherTab(tapped))
    if (!(await storeIfFirst(attempt, canSend))) return dispatch(joinRedemption(tapped))

    const { answer, error } = await redeemBounty(body).then(
      answer => ({ answer, error: undefined }),
      (error: unknown) => ({ answer: undefined, error }),
    )
    if (answer?.success) {
      await dispatch(succeed(attempt, answer))
      return undefined
    }
    console.log('A reward could not be redeemed', kindOf(error))
    // A response that doesn't say whether the reward was redeemed counts as lost.
    if (answer || isLost(error)) return dispatch(checkLostResponse(attempt))
    await dropAttempt(attempt)
    const rejection = rejectionOf(error)
    // An earlier redemption without a response may still succeed. "Wait a moment" would invite customers to pay again.
    const isUnclear = (await openRedemptions(userId, bounty.id)).length > 0
    if (rejection && !(isUnclear && isThrottled(error))) return { kind: 'rejected', ...rejection }
    return { kind: isUnclear ? 'unclear' : 'failed' }
  }
