import { type Attempt, openAttempts } from '../../attempts'
import type { Bounty, BountyLists, Id } from '../../records'
import { findReward, getCustomerRelationshipPoints, isSameId } from '../rewardRules'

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
}

const KIND = 'redeeming'

export const createAttempt = (bounty: Bounty, about: Pick<RedemptionAttempt, 'userId' | 'quantity' | 'chosen' | 'timeLimit'>) => {
  const time = Date.now()
  return { key: `${KIND}:${bounty.id}:${time}`, time, bounty, ...about }
}

/** The customer's redemptions whose outcome nobody has heard, of one reward or of all. */
export async function openRedemptions(userId?: Id, bountyId?: Id): Promise<RedemptionAttempt[]> {
  const attempts = await openAttempts<RedemptionAttempt & { redeemCount?: number }>(KIND, userId)
  return attempts
    .map(({ redeemCount, ...attempt }) => {
      // Former versions kept the count alone, under the id of the reward.
      const bounty = attempt.bounty ?? { id: attempt.key.split(':')[1]!, redeem_count: redeemCount }
      return { ...attempt, bounty }
    })
    .filter(({ bounty }) => bountyId === undefined || isSameId(bounty.id, bountyId))
}

const isPaidFromSame = (a: Bounty, b: Bounty) =>
  String(a.point_pool?.id) === String(b.point_pool?.id) && String(a.shop?.id) === String(b.shop?.id)

const priceOf = ({ bounty, quantity = 1 }: RedemptionAttempt) =>
  bounty.consume_points === false ? 0 : (bounty.needed_points ?? 0) * quantity

/** Whether the server has booked it, as far as rewards can tell that were loaded since. */
export function isBooked(attempt: RedemptionAttempt, lists: BountyLists): boolean {
  const { bounty } = attempt
  const now = findReward(lists, bounty.id)
  if (now) return (now.redeem_count ?? 0) > (bounty.redeem_count ?? 0)
  // Whoever takes the last one sees it leave the lists. Another reward knows what he has left to pay with.
  const other = Object.values(lists)
    .flat()
    .find(one => one && isPaidFromSame(one, bounty))
  return other !== undefined && getCustomerRelationshipPoints(other) <= getCustomerRelationshipPoints(bounty) - priceOf(attempt)
}

/** Any reward as it is once this one has been redeemed. */
export const afterRedemption =
  (attempt: RedemptionAttempt) =>
  (other: Bounty): Bounty => ({
    ...other,
    ...(isSameId(other.id, attempt.bounty.id) && { redeem_count: (other.redeem_count ?? 0) + (attempt.quantity ?? 1) }),
    ...(isPaidFromSame(other, attempt.bounty) && { cr_points: getCustomerRelationshipPoints(other) - priceOf(attempt) }),
  })
