import type { Account } from '../accounts'
import type { Coupon } from '../client/coupons'
import { refuseWith200 } from '../refusals'
import type { World } from '../world'
import { belongingsOf, nextId } from './belongings'
import { movePoints } from './movePoints'

/** Redeems a coupon, once for each customer, and tells what it gave. */
export function redeemCoupon(world: World, account: Account, code: string) {
  const coupon = world.data.coupons.find(one => one.code === code.trim().toUpperCase())
  if (!coupon) throw refuseWith200('COUPON_DOES_NOT_EXIST')
  if (coupon.refusal) throw refuseWith200(coupon.refusal.code, { ...coupon.refusal })
  const { coupons } = belongingsOf(world, account)
  if (coupons.includes(coupon.code)) throw refuseWith200('COUPON_ALREADY_REDEEMED')
  coupons.push(coupon.code)
  credit(world, account, coupon)
  return { coupon_id: nextId(), ...eventAnswer(world, coupon) }
}

function credit(world: World, account: Account, { points = 0, stamps = 0, shop }: Coupon) {
  const message = { de: 'Code eingelöst', en: 'Code redeemed' }
  if (stamps) movePoints(world, account, stamps, { code: 'STAMP', message, pool: stampCard(world) })
  if (points) movePoints(world, account, points, { code: 'COUPON', message, shop })
}

const stampCard = (world: World) => world.data.pointPools.find(({ type }) => type === 'SC')!

/** The answer to everything that can earn points. */
export function eventAnswer(world: World, { points = 0, stamps = 0, shop, messages = [] }: Omit<Coupon, 'code'>) {
  const place = world.data.places.find(({ id }) => id === shop)
  const { id, type, name } = stampCard(world)
  return {
    success: true,
    shop: place && { value: place.id, title: place.name },
    loyalty_points: shop ? 0 : points,
    shop_points: shop ? points : 0,
    point_pool_points: stamps,
    point_pool: stamps ? { id, type, name } : {},
    actions: messages.length ? { messages: messages.map(message => ({ message })) } : {},
    achievements: [],
  }
}

/** Some coupons stand for a server that has broken down: it answers with a page instead of JSON. */
export const isBroken = (world: World, code: string) =>
  Boolean(world.data.coupons.find(one => one.code === code.trim().toUpperCase())?.breaks)
