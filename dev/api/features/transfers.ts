import { client } from '../../../app/build/client'
import { send, sendList, sendRecord } from '../server/answers'
import { refuse } from '../server/refusals'
import type { App } from '../server/request'
import { fieldsOf, signedIn } from '../server/request'
import { customerData, filledUp, nextId } from '../server/sampleData'
import type { World } from '../server/world'
import type { Account } from './accounts/types'
import { movePoints } from './points/movePoints'
import { settings } from './settings/settings'

interface Transfer {
  id: number
  points: number
  transfer_type: 'SEND_POINTS'
  status: 'AVAILABLE' | 'REDEEMED' | 'EXPIRED'
  invalidation_date: string | null
  expiration_timestamp: string
}

const ofMila: Transfer[] = [
  {
    id: 601,
    points: 20,
    transfer_type: 'SEND_POINTS',
    status: 'AVAILABLE',
    invalidation_date: null,
    expiration_timestamp: '@+6d',
  },
  {
    id: 602,
    points: 25,
    transfer_type: 'SEND_POINTS',
    status: 'REDEEMED',
    invalidation_date: '@-27d',
    expiration_timestamp: '@-21d',
  },
  {
    id: 603,
    points: 15,
    transfer_type: 'SEND_POINTS',
    status: 'EXPIRED',
    invalidation_date: null,
    expiration_timestamp: '@-40d',
  },
]

const further = (transfer: Transfer, number: number): Transfer => ({ ...transfer, id: 100_000 + number, points: number })

const transfers = customerData<Transfer[]>(options => ({ mila: filledUp(ofMila, options, further) }), [])

const path = '/api/v1/customer-relationships/u2u-transfer'
const schema = 'tarvik.loyalty.sendPointsItems'

/** Lets customers send points to a friend. */
export function routes(app: App, world: World) {
  app.get(path, c => {
    const type = c.req.query('transfer_type')
    const own = transfers.of(world, signedIn(c)).filter(({ transfer_type }) => !type || transfer_type === type)
    return sendList(c, schema, own.map(withLink))
  })
  app.post(path, c => sendRecord(c, schema, withLink(sendPoints(world, signedIn(c), fieldsOf(c))), 201))
  app.patch(`${path}/:id`, c => {
    if (fieldsOf(c).status !== 'REDEEMED') throw refuse(400, 'UNKNOWN_STATUS')
    return send(c, withLink(collectPoints(world, signedIn(c), c.req.param('id'))))
  })
}

const week = 7 * 86_400_000

/** Adds the link with which a friend collects the points. */
function withLink({ expiration_timestamp, ...transfer }: Transfer) {
  const target = { open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props: { transferId: transfer.id } }
  const link = `/app/${client.build.clientSlug}/t/${transfer.id}/?data=${encodeURIComponent(JSON.stringify(target))}`
  return { ...transfer, link, expiration_timestamp, expiry_date: expiration_timestamp }
}

/** Deducts the points from the sender. They go to the first customer who opens the link. */
function sendPoints(world: World, account: Account, fields: { points?: unknown; transfer_type?: string }) {
  if (fields.transfer_type !== 'SEND_POINTS') throw refuse(400, 'UNKNOWN_TRANSFER_TYPE')
  const points = Number(fields.points)
  if (!Number.isInteger(points) || points <= 0) throw refuse(400, 'NO_POINTS_SPECIFIED')
  const { minimum_amount = 1, minimum_points_left = 0 } = settings.of(world).u2u_transfer?.send_points ?? {}
  const left = account.relationship.points - points
  if (points < minimum_amount) throw refuse(400, 'BELOW_MINIMUM_REQUIRED')
  if (left < 0) throw refuse(400, 'NOT_ENOUGH_POINTS')
  if (left < minimum_points_left) throw refuse(400, 'NOT_ENOUGH_REMAINING_POINTS')

  const transfer: Transfer = {
    id: nextId(),
    points,
    transfer_type: 'SEND_POINTS',
    status: 'AVAILABLE',
    invalidation_date: null,
    expiration_timestamp: new Date(Date.now() + week).toISOString(),
  }
  transfers.of(world, account).unshift(transfer)
  movePoints(world, account, -points, {
    code: 'WALLET_TRANSFER',
    message: { de: '{{pointNamePlural}} verschenkt', en: '{{pointNamePlural}} given away' },
  })
  return transfer
}

/** Credits the points to the friend who has opened the link. */
function collectPoints(world: World, account: Account, id: string): Transfer {
  const found = transfers
    .entries(world)
    .flatMap(([owner, own]) => own.map(transfer => ({ owner, transfer })))
    .find(({ transfer }) => String(transfer.id) === id)
  if (!found) throw refuse(404, 'TRANSFER_NOT_FOUND')
  const { owner, transfer } = found
  if (owner === account.name) throw refuse(400, 'CANNOT_REDEEM_OWN_SEND_POINTS')
  if (transfer.status === 'REDEEMED') throw refuse(400, 'ALREADY_REDEEMED')
  if (transfer.status === 'EXPIRED' || transfer.expiration_timestamp < new Date().toISOString()) throw refuse(400, 'EXPIRED')
  transfer.status = 'REDEEMED'
  transfer.invalidation_date = new Date().toISOString()
  movePoints(world, account, transfer.points, {
    code: 'WALLET_TRANSFER',
    message: { de: '{{pointNamePlural}} geschenkt bekommen', en: '{{pointNamePlural}} received' },
  })
  return transfer
}
