import { loaded, readFailure } from '@app/resources'
import { CUSTOMER_RELATIONSHIP_SCHEMA } from 'brivola.application/app/customer/relationship'
import { reducer as loyalty } from 'tarvik.loyalty/app/state/reducer'
import { registerResources as registerLoyalty } from 'tarvik.loyalty/app/state/resources'
import { answerWith, type Server, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { setAccessToken } from '../state/actions'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import {
  customLogin,
  login,
  loginWithApple,
  loginWithCode,
  loginWithConfig,
  loginWithDeviceUser,
  loginWithFacebook,
  loginWithMagicToken,
  register,
} from './loginRequests'

const store = startStore({ 'tarvik.auth': { reducer, middleware }, 'tarvik.loyalty': { reducer: loyalty } })
beforeAll(() => {
  registerResources()
  registerLoyalty()
})

/** Returns the first request, and its fields without the description of the device. */
async function sent(thunk: unknown) {
  const fetch = serve({ '/users/': answerWith(400, { code: 'SIGNUP_INVALID' }) })
  await expect(store.dispatch(thunk)).rejects.toMatchObject({ payload: { response: { code: 'SIGNUP_INVALID' } } })
  const [address, { body }] = fetch.mock.calls[0] as any
  const content = JSON.parse(body)
  const { device_info, play_integrity_jws, ...fields } = content.data?.attributes ?? content
  return {
    path: new URL(address).pathname.replace('/api/', ''),
    query: new URL(address).searchParams,
    fields,
    hasDevice: Boolean(device_info),
  }
}

test.each([
  [
    "a login with a password sends the customer's email address",
    login('a@b.c', 'x'),
    'v1/users/token/',
    { accept_tos: undefined, email: 'a@b.c', tokenType: 'access-token' },
  ],
  [
    "a login with a password tells the server if the customer hasn't accepted the terms",
    login('a@b.c', 'x', false),
    'v1/users/token/',
    { accept_tos: false },
  ],
  [
    "a login with Facebook sends Facebook's token",
    loginWithFacebook('fb'),
    'v2/users/fb-authenticate/',
    { access_token: 'fb', device_user_id: undefined },
  ],
  [
    "a login with Apple sends an empty name if Apple hasn't provided one",
    loginWithApple('ap', null, null, 'code'),
    'v1/users/apple-login/',
    { first_name: '', last_name: '', authorization_code: 'code' },
  ],
  [
    "a login without registration sends the device's id",
    loginWithDeviceUser('id'),
    'v1/users/device-login/',
    { device_user_id: 'id' },
  ],
  [
    "a registration sends the customer's email address and language",
    register({ email: 'a@b.c', locale: 'sl' }),
    'v1/users/create/',
    { email: 'a@b.c', locale: 'sl' },
  ],
])('%s', async (_, thunk, path, fields) => {
  const request = await sent(thunk)
  expect(request).toMatchObject({ path, hasDevice: true })
  for (const [name, value] of Object.entries(fields)) expect(request.fields[name]).toEqual(value)
})

test('customers keep the points of their anonymous account, even if the client no longer offers such accounts', async () => {
  store.signIn({ is_device_user: true })
  expect(await sent(loginWithFacebook('fb'))).toMatchObject({ fields: { user_access_token: 'token' } })
  store.signIn({ is_device_user: false })
  expect((await sent(loginWithFacebook('fb'))).fields).not.toHaveProperty('user_access_token')
})

describe('if customers with an anonymous account enter a code from an email', () => {
  const taken = { code: 'USER_ALREADY_EXISTS' }
  const refusal = { code: 'INVALID_CREDENTIALS', message: 'Dein Konto ist gesperrt.' }
  async function enterCode(profile: Server[string]) {
    store.signIn({ is_device_user: true })
    const fetch = serve({ '/users/login/': answerWith(400, refusal), '/users/profile/': profile })
    const result = await store.dispatch(loginWithCode('ida@dorva.example', 'code', false, {})).catch(readFailure)
    const requests = fetch.mock.calls.map(([, options]) => options as RequestInit)
    return { result, sent: requests.filter(({ method }) => method !== 'GET') }
  }

  test('they register that account and keep its points, because the address is new', async () => {
    const { result, sent } = await enterCode(answerWith(200, { data: { type: 'x', id: 7, attributes: {} } }))
    expect(result).toBe('leaving')
    expect(sent).toEqual([
      expect.objectContaining({ method: 'POST', body: expect.stringContaining('"login_only":true') }),
      expect.objectContaining({ method: 'PATCH', body: expect.stringContaining('ida@dorva.example') }),
    ])
  })

  test('they read why the server refuses the login if the address has an account', async () => {
    expect((await enterCode(answerWith(400, taken))).result).toMatchObject(refusal)
  })
})

test('a login link creates no account for customers who would lose the points of their anonymous one', async () => {
  store.signIn({ is_device_user: true })
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 40 }))
  expect((await sent(loginWithMagicToken('link'))).fields).toMatchObject({ login_only: true })
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 0 }))
  expect((await sent(loginWithMagicToken('link'))).fields).not.toHaveProperty('login_only')
})

test('a login by link sends no data about the device', async () => {
  expect(await sent(loginWithMagicToken('link'))).toMatchObject({ fields: { magic_link_token: 'link' }, hasDevice: false })
})

test('a login with a customer card accepts the terms, and sends no data about the device', async () => {
  const card = await sent(customLogin('card', { number: '7', accept_tos: false }))
  expect(card).toMatchObject({ fields: { number: '7', accept_tos: true }, hasDevice: false })
  expect(card.query.get('auth_name')).toBe('card')
})

test("a login with a mailed code adds the client's id to the request's address", async () => {
  const { fields, query } = await sent(
    loginWithConfig({ vrelmont_auth_token: 't', locale: 'sl' }, { auth_method: 'email_login' }),
  )
  expect(fields).toMatchObject({ vrelmont_auth_token: 't', locale: 'sl' })
  expect([...query.keys()]).toEqual(['auth_method', 'type', 'client_id'])
})

test('a response without a token signs nobody in', async () => {
  store.dispatch(setAccessToken('former'))
  serve({ '/users/': answerWith(200, { data: { attributes: {} } }) })
  await expect(store.dispatch(login('a@b.c', 'x'))).rejects.toThrow('has no token')
  expect(store.getState()['tarvik.auth'].auth.access_token).toBe('former')
})
