import type { Account } from '../accounts'
import type { World } from '../world'
import { belongingsOf, type PromoCodes } from './belongings'
import { rewardOf } from './rewardsOf'

/** A customer's codes as the app reads them: an activated record lacks the member of a received one, and the reverse. */
export function promoRecord(
  world: World,
  account: Account,
  { codes, reward: id, created, expiration_date, ...rest }: PromoCodes,
) {
  const reward = world.data.rewards.find(one => one.id === id)!
  const written = codes.map(code => ({ code }))
  return {
    ...rest,
    bounty: rewardOf(world, account, reward),
    ...(created ? { fetched_promo_codes: written, created } : { activated_promo_codes: written, expiration_date }),
  }
}

export const promoRecords = (world: World, account: Account, kind: 'received' | 'activated') =>
  belongingsOf(world, account)
    .promoCodes.filter(({ created }) => Boolean(created) === (kind === 'received'))
    .map(record => promoRecord(world, account, record))

const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789'

export const newPromoCode = () => Array.from({ length: 8 }, () => letters[Math.floor(Math.random() * letters.length)]).join('')

const month = 30 * 86_400_000
export const inAMonth = () => new Date(Date.now() + month).toISOString()
