import { send } from '../server/answers'
import { refuse } from '../server/refusals'
import type { App } from '../server/request'
import { fieldsOf, signedIn } from '../server/request'
import { customerData } from '../server/sampleData'
import type { World } from '../server/world'

const relationships = '/api/v1/customer-relationships'

const given = customerData<{ events: string[]; hasReviewedApp: boolean }>(() => ({}), { events: [], hasReviewedApp: false })

const eventKeys = [
  'server_message_id',
  'fetched_bounty_id',
  'checkin_id',
  'rksv_bon_id',
  'coupon',
  'activated_bounty_id',
  'receipt_id',
  'activity_id',
]

/** Stores ratings of visits and of the app. */
export function routes(app: App, world: World) {
  app.post(`${relationships}/:client/ratings`, c => {
    const { events } = given.of(world, signedIn(c))
    const fields = fieldsOf(c)
    const event = eventKeys
      .filter(key => fields[key])
      .map(key => `${key} ${fields[key]}`)
      .join()
    if (event && events.includes(event)) throw refuse(400, 'RATING_ALREADY_SUBMITTED')
    if (event) events.push(event)
    const isDelighted = Number(fields.score) >= 5
    return send(c, isDelighted ? { referral: { google: '/pages/site.html', facebook: '/pages/site.html' } } : {})
  })

  app.get(`${relationships}/app-ratings/status`, c => send(c, { quota_reached: given.of(world, signedIn(c)).hasReviewedApp }))
  app.post(`${relationships}/app-ratings/review`, c => {
    given.of(world, signedIn(c)).hasReviewedApp = true
    return send(c, {})
  })
}
