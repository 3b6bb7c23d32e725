import { DAY_MS } from '@app/device/clock'
import { isSameId } from '@app/resources'
import { type Attempt, readAttempts } from '../../attempts'
import type { Bounty, Id, PromoCodeRecord } from '../../records'
import { getCustomerRelationshipPoints, getPrice, isPromoCode, roundPoints } from '../rewardRules'

/** What the customer has chosen in a shop. The voucher shows it to the staff. */
export interface ShopChoice {
  shop?: string
  variations?: { key: string; value: string }[]
}

export interface RedemptionAttempt extends Attempt {
  /** The reward before the redemption. A comparison with its later data shows whether the redemption has succeeded. */
  bounty: Bounty
  quantity?: number
  /** Set only if the reward is redeemed in a shop. Customers then get a voucher or promo codes. */
  chosen?: ShopChoice
  /** The server's record of the redemption, with any promo codes. */
  received?: PromoCodeRecord
  /** Number of payments of the same price that belong to other redemptions. */
  othersPaid?: number
  /** How many seconds the voucher had been open at `time`. Undefined if it was never opened. */
  used?: number
  /** For how many seconds the voucher is valid, as the customer was told when they opened it. Missing in older records. */
  lasts?: number
  /** The device clock was moved back while the voucher was open. */
  wasSetBack?: boolean
}

const KIND = 'redeeming'

export const createAttempt = (bounty: Bounty, about: Pick<RedemptionAttempt, 'userId' | 'quantity' | 'chosen' | 'timeLimit'>) => {
  const time = Date.now()
  return { key: `${KIND}:${bounty.id}:${time}`, time, bounty, ...about }
}

/** The app remembers redemptions with an unknown outcome for this long. Vouchers are kept until their time is up. */
const LIFETIME_MS = 30 * DAY_MS

async function readRedemptions(userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> {
  const attempts = await readAttempts<RedemptionAttempt & { redeemCount?: number }>(KIND, LIFETIME_MS, userId)
  return attempts
    .map(({ redeemCount, ...attempt }) => {
      // Records from releases before 26 December 2026 lack the reward, so its id is taken from the key.
      const bounty = attempt.bounty ?? { id: attempt.key.split(':')[1]!, redeem_count: redeemCount }
      return { ...attempt, bounty }
    })
    .filter(({ bounty }) => bountyId === undefined || isSameId(bounty.id, bountyId))
}

/** Returns the customer's redemptions with an unknown outcome. With a `bountyId`, returns only those of that reward. */
export const openRedemptions = async (userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> =>
  (await readRedemptions(userId, bountyId)).filter(({ isPaid }) => !isPaid)

/** Returns the redemptions for which the customer has a voucher. */
export const paidRedemptions = async (userId?: Id): Promise<RedemptionAttempt[]> =>
  (await readRedemptions(userId)).filter(({ isPaid }) => isPaid)

/** Returns whether the redemption gives the customer a voucher. Rewards with promo codes don't need one. */
export const givesVoucher = ({ bounty, chosen }: RedemptionAttempt): boolean => chosen !== undefined && !isPromoCode(bounty)

export const usesSameBalance = (a: Bounty, b: Bounty) =>
  String(a.point_pool?.id) === String(b.point_pool?.id) && String(a.shop?.id) === String(b.shop?.id)

export const priceOf = ({ bounty, quantity }: RedemptionAttempt) => getPrice(bounty, quantity)

/** Returns a function that updates a reward's number of redemptions and the customer's balance after this redemption. */
export const afterRedemption =
  (attempt: RedemptionAttempt) =>
  (other: Bounty): Bounty => ({
    ...other,
    ...(isSameId(other.id, attempt.bounty.id) &&
      typeof other.redeem_count === 'number' && { redeem_count: other.redeem_count + (attempt.quantity ?? 1) }),
    ...(usesSameBalance(other, attempt.bounty) && {
      cr_points: roundPoints(getCustomerRelationshipPoints(other) - priceOf(attempt)),
    }),
  })

/** Returns a function that updates another open attempt, so that this payment doesn't count for both. */
export const afterPayment =
  (attempt: RedemptionAttempt) =>
  (other: RedemptionAttempt): RedemptionAttempt => {
    const hasSamePrice = usesSameBalance(other.bounty, attempt.bounty) && priceOf(other) === priceOf(attempt)
    return {
      ...other,
      bounty: afterRedemption(attempt)(other.bounty),
      othersPaid: (other.othersPaid ?? 0) + (hasSamePrice ? 1 : 0),
    }
  }
