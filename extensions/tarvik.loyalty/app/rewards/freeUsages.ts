import { queryClient, useOnReturn } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { LOYALTY_QUERY_KEYS } from '../names'
import type { Bounty, Id } from '../records'
import { type FreeUsages, fetchFreeRewardUsages } from './rewardRequests'
import { isPaidByActivation } from './rewardRules'

const freeUsagesOf = (rewardId: Id) => ({
  queryKey: [LOYALTY_QUERY_KEYS.FREE_REWARD_USAGES, rewardId],
  queryFn: () => fetchFreeRewardUsages(rewardId),
  // Saves a second request when the customer goes from the reward's page to the screen where they redeem it.
  staleTime: 10_000,
})

/**
 * Loads the customer's free redemptions of the reward. Reloads them when the customer returns to the screen, because another
 * device may have used some.
 */
export function useFreeUsages(rewardId: Id, enabled = true) {
  const query = freeUsagesOf(rewardId)
  const { queryKey } = query
  useOnReturn(() => queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false }))
  return useQuery({ ...query, enabled })
}

/**
 * Returns how many of `quantity` redemptions cost points. If the free ones couldn't be loaded, returns the full quantity. Customers
 * then see the highest possible price, and never pay more than that.
 */
const withoutFree = (quantity: number, usages?: FreeUsages) => Math.max(0, quantity - (usages?.total ?? 0))

/** Returns how many of `quantity` redemptions cost points. The customer's free redemptions are used up first. */
export function usePaidQuantity(bounty: Bounty, quantity: number): number {
  const { data } = useFreeUsages(bounty.id, Boolean(bounty.is_free_reward_usage_enabled))
  return isPaidByActivation(bounty) ? 0 : withoutFree(quantity, data)
}

/**
 * Returns how many of `quantity` redemptions cost points. Asks the server again, so that the price is up to date. If that fails,
 * returns `otherwise`, by default the full quantity.
 */
export async function loadPaidQuantity(bounty: Bounty, quantity: number, otherwise = quantity): Promise<number> {
  if (isPaidByActivation(bounty)) return 0
  if (!bounty.is_free_reward_usage_enabled) return quantity
  const usages = await queryClient.fetchQuery({ ...freeUsagesOf(bounty.id), staleTime: 0 }).catch(() => undefined)
  return usages ? withoutFree(quantity, usages) : otherwise
}
