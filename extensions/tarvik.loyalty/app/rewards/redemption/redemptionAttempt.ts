import { DAY_MS } from '@app/device/clock'
import { type Attempt, readAttempts } from '../../attempts'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { getCustomerRelationshipPoints, isPromoCode, isSameId } from '../rewardRules'

/** What the voucher will say. */
export interface ShopChoice {
  shop?: string
  variations?: { key: string; value: string }[]
}

export interface RedemptionAttempt extends Attempt {
  /** As it was before: what has changed since then tells what became of the attempt. */
  bounty: Bounty
  quantity?: number
  /** Of a redemption in a shop, which gives a voucher. */
  chosen?: ShopChoice
  /** What the server has given for it. */
  received?: PromoCodeRecord
  /** How many payments of the same amount are known to be others' since then. */
  othersPaid?: number
  /** Seconds that its voucher had run at `time`. Absent until the customer shows the voucher. */
  used?: number
  /** The device clock was set back while the voucher ran. */
  wasSetBack?: boolean
}

const KIND = 'redeeming'

export const createAttempt = (bounty: Bounty, about: Pick<RedemptionAttempt, 'userId' | 'quantity' | 'chosen' | 'timeLimit'>) => {
  const time = Date.now()
  return { key: `${KIND}:${bounty.id}:${time}`, time, bounty, ...about }
}

/** A redemption whose answer was lost is looked for so long. One that is paid for is kept until its voucher is opened. */
const LIFETIME_MS = 30 * DAY_MS

async function readRedemptions(userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> {
  const attempts = await readAttempts<RedemptionAttempt & { redeemCount?: number }>(KIND, LIFETIME_MS, userId)
  return attempts
    .map(({ redeemCount, ...attempt }) => {
      // Former versions kept the count alone, under the id of the reward.
      const bounty = attempt.bounty ?? { id: attempt.key.split(':')[1]!, redeem_count: redeemCount }
      return { ...attempt, bounty }
    })
    .filter(({ bounty }) => bountyId === undefined || isSameId(bounty.id, bountyId))
}

/** The customer's redemptions whose outcome nobody has heard, of one reward or of all. */
export const openRedemptions = async (userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> =>
  (await readRedemptions(userId, bountyId)).filter(({ isPaid }) => !isPaid)

/** For `vouchers.ts` alone: once a redemption is paid for, its record is a voucher. */
export const paidRedemptions = async (userId?: Id): Promise<RedemptionAttempt[]> =>
  (await readRedemptions(userId)).filter(({ isPaid }) => isPaid)

/** Codes take the place of a voucher. */
export const givesVoucher = ({ bounty, chosen }: RedemptionAttempt): boolean => chosen !== undefined && !isPromoCode(bounty)

export const isPaidFromSame = (a: Bounty, b: Bounty) =>
  String(a.point_pool?.id) === String(b.point_pool?.id) && String(a.shop?.id) === String(b.shop?.id)

export const priceOf = ({ bounty, quantity = 1 }: RedemptionAttempt) =>
  bounty.consume_points === false ? 0 : (bounty.needed_points ?? 0) * quantity

/** Any reward as it is once this one has been redeemed. */
export const afterRedemption =
  (attempt: RedemptionAttempt) =>
  (other: Bounty): Bounty => ({
    ...other,
    ...(isSameId(other.id, attempt.bounty.id) &&
      typeof other.redeem_count === 'number' && { redeem_count: other.redeem_count + (attempt.quantity ?? 1) }),
    ...(isPaidFromSame(other, attempt.bounty) && { cr_points: getCustomerRelationshipPoints(other) - priceOf(attempt) }),
  })

/** Any open attempt once this one is known to be paid. */
export const afterPayment =
  (attempt: RedemptionAttempt) =>
  (other: RedemptionAttempt): RedemptionAttempt => {
    const isAlike = isPaidFromSame(other.bounty, attempt.bounty) && priceOf(other) === priceOf(attempt)
    return {
      ...other,
      bounty: afterRedemption(attempt)(other.bounty),
      othersPaid: (other.othersPaid ?? 0) + (isAlike ? 1 : 0),
    }
  }
