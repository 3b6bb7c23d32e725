import { randomUUID } from 'node:crypto'
import type { Account } from '../accounts'
import type { World } from '../world'
import { type Activity, belongingsOf, type PoolType, type Text } from './belongings'

interface Movement {
  message: Text
  /** "PURCHASE", "COUPON", "REWARD", … */
  code: string
  /** Points of a single shop, or of a point pool; without them the customer's own points move. */
  shop?: number
  pool?: { id: string; type: PoolType }
  metadata?: Activity['metadata']
}

/** Adds points to an account, or takes them off, and writes it into the activity feed. */
export function movePoints(world: World, account: Account, points: number, movement: Movement) {
  const { activities, shopPoints, poolPoints } = belongingsOf(world, account)
  const { shop, pool, code, message, metadata = {} } = movement
  if (shop) shopPoints[shop] = (shopPoints[shop] ?? 0) + points
  else if (pool) poolPoints[pool.id] = (poolPoints[pool.id] ?? 0) + points
  else account.relationship.points += points

  const place = world.data.places.find(({ id }) => id === shop)
  const title = place ? { title: place.name } : null
  activities.unshift({
    uuid: randomUUID(),
    message,
    points: Math.abs(points),
    pointsText: pointsText(points, pool?.type),
    activity_class: points > 0 ? 0 : points < 0 ? 1 : 2,
    activity_code: code,
    point_pool_type: pool?.type ?? 'GN',
    created: new Date().toISOString(),
    shop: title,
    customer_relationship: { shop: title },
    metadata,
  })
}

export function pointsText(points: number, pool?: PoolType): Text {
  const count = Math.abs(points)
  if (!count) return ''
  const sign = points < 0 ? '−' : '+'
  if (pool === 'SC') return { de: `${sign}${count} Stempel`, en: `${sign}${count} ${count === 1 ? 'stamp' : 'stamps'}` }
  return { de: `${sign}${count} ${count === 1 ? 'Stern' : 'Sterne'}`, en: `${sign}${count} ${count === 1 ? 'Star' : 'Stars'}` }
}
