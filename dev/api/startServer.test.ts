/** @jest-environment node */
import { request } from 'node:http'
import { askServer } from '../../test/askServer'
import { switches } from './features/controls/samples'
import { withRealAddresses } from './server/texts'
import { startServer } from './startServer'

type Server = Awaited<ReturnType<typeof startServer>>

let server: Server
beforeAll(async () => {
  server = await startServer({ settings: { loyalty: { point_name_singular: 'Bohne' } } })
})
beforeEach(() => ask('POST', '/dev/reset'))
afterAll(() => server.stop())

const ask = (method: string, path: string, body?: unknown, headers?: Record<string, string>) =>
  askServer(path.startsWith('http') ? path : server.url + path, { method, body, headers })

const as = (name: string, more = {}) => ({ authorization: `Token tok-${name}`, ...more })
const users = '/api/v1/users'
const client = '/api/v1/clients/6f1f7c1e-4d5a-4b1b-9c59-0d0a7ac0ffee'

describe('signing in', () => {
  const signIn = (email: string, password = 'sternenkaffee') => ask('POST', `${users}/token/?client_id=1`, { email, password })

  test('the correct password returns a valid token', async () => {
    const { body } = await signIn('Mila@dorva.example')
    const { status, body: profile } = await ask('GET', `${users}//profile/`, undefined, {
      authorization: `Token ${body.data.attributes.token}`,
    })
    expect([status, profile.first_name]).toEqual([200, 'Mila'])
  })

  test('a new password ends the sessions on all other devices', async () => {
    const { body } = await signIn('mila@dorva.example')
    const here = { authorization: `Token ${body.data.attributes.token}` }
    const change = { password_old: 'sternenkaffee', password_new: 'neuer kaffee', password_new_rep: 'neuer kaffee' }
    expect((await ask('POST', `${users}/change-password/`, change, here)).body).toEqual({ success: true })
    const profiles = await Promise.all(
      [here, as('mila'), as('jonas')].map(who => ask('GET', `${users}/profile/`, undefined, who)),
    )
    expect(profiles.map(({ status }) => status)).toEqual([200, 401, 200])
  })

  test.each([
    ['a wrong password is rejected', 'mila@dorva.example', 'wrong', 'INVALID_CREDENTIALS'],
    ['an unknown email address is rejected', 'nobody@dorva.example', 'sternenkaffee', 'INVALID_CREDENTIALS'],
    ['an account without a password asks for a mailed code', 'nora@dorva.example', '', 'REQUEST_EMAIL_OTP'],
  ])('%s', async (_, email, password, code) => {
    expect(await signIn(email, password)).toMatchObject({ status: 400, body: { code, data: { code } } })
  })

  test('a mailed code signs in to an account without a password', async () => {
    const { body } = await ask('GET', `${users}/verify-otp/?email=nora@dorva.example&otp=123456`)
    const answer = await ask('POST', `${users}/login/?auth_method=email_login`, { ...body, login_only: true })
    const session = await ask('GET', `${users}/validate-session/`, undefined, {
      authorization: `Token ${answer.body.data.attributes.access_token}`,
    })
    expect(session.body).toEqual({ valid: true, is_manager: false })
  })

  test('signing in with an unknown phone number creates an account', async () => {
    const body = { firebase_token: 'dev-phone:+43 660 9999999' }
    expect(await ask('POST', '/api/v2/users/google-signin/', { ...body, login_only: true })).toMatchObject({
      status: 404,
      body: { code: 'USER_DOES_NOT_EXIST' },
    })
    expect((await ask('POST', '/api/v2/users/google-signin/', body)).status).toBe(200)
  })

  test('the points of an anonymous device account move to the account that signs in', async () => {
    const device = await ask('POST', `${users}/device-login/`, { device_user_id: 'phone-1' })
    await ask('PATCH', '/dev/users/device', { relationship: { points: 7 } })
    await ask('POST', `${users}/apple-login/`, {
      access_token: 'dev-apple:jonas@dorva.example',
      user_access_token: device.body.data.attributes.access_token,
    })
    expect((await ask('GET', '/dev')).body).toContain('<td class="number">47</td>')
  })
})

test('a request with an unknown token is rejected', async () => {
  const headers = { authorization: 'Token expired' }
  expect(await ask('GET', `${client}/extensions/`, undefined, headers)).toMatchObject({
    status: 401,
    body: { detail: 'Invalid token.' },
  })
  expect(await ask('GET', `${users}/validate-session/`, undefined, headers)).toMatchObject({
    status: 200,
    body: { valid: false },
  })
})

test("a changed profile keeps the fields that weren't sent", async () => {
  const change = {
    address: { street: 'Ringstraße' },
    custom_fields: [{ key: 'size', value: 'small' }],
    notificationpreferences: { is_email_verified: false },
    is_manager: true,
    password: 'somebody else',
  }
  const { body } = await ask('PATCH', `${users}/profile/`, { data: { attributes: change } }, as('mila'))
  expect(body.data.attributes).toMatchObject({
    first_name: 'Mila',
    address: { street: 'Ringstraße', city: 'Wien' },
    custom_fields: expect.arrayContaining([
      { key: 'newsletter', value: true },
      { key: 'size', value: 'small' },
    ]),
    notificationpreferences: { is_email_enabled: true, is_email_verified: true },
  })
  const credentials = { email: 'mila@dorva.example', password: 'sternenkaffee' }
  expect((await ask('POST', `${users}/token/`, credentials)).status).toBe(200)
  for (const [code, taken] of [
    ['USER_ALREADY_EXISTS', { email: 'jonas@dorva.example' }],
    ['PHONE_NUMBER_TAKEN', { phone_number: '+43 660 1000001' }],
  ] as const) {
    expect(await ask('PATCH', `${users}/profile/`, taken, as('mila'))).toMatchObject({ status: 400, body: { code } })
  }
})

test('customers have the same newsletter setting in their account and in their profile', async () => {
  const save = async (change: object) => {
    const { body } = await ask('PATCH', `${users}/profile/`, change, as('mila'))
    const { notificationpreferences, custom_fields } = body.data.attributes
    return [
      notificationpreferences.is_email_enabled,
      custom_fields.find(({ key }: { key: string }) => key === 'newsletter').value,
    ]
  }
  expect(await save({ notificationpreferences: { is_email_enabled: false } })).toEqual([false, false])
  expect(await save({ custom_fields: [{ key: 'newsletter', value: true }] })).toEqual([true, true])
})

test('settings can be changed, and are returned in the requested language', async () => {
  await ask('PATCH', '/dev/settings', { loyalty: { coupon: { enabled: false }, rksv: null }, receipt: null })
  const { body } = await ask('GET', `${client}/extensions`, undefined, { 'accept-language': 'en' })
  expect(body.loyalty).toMatchObject({
    point_name_singular: 'Bohne',
    point_name_plural: expect.stringMatching(/^stars$/i),
    coupon: { enabled: false, manual_code_entry: true },
  })
  expect([body.loyalty.rksv, body.receipt]).toEqual([undefined, undefined])
  expect(body.auth.terms_file).toBe(`${server.url}/pages/terms.html`)
})

test.each([
  ['Italian if the app is in Italian', 'it', 'Monete'],
  ['English if the app is in British English', 'en-GB', 'Coins'],
  ["German if there is no name in the app's language", 'fr', 'Taler'],
])('the name for points is in %s', async (_, language, expected) => {
  await ask('PATCH', '/dev/settings', { loyalty: { point_name_plural: { de: 'Taler', en: 'Coins', it: 'Monete' } } })
  const { body } = await ask('GET', `${client}/extensions`, undefined, { 'accept-language': language })
  expect(body.loyalty.point_name_plural).toBe(expected)
})

test('addresses are also correct if the port begins with the usual port', () => {
  const request = { req: { url: 'http://localhost:41803/' }, get: () => ({ api: 41803, outside: 41819 }) } as any
  const sent = '["/media/a.jpg","http://localhost:4181/b","http://localhost:41803/c"]'
  const expected = '["http://localhost:41803/media/a.jpg","http://localhost:41819/b","http://localhost:41803/c"]'
  expect(withRealAddresses(request, sent)).toBe(expected)
})

test('points are called "Punkte" if the client has no name for them', async () => {
  await ask('PATCH', '/dev/settings', { loyalty: { point_name_singular: null, point_name_plural: null } })
  const { body } = await ask('GET', `${client}/extensions`, undefined, { 'accept-language': 'de' })
  expect(JSON.stringify(body)).toContain('Das gibt es für deine Punkte')
})

describe('rules that delay or replace responses', () => {
  const profile = () => ask('GET', `${users}/profile/`, undefined, as('mila'))

  test('if several rules match, the newest applies until its limit is reached', async () => {
    await ask('POST', '/dev/rules', { match: 'GET us*/profile*', delay: 150 })
    await ask('POST', '/dev/rules', { match: 'GET users/profile', status: 503, body: { code: 'BUSY' }, times: 1 })
    expect(await profile()).toMatchObject({ status: 503, body: { code: 'BUSY' } })
    const start = Date.now()
    expect((await profile()).status).toBe(200)
    expect(Date.now() - start).toBeGreaterThan(140)
  })

  test('the button "Sessions expire" also makes the check of the session fail', async () => {
    const [, method, path, rule] = switches.Network.find(([label]) => label === 'Sessions expire')!
    await ask(method, `/dev/${path}`, rule)
    expect((await ask('GET', `${users}/validate-session/`, undefined, as('mila'))).status).toBe(401)
  })

  test('rules also apply to the simulated servers of other companies', async () => {
    await ask('POST', '/dev/rules', { match: 'GET youtube/*', status: 403 })
    expect((await ask('GET', `${server.outsideUrl}/youtube/v3/search`)).status).toBe(403)
  })
})

test("a request to another company's simulated server fails if it contains a customer's token", async () => {
  expect((await ask('GET', `${server.outsideUrl}/dorva/status-check.json`, undefined, as('mila'))).status).toBe(400)
})

test.each([
  ['German if the app is in German', 'de', 'Prämien'],
  ['English if the app is in English', 'en', 'Rewards'],
  ["German if there are no titles in the app's language", 'fr', 'Prämien'],
])('the menu of the sample configuration is in %s', async (_, language, title) => {
  await ask('PUT', '/dev/configuration/embedded', { document: 'showcase' })
  const { body } = await ask('GET', '/api/v1/app_editor/1/configuration', undefined, { 'accept-language': language })
  expect(body.included.map(({ attributes }: any) => attributes.title)).toContain(title)
})

test('a published configuration is only sent again after it has changed', async () => {
  const latest = (headers?: Record<string, string>) =>
    ask('GET', '/api/v1/app_editor/configuration_update/1/latest_version', undefined, headers)
  expect((await latest()).status).toBe(404)
  await ask('PUT', '/dev/configuration/published', { document: 'showcase' })
  const first = await latest()
  const known = { 'if-none-match': first.headers.etag as string }
  expect(first.body.resources.app_config.included.length).toBeGreaterThan(80)
  expect((await latest(known)).status).toBe(304)
  await ask('PUT', '/dev/configuration/published', { document: 'standard' })
  expect((await latest(known)).status).toBe(200)
})

test('the request list shows account names, but no tokens or passwords', async () => {
  await ask(
    'POST',
    `${users}/change-password/`,
    { password_old: 'sternenkaffee', password_new: 'a', password_new_rep: 'b' },
    as('mila'),
  )
  const { body } = await ask('GET', '/dev/requests')
  expect(body).toMatchObject([
    { method: 'POST', status: 200, headers: { authorization: 'Token mila' }, body: { password_old: '…' } },
  ])
})

/** Registers a device, as the app does at startup. From then on, the device receives push messages. */
const startDevice = () => ask('GET', '/dev/push/next?token=phone&start=1')

test('a push message reaches a waiting device', async () => {
  await startDevice()
  const waiting = ask('GET', '/dev/push/next?token=phone')
  await new Promise(resolve => setTimeout(resolve, 50))
  await ask('POST', '/dev/push', { how: 'foreground', message: { notification: { title: 'Hallo', body: '' } } })
  expect((await waiting).body).toMatchObject({ how: 'foreground', message: { notification: { title: 'Hallo' }, data: {} } })
})

test('a push message sent during a reload arrives after the reload', async () => {
  await startDevice()
  const left = request(`${server.url}/dev/push/next?token=phone`).on('error', () => {})
  left.end()
  await new Promise(resolve => setTimeout(resolve, 50))
  left.destroy()
  await new Promise(resolve => setTimeout(resolve, 50))
  await ask('POST', '/dev/push', { how: 'link', url: 'https://dorva.example/app/dorva/' })
  expect((await ask('GET', '/dev/push/next?token=phone')).body).toMatchObject({ how: 'link' })
})

test('a reset restores accounts and tokens', async () => {
  await ask('DELETE', `${users}/delete/`, undefined, as('mila'))
  expect((await ask('GET', `${users}/profile/`, undefined, as('mila'))).status).toBe(401)
  await ask('POST', '/dev/reset')
  expect((await ask('GET', `${users}/profile/`, undefined, as('mila'))).status).toBe(200)
})
