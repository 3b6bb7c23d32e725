import { type Dispatch, isLost, kindOf, type State, type Thunk, timeLimitOf } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import {
  changeAttempts,
  dropAttempt,
  identifyCustomer,
  isAwaited,
  isOpen,
  isPaidElsewhere,
  markAsLost,
  storeIfFirst,
  waitForOutcomes,
} from '../../attempts'
import type { Bounty } from '../../records'
import { setAllBounties } from '../../state/reducer'
import { getBounties } from '../../state/selectors'
import { type RedemptionAnswer, redeemBounty, refusalOf } from '../rewardRequests'
import { findReward } from '../rewardRules'
import { findVoucher, toVoucher } from '../voucher/vouchers'
import { deliver, isAnyPaid, lookForOutcome, notePayment } from './deliver'
import {
  afterRedemption,
  createAttempt,
  givesVoucher,
  openRedemptions,
  type RedemptionAttempt,
  type ShopChoice,
} from './redemptionAttempt'

/** The reason why the customer hasn't got the reward. */
export type Problem =
  | { kind: 'refused'; code?: string }
  /** The request failed before the server made a decision. */
  | { kind: 'failed' }
  /** No response arrived, so the points may be spent. */
  | { kind: 'unclear' }

/** The customer's choices, and the fields that the request needs besides the reward's id. */
export interface RedemptionInput {
  /** Fields of the request. */
  fields?: object | FormData
  quantity?: number
  chosen?: ShopChoice
}

/** Waits for a redemption that was sent by another tab, or before a reload. */
export const waitForRedemption =
  ({ id }: Bounty): Thunk<Promise<Problem | undefined>> =>
  async (dispatch, getState) => {
    const left = await waitForOutcomes(
      () => openRedemptions(getUser(getState())?.id, id),
      () => dispatch(lookForOutcome),
    )
    return left.length ? { kind: 'unclear' } : undefined
  }

/** Waits for the redemption that another tab has sent, and shows its result here as well. */
const joinRedemption =
  (attempt: RedemptionAttempt): Thunk<Promise<Problem | undefined>> =>
  async dispatch => {
    const problem = await dispatch(waitForRedemption(attempt.bounty))
    if (await isPaidElsewhere(attempt)) {
      dispatch(deliver(attempt, givesVoucher(attempt) ? await findVoucher(attempt.bounty.id) : undefined))
      return undefined
    }
    // No request is in flight any more, and nothing was paid: the server has refused the other tab's request.
    return problem ?? ((await dispatch(isAnyPaid([attempt]))) ? undefined : { kind: 'failed' })
  }

/**
 * Counts the redemption in the loaded rewards, because reloading them may fail. These counts later decide whether a redemption
 * with a lost response has succeeded: if this one were missing, the next one would look successful.
 */
const countInLists =
  (attempt: RedemptionAttempt) =>
  (dispatch: Dispatch, getState: () => State): void => {
    const paid = afterRedemption(attempt)
    const lists = Object.entries(getBounties(getState()))
    dispatch(setAllBounties(Object.fromEntries(lists.map(([name, list]) => [name, Array.isArray(list) ? list.map(paid) : list]))))
  }

const succeed =
  (attempt: RedemptionAttempt, { promo_code: code, fetched_bounty }: RedemptionAnswer): Thunk<Promise<void>> =>
  async dispatch => {
    const { bounty, chosen } = attempt
    const received = fetched_bounty ?? (code ? { id: '', bounty, fetched_promo_codes: [{ code }] } : undefined)
    const paid = { ...attempt, received }
    const hasVoucher = chosen !== undefined && !code
    const isNews = await changeAttempts(async () => {
      // Reloaded rewards may have shown the success earlier, here or in another tab.
      if (!(await isOpen(attempt))) return false
      dispatch(countInLists(attempt))
      await notePayment(paid, hasVoucher)
      return true
    })
    if (isNews || (await isPaidElsewhere(attempt))) dispatch(deliver(paid, hasVoucher ? toVoucher(paid) : undefined))
  }

/** No decision arrived, but the server may have booked the redemption. Reloads the rewards to find out. */
const checkLostResponse =
  (attempt: RedemptionAttempt): Thunk<Promise<Problem | undefined>> =>
  async dispatch => {
    await markAsLost(attempt)
    const isPaid = (await dispatch(lookForOutcome)) && (await dispatch(isAnyPaid([attempt])))
    return isPaid ? undefined : { kind: 'unclear' }
  }

/**
 * Sends a redemption, unless an earlier one is in flight or turns out to have succeeded. Announces a success, and returns a
 * problem for the screen to explain. Never rejects.
 */
export const redeemOnce =
  (bounty: Bounty, { fields = {}, quantity, chosen }: RedemptionInput): Thunk<Promise<Problem | undefined>> =>
  async (dispatch, getState) => {
    const userId = await dispatch(identifyCustomer)
    if (userId === undefined) return { kind: 'failed' }
    // Payments in other tabs are compared with its time, which is that of the tap.
    const tapped = createAttempt(bounty, { userId, quantity, chosen })
    // The reward may have been redeemed in another tab since this screen was drawn.
    const voucher = givesVoucher(tapped) ? await findVoucher(bounty.id) : undefined
    if (voucher) {
      dispatch(deliver(tapped, voucher))
      return undefined
    }
    const earlier = await openRedemptions(userId, bounty.id)
    if (earlier.some(isAwaited)) return dispatch(joinRedemption(tapped))
    if (earlier.length) {
      if (!(await dispatch(lookForOutcome))) return { kind: 'failed' }
      if (await dispatch(isAnyPaid(earlier))) return undefined
    }

    const known = findReward(getBounties(getState()), bounty.id) ?? bounty
    const body = fields instanceof FormData ? fields : { bounty_id: bounty.id, ...fields }
    const attempt = createAttempt(known, { userId, quantity, chosen, timeLimit: timeLimitOf({ body }) })
    const isFree = async () => !(await openRedemptions(userId, bounty.id)).some(isAwaited) && !(await isPaidElsewhere(tapped))
    if (!(await storeIfFirst(attempt, isFree))) return dispatch(joinRedemption(tapped))

    const { answer, error } = await redeemBounty(body).then(
      answer => ({ answer, error: undefined }),
      (error: unknown) => ({ answer: undefined, error }),
    )
    if (answer?.success) {
      await dispatch(succeed(attempt, answer))
      return undefined
    }
    console.log('A reward could not be redeemed', kindOf(error))
    // A response without a decision counts as lost.
    if (answer || isLost(error)) return dispatch(checkLostResponse(attempt))
    await dropAttempt(attempt)
    const refusal = refusalOf(error)
    return refusal ? { kind: 'refused', code: refusal.code } : { kind: 'failed' }
  }
