import { send, sendList } from '../server/answers'
import { refuse } from '../server/refusals'
import { type App, type Context, fieldsOf, signedIn } from '../server/request'
import { customerData, filledUp, nextId } from '../server/sampleData'
import type { World } from '../server/world'

interface Receipt {
  id: number
  time_and_date: string
  created: string
  total: number
  savings: number
  valid: boolean | null
  is_favourite: boolean
  pdf_file: string | null
  html_file: string | null
  image: string | null
}

const receipt = (id: number, when: string, total: number, savings: number, more: Partial<Receipt> = {}): Receipt => ({
  id,
  time_and_date: when,
  created: when,
  total,
  savings,
  valid: true,
  is_favourite: false,
  pdf_file: null,
  html_file: null,
  image: null,
  ...more,
})

const furtherId = <Row extends { id: number }>(row: Row, number: number): Row => ({ ...row, id: 100_000 + number })

const receiptsOfMila: Receipt[] = [
  receipt(301, '@-1d 08:12', 12.5, 1.2, { pdf_file: '/media/receipt.pdf', is_favourite: true }),
  receipt(302, '@-4d 09:05', 15.8, 0.9, { html_file: '/media/receipt.html' }),
  receipt(303, '@-11d 10:20', 24.8, 2.4, { image: '/media/receipt-1.jpg', valid: null }),
  receipt(304, '@-19d 15:45', 14.1, 0),
  receipt(305, '@-30d 09:10', 13.9, 1.3, { image: '/media/receipt-2.jpg', valid: false }),
  receipt(306, '@-44d 09:00', 0, 4.6, { html_file: '/media/receipt.html' }),
]

export const digitalReceipts = customerData<Receipt[]>(options => ({ mila: filledUp(receiptsOfMila, options, furtherId) }), [])

const archiveOfMila = [
  { id: 401, created: '@-11d 10:32', image: '/media/receipt-1.jpg' },
  { id: 402, created: '@-30d 09:21', image: '/media/receipt-2.jpg' },
]

const archived = customerData(options => ({ mila: filledUp(archiveOfMila, options, furtherId) }), [])

const uploadTimes = customerData<string[]>(() => ({}), [])

export function routes(app: App, world: World) {
  uploads(app, world)
  archive(app, world)
  digital(app, world)
}

const uploadsPerHour = 10
const hour = 3_600_000

/** Adds an uploaded receipt to the digital receipts, where it waits to be checked. */
function uploads(app: App, world: World) {
  app.post('/api/v1/receipt/upload', async c => {
    const account = signedIn(c)
    const times = uploadTimes.of(world, account)
    const { image, pdf_file } = fieldsOf(c)
    const recent = times.filter(time => Date.now() - Date.parse(time) < hour)
    if (recent.length >= uploadsPerHour) {
      throw refuse(400, 'RECEIPT_THROTTLE_LIMIT_REACHED', { wait: Math.ceil((Date.parse(recent[0]) + hour - Date.now()) / 1000) })
    }
    const file = image ?? pdf_file
    if (!(file instanceof File)) throw refuse(400, 'FILE_MISSING')
    const now = new Date().toISOString()
    times.push(now)
    const address = await world.uploads.keepFile(file)
    digitalReceipts.of(world, account).unshift({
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
  app.get(path, c => sendList(c, 'tarvik.invoice.receiptArchive', archived.of(world, signedIn(c))))

  app.post(path, c => {
    const receipts = archived.of(world, signedIn(c))
    const { image } = fieldsOf(c)
    if (!image) throw refuse(400, 'IMAGE_MISSING')
    receipts.unshift({ id: nextId(), created: new Date().toISOString(), image: world.uploads.keep(String(image)) })
    return send(c, {}, 201)
  })

  app.delete(`${path}/:id`, c => {
    const receipts = archived.of(world, signedIn(c))
    const index = receipts.findIndex(({ id }) => String(id) === c.req.param('id'))
    if (index < 0) throw refuse(404, 'RECEIPT_NOT_FOUND')
    receipts.splice(index, 1)
    return c.body(null, 204)
  })
}

function digital(app: App, world: World) {
  const find = (c: Context) => {
    const receipt = digitalReceipts.of(world, signedIn(c)).find(({ id }) => String(id) === c.req.param('id'))
    if (!receipt) throw refuse(404, 'RECEIPT_NOT_FOUND')
    return receipt
  }
  app.get('/api/v1/receipt/digital', c => sendList(c, 'tarvik.invoice.digitalReceipts', digitalReceipts.of(world, signedIn(c))))
  app.get('/api/v1/receipt/digital/:id', c => send(c, find(c)))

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
