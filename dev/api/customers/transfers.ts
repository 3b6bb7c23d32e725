import type { Account } from '../accounts'
import { refuse } from '../refusals'
import type { World } from '../world'
import { belongingsOf, nextId, type Transfer } from './belongings'
import { movePoints } from './movePoints'

const week = 7 * 86_400_000

/** With the link that a friend follows to collect the points. */
export function withLink({ expiration_timestamp, ...transfer }: Transfer) {
  const target = { open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props: { transferId: transfer.id } }
  const link = `/app/dorva/t/${transfer.id}/?data=${encodeURIComponent(JSON.stringify(target))}`
  return { ...transfer, link, expiration_timestamp, expiry_date: expiration_timestamp }
}

/** Takes the points off the sender's account; they wait for whoever opens the link. */
export function sendPoints(world: World, account: Account, fields: { points?: unknown; transfer_type?: string }) {
  if (fields.transfer_type !== 'SEND_POINTS') throw refuse(400, 'UNKNOWN_TRANSFER_TYPE')
  const points = Number(fields.points)
  if (!Number.isInteger(points) || points <= 0) throw refuse(400, 'NO_POINTS_SPECIFIED')
  const { minimum_amount = 1, minimum_points_left = 0 } = (world.data.settings as any).u2u_transfer?.send_points ?? {}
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
  belongingsOf(world, account).transfers.unshift(transfer)
  movePoints(world, account, -points, { code: 'WALLET_TRANSFER', message: { de: 'Sterne verschenkt', en: 'Stars given away' } })
  return transfer
}

/** Credits the points to the friend who opened the link. */
export function collectPoints(world: World, account: Account, id: string): Transfer {
  const found = Object.entries(world.data.belongings)
    .flatMap(([owner, { transfers }]) => transfers.map(transfer => ({ owner, transfer })))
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
    message: { de: 'Sterne geschenkt bekommen', en: 'Stars received' },
  })
  return transfer
}
