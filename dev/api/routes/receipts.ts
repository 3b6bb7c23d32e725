/*
 * Redeems coupons and fiscal receipts, and keeps a customer's receipts in two separate lists, the
 * archive and the digital ones. Every route needs a signed-in account and works on the record
 * `belongingsOf` returns for it, so customers reach only their own receipts. New entries go to the
 * front of their list. Uploaded files are handed to `world.uploads`, and the receipt keeps only
 * the address.
 */
import { send, sendList } from '../answers'
import { type App, type Ask, fieldsOf, signedIn } from '../asking'
import { belongingsOf, nextId } from '../customers/belongings'
import { isBroken, redeemCoupon } from '../customers/coupons'
import { redeemFiscalReceipt } from '../customers/fiscalReceipts'
import { refuse } from '../refusals'
import type { World } from '../world'

const client = '/api/v1/clients/:client'

/** Coupons, fiscal receipts, and receipts as pictures and files. */
export function receipts(app: App, world: World) {
  // A bare HTML page with status 500 instead of the usual JSON, so that the app can meet a failing
  // server.
  const broken = (c: Ask) => c.html('<h1>Internal Server Error</h1>', 500)

  app.post(`${client}/redeem`, c => {
    const account = signedIn(c)
    const code = String(fieldsOf(c).code ?? '')
    // The check for a broken code comes first, so such a code is never redeemed.
    return isBroken(world, code) ? broken(c) : send(c, redeemCoupon(world, account, code))
  })
  app.post(`${client}/redeem/:code`, c => {
    const account = signedIn(c)
    const code = c.req.param('code')
    if (isBroken(world, code)) return broken(c)
    // The result is dropped: this route reports only success, while the one with the code in the
    // body sends what `redeemCoupon` returns.
    redeemCoupon(world, account, code)
    return send(c, { success: true })
  })
  app.post(`${client}/rksv-redeem`, c => {
    const { receipt, image } = fieldsOf(c)
    // Only whether a picture came along is passed on, not the picture itself.
    return send(c, redeemFiscalReceipt(world, signedIn(c), String(receipt ?? ''), Boolean(image)))
  })

  uploads(app, world)
  archive(app, world)
  digitalReceipts(app, world)
}

const uploadsPerHour = 10
const hour = 3_600_000

/** A sent receipt joins the digital ones and waits there for its check. */
function uploads(app: App, world: World) {
  app.post('/api/v1/receipt/upload', async c => {
    const belongings = belongingsOf(world, signedIn(c))
    const { image, pdf_file } = fieldsOf(c)
    // The hour is a sliding one, counted back from now, not a clock hour.
    const recent = belongings.receiptUploads.filter(time => Date.now() - Date.parse(time) < hour)
    if (recent.length >= uploadsPerHour) {
      // New times are appended, so the first is the oldest and the next to expire. If it is 50
      // minutes old, the wait is 600 seconds; rounding up avoids a retry that comes just too
      // early.
      throw refuse(400, 'RECEIPT_THROTTLE_LIMIT_REACHED', { wait: Math.ceil((Date.parse(recent[0]) + hour - Date.now()) / 1000) })
    }
    const file = image ?? pdf_file
    if (!(file instanceof File)) throw refuse(400, 'FILE_MISSING')
    const now = new Date().toISOString()
    // The upload is counted before the first `await`, so requests arriving while the file is being
    // stored already see it. Times older than an hour are dropped here as well.
    belongings.receiptUploads = [...recent, now]
    const address = await world.uploads.keepFile(file)
    // `valid: null` marks a receipt not yet checked. The address goes into `image` or `pdf_file`,
    // never both; if both were sent, the picture is the one kept.
    belongings.receipts.unshift({
      id: nextId(),
      time_and_date: now,
      created: now,
      total: 0,
      savings: 0,
      valid: null,
      is_favourite: false,
      pdf_file: image ? null : address,
      html_file: null,
      image: image ? address : null,
    })
    return send(c, {}, 201)
  })
}

function archive(app: App, world: World) {
  const path = '/api/v1/receipt/archive'
  app.get(path, c => sendList(c, 'tarvik.invoice.receiptArchive', belongingsOf(world, signedIn(c)).archive))

  app.post(path, c => {
    const belongings = belongingsOf(world, signedIn(c))
    const { image } = fieldsOf(c)
    if (!image) throw refuse(400, 'IMAGE_MISSING')
    // The picture comes as text in a field here, not as a `File`, hence `keep` instead of
    // `keepFile`.
    belongings.archive.unshift({ id: nextId(), created: new Date().toISOString(), image: world.uploads.keep(String(image)) })
    return send(c, {}, 201)
  })

  app.delete(`${path}/:id`, c => {
    const belongings = belongingsOf(world, signedIn(c))
    const left = belongings.archive.filter(({ id }) => String(id) !== c.req.param('id'))
    // An unchanged length means that no entry had this id.
    if (left.length === belongings.archive.length) throw refuse(404, 'RECEIPT_NOT_FOUND')
    belongings.archive = left
    return c.body(null, 204)
  })
}

function digitalReceipts(app: App, world: World) {
  // Returns the stored receipt itself, not a copy; the favourite routes rely on this when they set
  // the flag on it.
  const find = (c: Ask) => {
    const receipt = belongingsOf(world, signedIn(c)).receipts.find(({ id }) => String(id) === c.req.param('id'))
    if (!receipt) throw refuse(404, 'RECEIPT_NOT_FOUND')
    return receipt
  }
  app.get('/api/v1/receipt/digital', c =>
    sendList(c, 'tarvik.invoice.digitalReceipts', belongingsOf(world, signedIn(c)).receipts),
  )
  app.get('/api/v1/receipt/digital/:id', c => send(c, find(c)))

  // POST sets the flag and DELETE clears it. Both assign a fixed value, so repeating a request
  // changes nothing.
  for (const [method, is_favourite] of [
    ['POST', true],
    ['DELETE', false],
  ] as const) {
    app.on(method, '/api/v1/receipt/favourite/:id', c => {
      find(c).is_favourite = is_favourite
      return send(c, {})
    })
  }
}
