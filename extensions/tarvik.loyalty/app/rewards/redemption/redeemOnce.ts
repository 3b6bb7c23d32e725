import { type Dispatch, isLost, kindOf, type State, type Thunk, timeLimitOf } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import {
  changeAttempts,
  dropAttempt,
  follow,
  giveUp,
  identifyCustomer,
  isAwaited,
  isOpen,
  isPaidElsewhere,
  keepFirst,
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

/** Why the customer has not got the reward. */
export type Problem =
  | { kind: 'refused'; code?: string }
  /** The server did not get as far as a decision. */
  | { kind: 'failed' }
  /** No answer came: the points may be spent. */
  | { kind: 'unclear' }

/** What the customer wants of a reward. */
export interface Wish {
  /** What the server is told. */
  fields?: object | FormData
  quantity?: number
  chosen?: ShopChoice
}

/** Waits for a redemption that was sent by another tab, or before a reload. */
export const followRedemption =
  ({ id }: Bounty): Thunk<Promise<Problem | undefined>> =>
  async (dispatch, getState) => {
    const left = await follow(
      () => openRedemptions(getUser(getState())?.id, id),
      () => dispatch(lookForOutcome),
    )
    return left.length ? { kind: 'unclear' } : undefined
  }

/** Another tab was faster: what has come of it there is told here as well. */
const joinRedemption =
  (attempt: RedemptionAttempt): Thunk<Promise<Problem | undefined>> =>
  async dispatch => {
    const problem = await dispatch(followRedemption(attempt.bounty))
    if (await isPaidElsewhere(attempt)) {
      dispatch(deliver(attempt, givesVoucher(attempt) ? await findVoucher(attempt.bounty.id) : undefined))
      return undefined
    }
    // Nothing is under way any more, and nothing was paid: it was refused there.
    return problem ?? ((await dispatch(isAnyPaid([attempt]))) ? undefined : { kind: 'failed' })
  }

/**
 * Counts the redemption in the lists of rewards, which may fail to load after it. A later redemption without answer is judged by
 * these counts: with the old ones this redemption would be taken for that one.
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
      // The lists may have told it already, here or in another tab.
      if (!(await isOpen(attempt))) return false
      dispatch(countInLists(attempt))
      await notePayment(paid, hasVoucher)
      return true
    })
    if (isNews || (await isPaidElsewhere(attempt))) dispatch(deliver(paid, hasVoucher ? toVoucher(paid) : undefined))
  }

/** The server has not decided, or nobody has heard of it: the points may be spent all the same. */
const lookAfterLost =
  (attempt: RedemptionAttempt): Thunk<Promise<Problem | undefined>> =>
  async dispatch => {
    await giveUp(attempt)
    const isPaid = (await dispatch(lookForOutcome)) && (await dispatch(isAnyPaid([attempt])))
    return isPaid ? undefined : { kind: 'unclear' }
  }

/**
 * Sends a redemption, unless an earlier one is under way or turns out to have succeeded. The customer is told of a success;
 * a problem is for the screen to explain. Never rejects.
 */
export const redeemOnce =
  (bounty: Bounty, { fields = {}, quantity, chosen }: Wish): Thunk<Promise<Problem | undefined>> =>
  async (dispatch, getState) => {
    const userId = await dispatch(identifyCustomer)
    if (userId === undefined) return { kind: 'failed' }
    const wish = createAttempt(bounty, { userId, quantity, chosen })
    // It may have been redeemed in another tab since this one was drawn.
    const voucher = givesVoucher(wish) ? await findVoucher(bounty.id) : undefined
    if (voucher) {
      dispatch(deliver(wish, voucher))
      return undefined
    }
    const earlier = await openRedemptions(userId, bounty.id)
    if (earlier.some(isAwaited)) return dispatch(joinRedemption(wish))
    if (earlier.length) {
      if (!(await dispatch(lookForOutcome))) return { kind: 'failed' }
      if (await dispatch(isAnyPaid(earlier))) return undefined
    }

    const known = findReward(getBounties(getState()), bounty.id) ?? bounty
    const body = fields instanceof FormData ? fields : { bounty_id: bounty.id, ...fields }
    const attempt = createAttempt(known, { userId, quantity, chosen, timeLimit: timeLimitOf({ body }) })
    const isFree = async () => !(await openRedemptions(userId, bounty.id)).some(isAwaited) && !(await isPaidElsewhere(wish))
    if (!(await keepFirst(attempt, isFree))) return dispatch(joinRedemption(wish))

    const { answer, error } = await redeemBounty(body).then(
      answer => ({ answer, error: undefined }),
      (error: unknown) => ({ answer: undefined, error }),
    )
    if (answer?.success) {
      await dispatch(succeed(attempt, answer))
      return undefined
    }
    console.log('A reward could not be redeemed', kindOf(error))
    // An answer that decides nothing is none.
    if (answer || isLost(error)) return dispatch(lookAfterLost(attempt))
    await dropAttempt(attempt)
    const refusal = refusalOf(error)
    return refusal ? { kind: 'refused', code: refusal.code } : { kind: 'failed' }
  }
