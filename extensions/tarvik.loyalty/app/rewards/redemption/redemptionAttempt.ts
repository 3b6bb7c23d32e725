import { DAY_MS } from '@app/device/clock'
import { type Attempt, readAttempts } from '../../attempts'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { getCustomerRelationshipPoints, isPromoCode, isSameId } from '../rewardRules'

/** The customer's choices, which the voucher shows. */
export interface ShopChoice {
  shop?: string
  variations?: { key: string; value: string }[]
}

export interface RedemptionAttempt extends Attempt {
  /** The reward before the redemption. Later changes show whether the attempt has succeeded. */
  bounty: Bounty
  quantity?: number
  /** Only for redemptions in a shop, which give a voucher. */
  chosen?: ShopChoice
  /** The server's record of the redemption. */
  received?: PromoCodeRecord
  /** How many payments of the same amount are known to belong to other redemptions. */
  othersPaid?: number
  /** Seconds that the voucher had been running at `time`. Absent until the customer opens it. */
  used?: number
  /** The device clock was set back while the voucher ran. */
  wasSetBack?: boolean
}

const KIND = 'redeeming'

export const createAttempt = (bounty: Bounty, about: Pick<RedemptionAttempt, 'userId' | 'quantity' | 'chosen' | 'timeLimit'>) => {
  const time = Date.now()
  return { key: `${KIND}:${bounty.id}:${time}`, time, bounty, ...about }
}

/** A redemption whose response was lost is forgotten after this time. Paid ones are kept until their voucher is over. */
const LIFETIME_MS = 30 * DAY_MS

async function readRedemptions(userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> {
  const attempts = await readAttempts<RedemptionAttempt & { redeemCount?: number }>(KIND, LIFETIME_MS, userId)
  return attempts
    .map(({ redeemCount, ...attempt }) => {
      // Earlier releases only stored the count, and the reward's id in the key.
      const bounty = attempt.bounty ?? { id: attempt.key.split(':')[1]!, redeem_count: redeemCount }
      return { ...attempt, bounty }
    })
    .filter(({ bounty }) => bountyId === undefined || isSameId(bounty.id, bountyId))
}

/** Returns the customer's redemptions with an unknown outcome, of one reward or of all. */
export const openRedemptions = async (userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> =>
  (await readRedemptions(userId, bountyId)).filter(({ isPaid }) => !isPaid)

/** Only for `vouchers.ts`: the record of a paid redemption is a voucher. */
export const paidRedemptions = async (userId?: Id): Promise<RedemptionAttempt[]> =>
  (await readRedemptions(userId)).filter(({ isPaid }) => isPaid)

/** Promo codes replace the voucher. */
export const givesVoucher = ({ bounty, chosen }: RedemptionAttempt): boolean => chosen !== undefined && !isPromoCode(bounty)

export const isPaidFromSame = (a: Bounty, b: Bounty) =>
  String(a.point_pool?.id) === String(b.point_pool?.id) && String(a.shop?.id) === String(b.shop?.id)

export const priceOf = ({ bounty, quantity = 1 }: RedemptionAttempt) =>
  bounty.consume_points === false ? 0 : (bounty.needed_points ?? 0) * quantity

/** Returns any reward as it is after this redemption, with the new count and balance. */
export const afterRedemption =
  (attempt: RedemptionAttempt) =>
  (other: Bounty): Bounty => ({
    ...other,
    ...(isSameId(other.id, attempt.bounty.id) &&
      typeof other.redeem_count === 'number' && { redeem_count: other.redeem_count + (attempt.quantity ?? 1) }),
    ...(isPaidFromSame(other, attempt.bounty) && { cr_points: getCustomerRelationshipPoints(other) - priceOf(attempt) }),
  })

/** Corrects another open attempt once this one is known to be paid. */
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
