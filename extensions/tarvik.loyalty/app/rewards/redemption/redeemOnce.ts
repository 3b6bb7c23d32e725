import { type Dispatch, find, isRequestFailure, kindOf, type State, type Thunk } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import { FETCHED_PROMO_BOUNTIES_SCHEMA } from '../../names'
import type { Bounty, BountyLists, Id, PromoCodeRecord } from '../../records'
import { setAllBounties } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { getBounties } from '../../state/selectors'
import { redeemBounty } from '../bountyRequests'
import { findReward, isPromoCode, isSameId } from '../bountyRules'
import { startVoucher } from '../voucher/voucherRecord'
import { judge, type RedemptionMark, readMark, removeMark, type ShopChoice, writeMark } from './redemptionMark'

export interface Redeemed {
  kind: 'redeemed'
  /** Its codes, where the reward gives some. */
  received?: PromoCodeRecord
  /** It has to be shown at the till, and its time runs. */
  hasVoucher: boolean
  mark: RedemptionMark
}

export type Outcome =
  | Redeemed
  | { kind: 'refused'; code?: string }
  /** The server did not get as far as a decision. */
  | { kind: 'failed' }
  /** No answer came: the points may be spent. */
  | { kind: 'unclear' }
  /** Another tab had sent it, and has told the customer. */
  | { kind: 'elsewhere' }

interface RedemptionAnswer {
  success?: boolean
  code?: string
  fetched_bounty?: PromoCodeRecord
  promo_code?: string | null
  error?: unknown
}

const INTERVAL_S = 3

const loadLists: Thunk<Promise<BountyLists | undefined>> = dispatch =>
  dispatch(fetchBounties()).then(
    ({ payload }) => payload,
    () => undefined,
  )

/**
 * What became of a redemption whose answer nobody here waits for: after a reload, a lost connection, or in another tab.
 * Undefined when there is none, or when it turns out that the reward was not redeemed.
 */
export const settle =
  (bounty: Bounty): Thunk<Promise<Outcome | undefined>> =>
  async (dispatch, getState) => {
    const read = () => readMark(bounty.id, getUser(getState())?.id)
    let mark = await read()
    if (!mark) return undefined
    while (mark) {
      const lists = await dispatch(loadLists)
      // The mark stays, and settles it another time.
      if (!lists) return { kind: 'failed' }
      const verdict = judge(mark, findReward(lists, bounty.id), Date.now())
      if (verdict !== 'running') {
        // Another tab may have been quicker, and the voucher be used already.
        if (!(await read())) break
        const hasVoucher = verdict === 'redeemed' && (await giveVoucher(bounty, mark, mark.time))
        await removeMark(bounty.id)
        if (verdict === 'redeemed') {
          return { kind: 'redeemed', mark, hasVoucher, received: await dispatch(findReceived(bounty)) }
        }
        return verdict === 'unclear' ? { kind: 'unclear' } : undefined
      }
      await delay(INTERVAL_S)
      mark = await read()
    }
    return { kind: 'elsewhere' }
  }

/** Before the mark goes: at no moment may a reward that is paid for look like one that can be had. */
async function giveVoucher(bounty: Bounty, { chosen, userId }: RedemptionMark, time: number, answer?: RedemptionAnswer) {
  if (!chosen || (answer ? answer.promo_code : isPromoCode(bounty))) return false
  const { variations, ...about } = chosen
  const fetchedBounty = answer ? (answer.fetched_bounty ?? {}) : { variations }
  // By now another customer may have signed in.
  await startVoucher(bounty.id, time, { ...about, fetchedBounty, userId })
  return true
}

/** The answer with the codes was lost: the newest ones of this reward are those. */
const findReceived =
  ({ id, ...bounty }: Bounty): Thunk<Promise<PromoCodeRecord | undefined>> =>
  async dispatch => {
    if (!isPromoCode({ id, ...bounty })) return undefined
    const records: PromoCodeRecord[] = await dispatch(find(FETCHED_PROMO_BOUNTIES_SCHEMA)).then(
      ({ payload }) => (Array.isArray(payload) ? payload : []),
      () => [],
    )
    const own = records.filter(record => isSameId(record?.bounty?.id, id))
    return own.sort((a, b) => (b.created ?? '').localeCompare(a.created ?? ''))[0]
  }

/** The lists may fail to load after it: then the next redemption, if it got lost, would be taken for this one. */
const countOne =
  ({ id }: Bounty, { redeemCount }: RedemptionMark) =>
  (dispatch: Dispatch, getState: () => State): void => {
    const counted = (bounty: Bounty) => (isSameId(bounty?.id, id) ? { ...bounty, redeem_count: redeemCount + 1 } : bounty)
    const lists = Object.entries(getBounties(getState()))
    dispatch(
      setAllBounties(Object.fromEntries(lists.map(([name, list]) => [name, Array.isArray(list) ? list.map(counted) : list]))),
    )
  }

/** Sends a redemption, unless an earlier one may still succeed. Never rejects. */
export const redeemOnce =
  (bounty: Bounty, fields: object | FormData, chosen?: ShopChoice): Thunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const earlier = await dispatch(settle(bounty))
    if (earlier) return earlier
    const userId: Id | undefined = getUser(getState())?.id
    const known = findReward(getBounties(getState()), bounty.id) ?? bounty
    const mark: RedemptionMark = { userId, time: Date.now(), redeemCount: known.redeem_count ?? 0, chosen }
    await writeMark(bounty.id, mark)
    const body = fields instanceof FormData ? fields : { bounty_id: bounty.id, ...fields }
    const answer: RedemptionAnswer = await redeemBounty<RedemptionAnswer>(body).catch((error: unknown) => ({ error }))
    if (answer.success === undefined) return dispatch(settleUnanswered(bounty, mark, answer.error))
    const hasVoucher = answer.success && (await giveVoucher(bounty, mark, Date.now(), answer))
    if (answer.success) dispatch(countOne(bounty, mark))
    await removeMark(bounty.id)
    if (answer.success) return { kind: 'redeemed', received: answer.fetched_bounty, hasVoucher, mark }
    return { kind: 'refused', code: answer.code }
  }

/** The server has not decided, or nobody has heard of it: the points may be spent all the same. */
const settleUnanswered =
  (bounty: Bounty, mark: RedemptionMark, error: unknown): Thunk<Promise<Outcome>> =>
  async dispatch => {
    console.log('A reward could not be redeemed', kindOf(error))
    // Whatever a server did that has answered, with a page perhaps, it has done.
    const isLost = isRequestFailure(error) && ['network', 'timeout'].includes(error.payload.reason)
    // A reload breaks a request off as well. Its page is gone before this, and the next one must not take it for ended.
    if (isLost) await delay(0.5)
    await writeMark(bounty.id, { ...mark, isOver: true })
    const settled = await dispatch(settle(bounty))
    return settled && settled.kind !== 'failed' ? settled : { kind: isLost ? 'unclear' : 'failed' }
  }
