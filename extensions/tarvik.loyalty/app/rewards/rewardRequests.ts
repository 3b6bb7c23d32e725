import { isLost, isThrottled, path, readFailure, requestFailure, type Thunk } from '@app/resources'
import { getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { getErrorMessage, getExplanation } from 'tarvik.vrelmont/app/errors/errorTexts'
import type { Bounty, BountyLists, Id, PromoCodeRecord } from '../records'
import { fetchBounties } from '../state/requests'
import { t } from '../texts'
import { findReward } from './rewardRules'

interface ActivationAnswer {
  success?: boolean
  activated_bounty?: PromoCodeRecord
  /** All reward lists, updated after the customer has activated a reward. */
  bounties?: BountyLists
}

const client = () => path`/clients/${getClientId()}`

export interface RedemptionAnswer {
  success?: boolean
  /**
   * The promo code that the customer has received. Customers only get a voucher if it is missing. The app shows the codes in
   * `fetched_bounty`, and this one only if there are none.
   */
  promo_code?: string
  fetched_bounty?: PromoCodeRecord
}

/** Redeems a reward. If the reward has a form, the body is a `FormData` that also contains the customer's answers. */
export const redeemBounty = (body: object | FormData): Promise<RedemptionAnswer> =>
  apiRequest(`${client()}/bounties/redeem/`, { method: 'POST', body })

export const activateBounty = (bountyId: Id): Promise<ActivationAnswer> =>
  apiRequest(`${client()}/bounties/activate/`, { method: 'POST', body: { bounty_id: bountyId } })

/**
 * Reloads a reward, for example to find out whether it was activated although the response was lost. Resolves with undefined if
 * loading fails.
 */
export const reloadReward =
  ({ id }: Bounty): Thunk<Promise<Bounty | undefined>> =>
  dispatch =>
    dispatch(fetchBounties()).then(
      // Doesn't read the store, which ignores this response if the open page has requested the rewards again in the meantime.
      ({ payload }) => findReward(payload ?? {}, id),
      () => undefined,
    )

/** The server's reason for rejecting a request. Customers read the `message` instead of the app's own text. */
export interface Rejection {
  code?: string
  message?: string
}

/** Returns undefined if a request failed for another reason than a rejection, such as a lost connection. */
export function rejectionOf(error: unknown): Rejection | undefined {
  // After too many requests, customers read how long to wait.
  if (isThrottled(error)) return { message: getErrorMessage(error, {}) }
  const { status, answer, code } = readFailure<{ success?: boolean }>(error)
  const message = getExplanation(error)
  // Many servers send an error status with the code, instead of `success: false`. Status 401 means that the session has ended.
  const isRefused = Boolean(code || message) && status !== 401 && !isLost(error)
  if (!isRefused && answer?.success !== false) return undefined
  // Otherwise, customers would read that the reward has already been redeemed.
  const blocked = code === 'USER_BLOCKED' ? t('errorMessages.userBlocked') : undefined
  return { code, message: (isRefused && message) || blocked }
}

/** Saves a reward as one of the customer's favourites. Returns the id of the reward that the server has saved. */
export async function saveFavourite(bountyId: Id): Promise<Id> {
  const body = { reward: bountyId }
  return (await apiRequest<{ reward: Id }>(`${client()}/favourite-rewards/`, { method: 'POST', body })).reward
}

/** Removes a favourite, and returns its id. This is the id of the favourite's own record, not of the reward. */
export const removeFavourite = async (favouriteId: Id): Promise<Id> =>
  (await apiRequest<{ id: Id }>(client() + path`/favourite-rewards/${favouriteId}/deactivate/`, { method: 'PATCH' })).id

/** Enters the customer in a contest. Rejects if the server doesn't accept it, or doesn't say whether it has. */
export async function takePart(contestId: Id): Promise<void> {
  const { success } = await apiRequest(client() + path`/bounties/${contestId}/participate/`, { method: 'POST' })
  if (!success) throw requestFailure('unreadable')
}

export interface FreeUsages {
  total: number
  usages?: { count: number; valid_until?: string }[]
}

export const fetchFreeRewardUsages = (bountyId: Id): Promise<FreeUsages> =>
  apiRequest(client() + path`/bounties/${bountyId}/redeemable-free-reward-usages/`)

interface RewardSavings {
  total_savings?: number
  /** "RECEIPTS" if the savings are calculated from the customer's receipts. */
  savings_type?: string
}

export const fetchTotalRewardSavingsAmount = (): Promise<RewardSavings> => apiRequest(`${client()}/bounties/savings/`)
