import { createHmac, randomBytes } from 'node:crypto'
import { send, sendList, sendRecord } from '../../server/answers'
import { refuse } from '../../server/refusals'
import { type App, fieldsOf, signedIn } from '../../server/request'
import { customerData } from '../../server/sampleData'
import type { World } from '../../server/world'
import type { Account } from '../accounts/types'
import { appSettings, settings } from '../settings/settings'
import type { Activity } from './activities'
import { activities } from './activities'
import { movePoints, poolPoints, shopPoints } from './movePoints'
import { pointPools } from './pointPools'

const expiringLots = customerData(
  () => ({
    mila: [
      { uuid: 'lot-1', remaining_points: 40, expiration_date: '@+20d' },
      { uuid: 'lot-2', remaining_points: 25, expiration_date: '@+27d' },
    ],
  }),
  [],
)

const relationships = '/api/v1/customer-relationships'

export function routes(app: App, world: World) {
  app.get(`${relationships}/client/:client`, c => send(c, signedIn(c).relationship))

  app.get(`${relationships}/shop`, c => {
    const entries = Object.entries(shopPoints.of(world, signedIn(c))).map(([id, amount]) => ({
      id: Number(id),
      points: amount,
      region: 'Wien',
    }))
    return sendList(c, 'tarvik.loyalty.shopCustomerRelationship', entries)
  })

  app.get(`${relationships}/:client/activity-feed`, c => {
    const code = c.req.query('activity_code')
    const entries = activities.of(world, signedIn(c)).filter(({ activity_code }) => !code || activity_code === code)
    const rows = entries.map(entry => ({ id: entry.uuid, ...entry }))
    return sendList(c, 'tarvik.loyalty.activityFeed', rows, { plain: 'pages', finish: withWrittenDate })
  })

  app.get(`${relationships}/:client/points-expiring`, c => {
    const lots = expiringLots.of(world, signedIn(c))
    return send(c, { sum: lots.reduce((sum, lot) => sum + lot.remaining_points, 0), activities: lots })
  })

  app.get(`${relationships}/loyalty_card`, c => sendRecord(c, 'tarvik.loyalty-card.card', { id: 1, jwt: cardToken(signedIn(c)) }))

  pools(app, world)
  followUps(app, world)
}

const two = (value: number) => String(value).padStart(2, '0')

/** Converts the time to "DD.MM.YYYY HH:mm:ss", a format that only the activity feed uses. */
function withWrittenDate(activity: Activity) {
  const at = new Date(activity.created)
  const day = [two(at.getDate()), two(at.getMonth() + 1), at.getFullYear()].join('.')
  return { ...activity, created: `${day} ${[at.getHours(), at.getMinutes(), at.getSeconds()].map(two).join(':')}` }
}

const cardKey = randomBytes(32)
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')

/** Creates the content of the QR code on the customer card. */
function cardToken({ profile }: Account): string {
  if (!profile.customer_id) return ''
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ customer_id: profile.customer_id })}`
  return `${content}.${createHmac('sha256', cardKey).update(content).digest('base64url')}`
}

function pools(app: App, world: World) {
  const pointsIn = (account: Account, id: string) =>
    id === '1' ? account.relationship.points : (poolPoints.of(world, account)[id] ?? 0)

  app.get('/api/v1/clients/:client/point-pool-relationships', c => {
    const account = signedIn(c)
    const rows = pointPools.of(world).map(({ id, type, name }) => ({
      id,
      points: pointsIn(account, id),
      point_pool: { id, type, name },
    }))
    return sendList(c, 'tarvik.loyalty.pointPoolRelationships', rows)
  })

  app.get('/api/v1/clients/:client/point_pool/:key', c => {
    const account = signedIn(c)
    const pool = pointPools.of(world).find(({ key }) => key === c.req.param('key'))
    if (!pool) throw refuse(404, 'POINT_POOL_NOT_FOUND')
    const { key, name, images, metadata } = pool
    return send(c, { key, name, points: pointsIn(account, pool.id), images, metadata })
  })
}

/** Tells the app what to offer after an event that earned points, such as a rating. */
function followUps(app: App, world: World) {
  app.post(`${relationships}/available-actions-after-notification`, c => {
    signedIn(c)
    const { rksv_bon_id, receipt_id, coupon, shop_id, server_message_id } = fieldsOf(c)
    const key =
      rksv_bon_id || receipt_id
        ? 'LOCATION_RATING'
        : coupon && shop_id && settings.of(world).auth?.enable_facebook_login
          ? 'FACEBOOK_POSTING'
          : server_message_id && settings.of(world)['appstore-ratings']?.prompt_after_reward_redeem
            ? 'APP_RATING'
            : undefined
    return send(c, { actions: key ? [{ key }] : [] })
  })

  app.post(`${relationships}/facebook-posting/v2`, c => {
    const account = signedIn(c)
    const earned = Number(appSettings.of(world).facebook_posting_points ?? 0)
    movePoints(world, account, earned, { code: 'FACEBOOK', message: { de: 'Auf Facebook geteilt', en: 'Shared on Facebook' } })
    return send(c, { success: true })
  })
}
