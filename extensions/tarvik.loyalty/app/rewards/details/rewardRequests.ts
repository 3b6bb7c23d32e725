import { getClientId } from '@app/client'
import { path } from '@app/resources'
import { readOutcome, send } from 'tarvik.vrelmont/app/loyaltyApi'
import type { BountyLists, Id, PromoCodeRecord } from '../../records'

export interface ActivationAnswer {
  /** Absent when the request did not get as far as a decision. */
  success?: boolean
  code?: string
  activated_bounty?: PromoCodeRecord
  /** All rewards, as they are now. */
  bounties?: BountyLists
}

const headers = { Accept: 'application/json', 'Content-Type': 'application/json' }
const client = () => path`/clients/${getClientId()}`

export const activateReward = async (rewardId: Id): Promise<ActivationAnswer> =>
  readOutcome(await send(`${client()}/bounties/activate/`, 'POST', headers, { bounty_id: rewardId }))

async function confirmed(response: Response): Promise<any> {
  if (!response.ok) throw new Error(`The server refused: ${response.status}`)
  return response.json()
}

/** Answers the reward that the server has saved. */
export const saveFavourite = async (rewardId: Id): Promise<Id> =>
  (await confirmed(await send(`${client()}/favourite-rewards/`, 'POST', headers, { reward: rewardId }))).reward

/** Takes and answers the id of the entry, not that of its reward. */
export const removeFavourite = async (favouriteId: Id): Promise<Id> =>
  (await confirmed(await send(`${client()}${path`/favourite-rewards/${favouriteId}/deactivate/`}`, 'PATCH', headers))).id
