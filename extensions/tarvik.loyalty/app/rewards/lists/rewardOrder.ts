import type { Bounty } from '../../records'
import { isUsedUp } from '../rewardRules'

/** A reward whose state is unknown comes first: nobody may miss it. */
function reachability({ is_redeemable, needed_points, cr_points }: Bounty): number {
  if (is_redeemable || needed_points === 0) return Number.MAX_VALUE
  const share = (cr_points ?? Number.NaN) / (needed_points ?? Number.NaN)
  return Number.isNaN(share) ? Number.POSITIVE_INFINITY : Math.min(share, Number.MAX_VALUE)
}

/** What the customer can have soonest comes first; what he has used up is left out. */
export function sortBountiesByReachability(bounties: Bounty[]): Bounty[] {
  const values = new Map(bounties.map(bounty => [bounty, reachability(bounty)]))
  const compare = (a: Bounty, b: Bounty) => {
    const [first, second] = [values.get(a)!, values.get(b)!]
    return first === second ? 0 : second > first ? 1 : -1
  }
  return bounties.filter(bounty => !isUsedUp(bounty)).sort(compare)
}
