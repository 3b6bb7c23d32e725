/** @jest-environment node */
import { askServer } from '../../../test/askServer'
import { startServer } from '../startServer'

const client = '/api/v1/clients/1'
const contents = `${client}/v1/apps/1/resources`

let server: Awaited<ReturnType<typeof startServer>>
beforeAll(async () => {
  server = await startServer({ rows: 500 })
})
afterAll(() => server.stop())

const ask = async (path: string) => {
  const headers = { accept: 'application/vnd.api+json', authorization: 'Token tok-mila' }
  const { body } = await askServer(new URL(path, server.url), { headers })
  return { rows: (body.data ?? body.results) as { id: unknown }[], next: (body.links?.next ?? body.next) as string | undefined }
}

test.each([
  ['rewards', `${client}/bounties/?limit=200`],
  ['messages', '/api/v1/messaging/?limit=200'],
  ['places', `${client}/locations/?limit=200`],
  ['events', `${contents}/tarvik.events.events/?page[limit]=200`],
  ['news', `${contents}/tarvik.news.articles/?page[limit]=200`],
  ['videos', `${contents}/brivola.video.Videos/?page[limit]=200`],
  ['point transfers', '/api/v1/customer-relationships/u2u-transfer/?limit=200'],
  ['receipts', '/api/v1/receipt/digital/?limit=200'],
  ['customer entries', '/api/v1/cms/instances/tickets/?limit=200'],
  ['pages', `${client}/app-page/?limit=200`],
  ['activities', '/api/v1/customer-relationships/1/activity-feed/?limit=200'],
])('with the option `rows: 500`, the server has 500 %s', async (_, path) => {
  const ids = new Set<unknown>()
  for (let next: string | undefined = path; next; ) {
    const page = await ask(next)
    for (const { id } of page.rows) ids.add(id)
    next = page.next
  }
  expect(ids.size).toBe(500)
})

test.each([
  ['rewards', 'bounties/?query=', 'Melange 2'],
  ['places', 'locations/?search=', 'Mitte 1'],
])('a long list of %s can be searched', async (_, address, text) => {
  const { rows } = await ask(`${client}/${address}${text}`)
  expect(rows.length).toBeGreaterThan(1)
  expect(rows.filter(row => !JSON.stringify(row).includes(text))).toEqual([])
})
