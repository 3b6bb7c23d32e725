import { useQuery } from '@tanstack/react-query'
import { LOYALTY_QUERY_KEYS } from '../names'
import type { Bounty, Id } from '../records'
import { fetchFreeRewardUsages } from './rewardRequests'

/** How often the customer can still have the reward for nothing, and until when. */
export const useFreeUsages = (rewardId: Id, enabled = true) =>
  useQuery({
    queryKey: [LOYALTY_QUERY_KEYS.FREE_REWARD_USAGES, rewardId],
    queryFn: () => fetchFreeRewardUsages(rewardId),
    staleTime: Number.POSITIVE_INFINITY,
    enabled,
  })

/** How many of so many cost him something: what he has for nothing goes first. */
export function usePaidQuantity({ id, is_free_reward_usage_enabled }: Bounty, quantity: number): number {
  const { data } = useFreeUsages(id, Boolean(is_free_reward_usage_enabled))
  return Math.max(0, quantity - (data?.total ?? 0))
}
