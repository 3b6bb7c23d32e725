import { send } from '../server/answers'
import { refuse } from '../server/refusals'
import type { App } from '../server/request'
import { fieldsOf, signedIn } from '../server/request'
import { nextId, sampleData } from '../server/sampleData'
import { inLanguage } from '../server/texts'
import type { World } from '../server/world'
import type { Account } from './accounts/types'
import { eventAnswer } from './coupons'
import { creditInvitation } from './invitations'
import { places } from './places/places'
import { movePoints } from './points/movePoints'

/** The texts of receipts that were already credited. */
const redeemedReceipts = sampleData<string[]>(() => [])

export function routes(app: App, world: World) {
  app.post('/api/v1/clients/:client/rksv-redeem', c => {
    const { receipt, image } = fieldsOf(c)
    return send(c, redeemFiscalReceipt(world, signedIn(c), String(receipt ?? ''), Boolean(image)))
  })
}

interface FiscalReceipt {
  cashBox: string
  total: number
}

const sumOf = (amounts: string[]) => amounts.reduce((sum, amount) => sum + Number(amount.replace(',', '.')), 0)

/** Reads the code on an Austrian receipt (14 parts separated by "_") or a German one (12 or 13 parts separated by ";"). */
function readFiscalReceipt(text: string): FiscalReceipt | undefined {
  const austrian = text.split('_')
  if (austrian.length === 14) return { cashBox: austrian[2], total: sumOf(austrian.slice(5, 10)) }
  const german = text.split(';')
  const amounts = german[3]?.split('^')[1]
  if (german.length < 12 || german.length > 13 || !amounts) return undefined
  return { cashBox: german[1], total: sumOf(amounts.split('_')) }
}

const shopBox = /^DORVA-([1-4])$/
const photoBox = 'DORVA-PHOTO'

/** Credits one point per full euro, and none for refunds. Only the first customer who scans a receipt gets the points. */
function redeemFiscalReceipt(world: World, account: Account, text: string, hasPicture: boolean) {
  const receipt = readFiscalReceipt(text)
  if (!receipt || Number.isNaN(receipt.total)) throw refuse(400, 'RKSV_VERIFY_EXCEPTION')
  refuseByCashBox(receipt.cashBox, hasPicture)
  if (redeemedReceipts.of(world).includes(text)) throw refuse(400, 'ALREADY_REDEEMED')
  redeemedReceipts.of(world).push(text)

  const points = Math.max(0, Math.floor(receipt.total))
  const shop = Number(shopBox.exec(receipt.cashBox)?.[1] ?? 1)
  const place = places.of(world).find(({ id }) => id === shop)!
  const message = { de: `Einkauf bei ${inLanguage(place.name, 'de')}`, en: `Purchase at ${inLanguage(place.name, 'en')}` }
  movePoints(world, account, points, { code: 'PURCHASE', message })
  creditInvitation(world, account)
  const answer = eventAnswer(world, { points })
  return { ...answer, rksv_bon_id: String(nextId()), shop: { value: place.id, title: place.name } }
}

function refuseByCashBox(cashBox: string, hasPicture: boolean) {
  if (shopBox.test(cashBox)) return
  if (cashBox === photoBox) {
    if (hasPicture) return
    throw refuse(400, 'RKSV_REQUIRE_IMAGE_VALIDATION')
  }
  const code = /^DORVA-([A-Z-]+)$/.exec(cashBox)?.[1].replaceAll('-', '_')
  const message = {
    de: 'Dieser Beleg wurde schon in der Filiale gutgeschrieben.',
    en: 'This receipt was already credited in the café.',
  }
  if (code) throw refuse(400, code, code === 'RKSV_CANNOT_REDEEM' ? { message } : {})
  throw refuse(400, 'CASHBOX_NOT_FOUND')
}
