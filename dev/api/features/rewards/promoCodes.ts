import { customerData, filledUp } from '../../server/sampleData'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import { rewards } from './rewards'
import { rewardOf } from './rewardsOf'

/** A customer's codes for one reward. `created` is set if the reward was redeemed, `expiration_date` if it was activated. */
interface PromoCodes {
  id: number
  reward: number
  codes: string[]
  created?: string
  expiration_date?: string
  variations?: { key: string; value: string }[]
}

const ofMila: PromoCodes[] = [
  { id: 501, reward: 104, codes: ['SAVE10'], expiration_date: '@+20d' },
  { id: 502, reward: 116, codes: ['A1', 'B2'], created: '@-35d' },
]
const further = (codes: PromoCodes, number: number): PromoCodes => ({ ...codes, id: 100_000 + number, codes: [`MORE${number}`] })

export const promoCodes = customerData<PromoCodes[]>(options => ({ mila: filledUp(ofMila, options, further) }), [])

/** Returns a customer's codes in the server's format. */
export function promoRecord(
  world: World,
  account: Account,
  { codes, reward: id, created, expiration_date, ...rest }: PromoCodes,
) {
  const reward = rewards.of(world).find(one => one.id === id)!
  const written = codes.map(code => ({ code }))
  return {
    ...rest,
    bounty: rewardOf(world, account, reward),
    ...(created ? { fetched_promo_codes: written, created } : { activated_promo_codes: written, expiration_date }),
  }
}

export function promoRecords(world: World, account: Account, kind: 'received' | 'activated') {
  // The reward may be missing if a client has replaced the sample rewards.
  const known = new Set(rewards.of(world).map(({ id }) => id))
  return promoCodes
    .of(world, account)
    .filter(({ created, reward }) => known.has(reward) && Boolean(created) === (kind === 'received'))
    .map(record => promoRecord(world, account, record))
}

const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'

export const newPromoCode = () => Array.from({ length: 8 }, () => letters[Math.floor(Math.random() * letters.length)]).join('')

const month = 30 * 86_400_000
export const inAMonth = () => new Date(Date.now() + month).toISOString()
