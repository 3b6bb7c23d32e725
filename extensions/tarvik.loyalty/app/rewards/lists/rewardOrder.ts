import type { Bounty } from '../../records'
import { getCustomerRelationshipPoints, isUsedUp } from '../rewardRules'

/**
 * Returns a number for sorting: the higher it is, the closer the customer is to the reward. If the price is unknown, the reward
 * comes first.
 */
function reachability(bounty: Bounty): number {
  const { is_redeemable, needed_points } = bounty
  if (is_redeemable || needed_points === 0) return Number.MAX_VALUE
  if (needed_points === undefined) return Number.POSITIVE_INFINITY
  return getCustomerRelationshipPoints(bounty) / needed_points
}

/** Sorts rewards by how close the customer is to getting them. Leaves out rewards that can't be redeemed again. */
export function sortBountiesByReachability(bounties: Bounty[]): Bounty[] {
  const values = new Map(bounties.map(bounty => [bounty, reachability(bounty)]))
  const compare = (a: Bounty, b: Bounty) => {
    const [first, second] = [values.get(a)!, values.get(b)!]
    return first === second ? 0 : second > first ? 1 : -1
  }
  return bounties.filter(bounty => !isUsedUp(bounty)).sort(compare)
}
