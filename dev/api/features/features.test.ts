/** @jest-environment node */
import { parseDynamicLinkPayload } from 'tarvik.firebase/app/links/parseDynamicLinkPayload'
import { askServer } from '../../../test/askServer'
import { apiOrigin } from '../server/origins'
import { World } from '../server/world'
import { startServer } from '../startServer'
import { activities } from './points/activities'
import { pointPools } from './points/pointPools'
import { contests, rewards } from './rewards/rewards'
import { countrySettings } from './settings/settings'

const client = '/api/v1/clients/6f1f'
const relationships = '/api/v1/customer-relationships'

let server: Awaited<ReturnType<typeof startServer>>
beforeAll(async () => {
  server = await startServer()
})
beforeEach(() => ask('POST', '/dev/reset'))
afterAll(() => server.stop())

const ask = (method: string, path: string, body?: object, name = 'mila', accept = 'application/json') =>
  askServer(new URL(path, server.url), { method, body, headers: { accept, authorization: `Token tok-${name}` } })

const list = async (path: string) => (await ask('GET', path, undefined, 'mila', 'application/vnd.api+json')).body
const pointsOf = async (name: string) => (await ask('GET', `${relationships}/client/6f1f/`, undefined, name)).body.points

const mug = { bounty_id: 105, form_data__engraving: 'Mila' }
const receipt = '_R1-AT0_DORVA-1_1001_2026-01-15T10:12:13_0,00_0,00_12,50_0,00_0,00_dHVy_C1_cHJl_c2ln'

test.each([
  ['a monthly reward', `${client}/bounties/redeem/`, mug, 'LIMIT_REACHED', 200],
  ['a coupon', `${client}/redeem/`, { code: 'STERN5' }, 'COUPON_ALREADY_REDEEMED', 355],
  ['a fiscal receipt', `${client}/rksv-redeem/`, { receipt }, 'ALREADY_REDEEMED', 362],
])('two simultaneous requests redeem %s only once', async (_, path, body, code, left) => {
  const answers = await Promise.all([ask('POST', path, body), ask('POST', path, body)])
  expect(answers.filter(answer => answer.body.success)).toHaveLength(1)
  expect(answers.map(answer => answer.body.code)).toContain(code)
  expect(await pointsOf('mila')).toBe(left)
})

test.each([
  ['reward', 'POST', 'redeem', { bounty_id: 101 }],
  ['discount', 'PATCH', '107', { is_activated: true }],
  ['prize draw', 'POST', '202/participate', {}],
])('a %s with `consume_points: false` takes no points', async (_, method, path, body) => {
  const world = new World()
  for (const one of [...rewards.of(world), ...contests.of(world)])
    Object.assign(one, { needed_points: 50, consume_points: false })
  const headers = { authorization: 'Token tok-mila', 'content-type': 'application/json' }
  await apiOrigin(world).request(`${client}/bounties/${path}`, { method, headers, body: JSON.stringify(body) })
  // The latest activity: a refused request wouldn't record one.
  expect(activities.of(world, { name: 'mila' })[0]!.points).toBe(0)
})

test('customers who delete their account and register again begin without a history', async () => {
  const register = async () => {
    const { body } = await ask('POST', '/api/v1/users/create/', { email: 'ida@dorva.example', password: 'kaffee-mit-milch' })
    return body.data.attributes.access_token.replace('tok-', '')
  }
  const history = async (name: string) =>
    (await ask('GET', `${relationships}/6f1f/activity-feed/`, undefined, name, 'application/vnd.api+json')).body.data
  const first = await register()
  await ask('POST', `${client}/redeem/`, { code: 'STERN5' }, first)
  expect(await history(first)).toHaveLength(1)
  await ask('DELETE', '/api/v1/users/delete/', undefined, first)
  expect(await history(await register())).toEqual([])
})

test('sent points can be collected once by a friend, and never by their sender', async () => {
  const sent = await ask('POST', `${relationships}/u2u-transfer/`, { points: 20, transfer_type: 'SEND_POINTS' })
  expect(await pointsOf('mila')).toBe(330)
  const collect = async (name: string) => {
    const { body } = await ask('PATCH', `${relationships}/u2u-transfer/${sent.body.data.id}/`, { status: 'REDEEMED' }, name)
    return body.code ?? body.status
  }
  expect(await collect('mila')).toBe('CANNOT_REDEEM_OWN_SEND_POINTS')
  expect(await collect('jonas')).toBe('REDEEMED')
  expect(await collect('greta')).toBe('ALREADY_REDEEMED')
  expect([await pointsOf('mila'), await pointsOf('jonas'), await pointsOf('greta')]).toEqual([330, 60, 120])
})

test('customers who empty their card number keep the old one', async () => {
  const changed = await ask('PATCH', '/api/v1/users/profile/', { customer_id: '' })
  expect(changed.body.data.attributes.customer_id).toBe('1000123')
})

test("customers who enter their older card in their profile aren't asked for it again", async () => {
  const isAsked = async (customer_id: string) =>
    (await ask('PATCH', '/api/v1/users/profile/', { customer_id }, 'emil')).body.data.attributes.is_mergeable
  expect([await isAsked('4712'), await isAsked('4711')]).toEqual([true, false])
})

test.each([
  ['keep the account of their device if they only enter a phone number', false, true],
  ['have an account of their own once they can sign in with their phone number', true, false],
])('customers %s', async (_, enable_firebase_phone_auth, is_device_user) => {
  await ask('PATCH', '/dev/settings', { auth: { enable_firebase_phone_auth } })
  const login = await ask('POST', '/api/v1/users/device-login/', { device_user_id: 'd-1' })
  const name = login.body.data.attributes.access_token.replace('tok-', '')
  const changed = await ask('PATCH', '/api/v1/users/profile/', { phone_number: '06601234567' }, name)
  expect(changed.body.data.attributes).toMatchObject({ phone_number: '06601234567', is_device_user })
  const next = await ask('POST', '/api/v1/users/device-login/', { device_user_id: 'd-1' })
  expect(next.body.data.id === login.body.data.id).toBe(is_device_user)
})

test('customers who change their country are asked to accept the terms in the settings of that country', async () => {
  const world = new World()
  countrySettings.of(world).DE = { auth: { terms_file: '/pages/terms-de.html' } }
  const read = async (path: string, headers: Record<string, string>) => (await apiOrigin(world).request(path, { headers })).json()
  const mila = { authorization: 'Token tok-mila' }
  for (const [country, terms] of [
    ['AT', 'terms.html'],
    ['DE', 'terms-de.html'],
  ]) {
    const { auth } = await read(`${client}/extensions`, { 'vrelmont-country-code': country! })
    expect(auth.terms_file).toMatch(`/pages/${terms}`)
  }
  const statusIn = (country: string) => read(`/api/v1/users/tos-status/?country_code=${country}`, mila)
  expect(await statusIn('AT')).toEqual({ code: 'OK' })
  expect(await statusIn('DE')).toMatchObject({ code: 'TOS_REQUIRED', tos_file: expect.stringMatching('/pages/terms-de.html') })
})

test("customers' data may refer to sample rewards and stamp cards that a client has removed", async () => {
  const world = new World()
  rewards.of(world).splice(1)
  pointPools.of(world).splice(1)
  rewards.of(world)[0]!.pool = '2'
  const headers = { authorization: 'Token tok-mila' }
  const read = async (path: string) => (await apiOrigin(world).request(path, { headers })).json()
  expect(await read(`${relationships}/promo-bounties`)).toEqual([])
  expect(await read(`${relationships}/activated-promo-bounties`)).toEqual([])
  expect((await read(`${client}/bounties-list`)).in_shop).toHaveLength(1)
})

test("the login link for the client's new app signs the customer in there", async () => {
  const { login_link } = (await ask('GET', '/api/v1/users/request-login-deeplink/')).body
  const magic_link_token = parseDynamicLinkPayload(login_link)?.token
  const login = await ask('POST', '/api/v1/users/magic-link/', { magic_link_token })
  expect(login.body.data?.attributes.access_token).toMatch(/^tok-mila-/)
})

test('rewards are filtered, sorted and paged', async () => {
  const filter = encodeURIComponent(
    JSON.stringify({ 'bounty.category': ['Kaffee'], needed_points: { min: 10 }, is_redeemable: true }),
  )
  const first = await list(`${client}/bounties/?filter=${filter}&ordering=-needed_points&limit=1`)
  const second = await list(first.links.next)
  expect([...first.data, ...second.data].map(({ id }: { id: number }) => id)).toEqual([105, 113])
  expect(second.links.next).toBeUndefined()
})

test('a place has its own rewards, and those without a place', async () => {
  const rewards = (await list(`${client}/bounties/`)).data.map(({ attributes }: any) => attributes.shop?.id)
  const places = (await list(`${client}/locations/?id=1,2`)).data.map(({ attributes }: any) => attributes.reward_count)
  const everywhere = rewards.filter((shop?: number) => !shop).length
  expect(places).toEqual([everywhere, everywhere + 1])
})

describe('places on the map', () => {
  const ring = [
    [
      [16.37, 48.2],
      [16.41, 48.2],
      [16.41, 48.23],
      [16.37, 48.23],
      [16.37, 48.2],
    ],
  ]
  const clusters = (zoom: number) =>
    list(`${client}/locations/?cluster=grid&gridSize=256&zoom=${zoom}&coordinates=${JSON.stringify(ring)}`)

  test.each([
    ['zooms out', 12],
    ['zooms in', 15],
  ])('no place is missing or counted twice if the customer %s', async (_, zoom) => {
    const inside = (await list(`${client}/locations/?serializer=minimal`)).data.filter(({ attributes: { coord } }: any) => {
      return coord && coord.lng > 16.37 && coord.lng < 16.41 && coord.lat > 48.2 && coord.lat < 48.23
    })
    const cells = (await clusters(zoom)).data
    const counted = cells.reduce((sum: number, { attributes }: any) => sum + (attributes.count ?? 1), 0)
    expect(counted).toBe(inside.length)
    expect(new Set(cells.map(({ id }: { id: unknown }) => id)).size).toBe(cells.length)
  })

  test('groups of places are split if the customer zooms in', async () => {
    const [far, near] = [await clusters(12), await clusters(15)]
    expect(near.data.length).toBeGreaterThan(far.data.length)
  })
})

test('the pictures, pages and fonts in the sample data exist', async () => {
  const paths = [
    `${client}/bounties-list/`,
    `${client}/locations/`,
    `${client}/v1/apps/1/resources/tarvik.events.events/?page[limit]=99`,
    `${client}/v1/apps/1/resources/tarvik.news.articles/?page[limit]=99`,
    `${client}/v1/apps/1/resources/brivola.video.Videos/?page[limit]=99`,
    `${client}/app-page/`,
    `${client}/point_pool/coffee-pass/`,
    '/api/v1/cms/instances/products/',
    '/api/v1/receipt/digital/',
    `${client}/app-settings/`,
    `${client}/extensions/`,
    '/api/v1/app_editor/6f1f/configuration',
  ]
  const answers = await Promise.all(paths.map(path => ask('GET', path)))
  const named = new Set(JSON.stringify(answers).match(/http:\/\/localhost:\d+\/(media|pages)\/[\w./-]+\.\w+/g))
  const statuses = await Promise.all([...named].map(async url => [url, (await askServer(url)).status]))
  expect(named.size).toBeGreaterThan(50)
  expect(statuses.filter(([, status]) => status !== 200)).toEqual([])
})
