import { path, readFailure, type Thunk } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import type { Bounty, BountyLists, Id, PromoCodeRecord } from '../records'
import { fetchBounties } from '../state/requests'
import { getBounties } from '../state/selectors'
import { findReward } from './rewardRules'

interface ActivationAnswer {
  success?: boolean
  activated_bounty?: PromoCodeRecord
  /** All rewards, after the activation. */
  bounties?: BountyLists
}

const client = () => path`/clients/${getClientId()}`

export interface RedemptionAnswer {
  success?: boolean
  /** The reward's code. Only used if there is no `fetched_bounty`. */
  promo_code?: string
  fetched_bounty?: PromoCodeRecord
}

/** Form data also contains the answers to the reward's form. */
export const redeemBounty = (body: object | FormData): Promise<RedemptionAnswer> =>
  apiRequest(`${client()}/bounties/redeem/`, { method: 'POST', body })

export const activateBounty = (bountyId: Id): Promise<ActivationAnswer> =>
  apiRequest(`${client()}/bounties/activate/`, { method: 'POST', body: { bounty_id: bountyId } })

/**
 * Reloads the rewards and returns this one, which shows whether a request without an answer has succeeded. Undefined if that
 * fails.
 */
export const rewardNow =
  ({ id }: Bounty): Thunk<Promise<Bounty | undefined>> =>
  (dispatch, getState) =>
    dispatch(fetchBounties()).then(
      () => findReward(getBounties(getState()), id),
      () => undefined,
    )

/** Returns the server's refusal. Undefined if the server didn't decide, for example because it couldn't be reached. */
export function refusalOf(error: unknown): { code?: string } | undefined {
  const { code, answer } = readFailure<{ success?: boolean }>(error)
  return answer?.success === false ? { code } : undefined
}

/** Returns the id of the reward that the server has saved. */
export async function saveFavourite(bountyId: Id): Promise<Id> {
  const body = { reward: bountyId }
  return (await apiRequest<{ reward: Id }>(`${client()}/favourite-rewards/`, { method: 'POST', body })).reward
}

/** Takes and returns the id of the favourite, not of its reward. */
export const removeFavourite = async (favouriteId: Id): Promise<Id> =>
  (await apiRequest<{ id: Id }>(client() + path`/favourite-rewards/${favouriteId}/deactivate/`, { method: 'PATCH' })).id

/** Rejects if the server refuses. */
export const takePart = (contestId: Id): Promise<{ success?: boolean }> =>
  apiRequest(client() + path`/bounties/${contestId}/participate/`, { method: 'POST' })

export interface FreeUsages {
  total: number
  usages?: { count: number; valid_until?: string }[]
}

export const fetchFreeRewardUsages = (bountyId: Id): Promise<FreeUsages> =>
  apiRequest(client() + path`/bounties/${bountyId}/redeemable-free-reward-usages/`)

interface RewardSavings {
  total_savings?: number
  /** "RECEIPTS" if the amount comes from the customer's receipts. */
  savings_type?: string
}

export const fetchTotalRewardSavingsAmount = (): Promise<RewardSavings> => apiRequest(`${client()}/bounties/savings/`)
