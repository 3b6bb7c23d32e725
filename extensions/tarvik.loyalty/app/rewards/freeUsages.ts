import { queryClient, useOnReturn } from '@app/resources'
import { useQuery } from '@tanstack/react-query'
import { LOYALTY_QUERY_KEYS } from '../names'
import type { Bounty, Id } from '../records'
import { type FreeUsages, fetchFreeRewardUsages } from './rewardRequests'

const freeUsagesOf = (rewardId: Id) => ({
  queryKey: [LOYALTY_QUERY_KEYS.FREE_REWARD_USAGES, rewardId],
  queryFn: () => fetchFreeRewardUsages(rewardId),
  // The screens from a reward's page to its redemption share one request.
  staleTime: 10_000,
})

/**
 * Loads how often the customer can redeem the reward for free, and until when. Loads it again whenever the screen is seen:
 * the free usages may have been spent on another device.
 */
export function useFreeUsages(rewardId: Id, enabled = true) {
  const query = freeUsagesOf(rewardId)
  const { queryKey } = query
  useOnReturn(() => queryClient.invalidateQueries({ queryKey }, { cancelRefetch: false }))
  return useQuery({ ...query, enabled })
}

/** If the free usages couldn't be loaded, they count as none: nobody pays more than the price they have read. */
const withoutFree = (quantity: number, usages?: FreeUsages) => Math.max(0, quantity - (usages?.total ?? 0))

/** Returns how many of `quantity` cost points. Free usages are spent first. */
export function usePaidQuantity({ id, is_free_reward_usage_enabled }: Bounty, quantity: number): number {
  const { data } = useFreeUsages(id, Boolean(is_free_reward_usage_enabled))
  return withoutFree(quantity, data)
}

/** Like `usePaidQuantity`, but always loads the free usages: customers are about to pay, or to read what they will pay. */
export async function loadPaidQuantity({ id, is_free_reward_usage_enabled }: Bounty, quantity: number): Promise<number> {
  if (!is_free_reward_usage_enabled) return quantity
  return withoutFree(quantity, await queryClient.fetchQuery({ ...freeUsagesOf(id), staleTime: 0 }).catch(() => undefined))
}
