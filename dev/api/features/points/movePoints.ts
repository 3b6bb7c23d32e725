import { randomUUID } from 'node:crypto'
import { customerData } from '../../server/sampleData'
import type { Text } from '../../server/texts'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import { places } from '../places/places'
import { type Activity, activities, type PoolType, pointsText } from './activities'

/** Points that only count at one shop, by shop id. */
export const shopPoints = customerData<Record<string, number>>(() => ({ mila: { 1: 12, 2: 45 } }), {})

/** The customer's points in each point pool, by the pool's id. */
export const poolPoints = customerData<Record<string, number>>(
  () => ({ mila: { 2: 3, 3: 18, 4: 25, 5: 2, 6: 350 }, jonas: { 2: 1 } }),
  {},
)

const add = (amounts: Record<string, number>, id: string | number, points: number) => {
  amounts[id] = (amounts[id] ?? 0) + points
}

interface Movement {
  message: Text
  /** Kind of activity: "PURCHASE", "COUPON", "REWARD", … */
  code: string
  /** The id of the shop where the points count. If neither a shop nor a pool is given, the points count everywhere. */
  shop?: number
  pool?: { id: string; type: PoolType }
  metadata?: Activity['metadata']
}

/** Adds points to an account, or deducts them, and records it in the activity feed. */
export function movePoints(world: World, account: Account, points: number, movement: Movement) {
  const { shop, pool, code, message, metadata = {} } = movement
  if (shop) add(shopPoints.of(world, account), shop, points)
  else if (pool) add(poolPoints.of(world, account), pool.id, points)
  else account.relationship.points += points

  const place = places.of(world).find(({ id }) => id === shop)
  const title = place ? { title: place.name } : null
  activities.of(world, account).unshift({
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
