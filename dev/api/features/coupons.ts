import { send } from '../server/answers'
import { refuseWith200 } from '../server/refusals'
import type { App, Context } from '../server/request'
import { fieldsOf, signedIn } from '../server/request'
import { customerData, nextId, sampleData } from '../server/sampleData'
import type { Text } from '../server/texts'
import type { World } from '../server/world'
import type { Account } from './accounts/types'
import { places } from './places/places'
import { movePoints } from './points/movePoints'
import { pointPools } from './points/pointPools'

/** The points and stamps for a coupon, or the reason why it is rejected. */
export interface Coupon {
  code: string
  points?: number
  /** The id of a shop. The coupon's points can only be used there. */
  shop?: number
  stamps?: number
  messages?: Text[]
  refusal?: { code: string; wait?: number; message?: Text }
  /** Whether the server responds with an error page, to simulate a crash. */
  breaks?: boolean
}

const refused = (code: string, refusal: string, more = {}): Coupon => ({ code, refusal: { code: refusal, ...more } })

const sampleCoupons: Coupon[] = [
  { code: 'STERN5', points: 5 },
  { code: 'SHOP10', points: 10, shop: 1 },
  { code: 'STAMP1', stamps: 1 },
  { code: 'STAMP2', stamps: 1 },
  { code: 'STAMP3', stamps: 1 },
  {
    code: 'INFO',
    messages: [
      { de: 'Deine Bohnen liegen an der Bar bereit.', en: 'Your beans are waiting at the bar.' },
      { de: 'Bitte bis Samstag abholen.', en: 'Please pick them up by Saturday.' },
    ],
  },
  { code: 'ZERO' },
  refused('WAIT', 'COUPON_THROTTLE_LIMIT_REACHED', { wait: 90061 }),
  refused('PAUSED', 'COUPON_NOT_ACTIVE'),
  refused('EXPIRED', 'COUPON_NOT_VALID'),
  refused('BLOCKED', 'USER_BLOCKED'),
  refused('BACKEND1', 'COUPON_BACKEND_FAULTY_CREDENTIALS'),
  refused('BACKEND2', 'COUPON_BACKEND_FAILED_REQUEST'),
  refused('BACKEND3', 'COUPON_BACKEND_FAULTY_CONFIG'),
  refused('BACKEND4', 'COUPON_BACKEND_NO_MATCHING_BUNDLE'),
  refused('MESSAGE', 'COUPON_NOT_VALID', {
    message: {
      de: 'Dieser Code gilt erst ab dem nächsten Hofmarkt.',
      en: 'This code is valid from the next courtyard market.',
    },
  }),
  { code: 'HTML', breaks: true },
]

export const coupons = sampleData(() => sampleCoupons)

const redeemedCoupons = customerData<string[]>(() => ({}), [])

const path = '/api/v1/clients/:client/redeem'

/** Redeems codes that customers scan or type in. */
export function routes(app: App, world: World) {
  const broken = (c: Context) => c.html('<h1>Internal Server Error</h1>', 500)

  app.post(path, c => {
    const account = signedIn(c)
    const code = String(fieldsOf(c).code ?? '')
    return isBroken(world, code) ? broken(c) : send(c, redeemCoupon(world, account, code))
  })
  app.post(`${path}/:code`, c => {
    const account = signedIn(c)
    const code = c.req.param('code')
    if (isBroken(world, code)) return broken(c)
    redeemCoupon(world, account, code)
    return send(c, { success: true })
  })
}

/** Redeems a coupon once per customer, and returns what it has earned. */
function redeemCoupon(world: World, account: Account, code: string) {
  const coupon = coupons.of(world).find(one => one.code === code.trim().toUpperCase())
  if (!coupon) throw refuseWith200('COUPON_DOES_NOT_EXIST')
  if (coupon.refusal) throw refuseWith200(coupon.refusal.code, { ...coupon.refusal })
  const used = redeemedCoupons.of(world, account)
  if (used.includes(coupon.code)) throw refuseWith200('COUPON_ALREADY_REDEEMED')
  used.push(coupon.code)
  credit(world, account, coupon)
  return { coupon_id: nextId(), ...eventAnswer(world, coupon) }
}

function credit(world: World, account: Account, { points = 0, stamps = 0, shop }: Coupon) {
  const message = { de: 'Code eingelöst', en: 'Code redeemed' }
  if (stamps) movePoints(world, account, stamps, { code: 'STAMP', message, pool: stampCard(world) })
  if (points) movePoints(world, account, points, { code: 'COUPON', message, shop })
}

const stampCard = (world: World) => pointPools.of(world).find(({ type }) => type === 'SC')!

/** Creates the response to any event that may earn points. */
export function eventAnswer(world: World, { points = 0, stamps = 0, shop, messages = [] }: Omit<Coupon, 'code'>) {
  const place = places.of(world).find(({ id }) => id === shop)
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

/** Returns whether the coupon simulates a crashed server, which responds with an HTML page instead of JSON. */
const isBroken = (world: World, code: string) =>
  Boolean(coupons.of(world).find(one => one.code === code.trim().toUpperCase())?.breaks)
