import { storage } from '@app/device/storage'
import { getUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { registerResources as registerLoyalty } from 'tarvik.loyalty/app/state/resources'
import { answerWith, neverAnswer, type Server, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { invalidateCustomerData } from '../session/customerData'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { USER_PROFILE_SCHEMA } from '../state/schemas'
import { getUserVerified } from '../state/selectors'
import { removeAnonymousUser } from './anonymousUser'
import { wasAsked } from './progressiveProfiling'
import { sendTypedBeforeLogin } from './typedBeforeLogin'
import { updateMissingAuthData, updateProfile } from './updateProfile'

const store = startStore({ 'tarvik.auth': { reducer, middleware } })
const custom_fields = [
  { key: 'size', value: 'large' },
  { key: 'news', value: true },
]
beforeAll(() => {
  registerResources()
  registerLoyalty()
})
beforeEach(async () => {
  await removeAnonymousUser()
  store.setSettings({ auth: {} })
  // When the app starts, the profile comes as plain JSON. There, many servers send the id as a number.
  store.signIn({ id: 7, address: { street: 'Neubaugasse', city: 'Wien', country: 'AT' }, custom_fields })
})

/** The server responds with these attributes whenever the app loads or changes the profile. */
function serveProfile(attributes: object) {
  const fetch = serve({ '/users/profile/': answerWith(200, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes } }) })
  const changes = () =>
    (fetch.mock.calls as unknown as [string, { method?: string; body: string }][])
      .filter(([, { method }]) => method === 'PATCH')
      .map(([, { body }]) => JSON.parse(body).data.attributes)
  return { changes }
}

test.each<[string, object, object]>([
  [
    'a changed part of the address is sent together with the current other parts',
    { city: 'Graz' },
    { street: 'Ring', city: 'Graz', country: 'AT' },
  ],
  ['a cleared part of the address is sent as an empty string', { street: '' }, { street: '', city: 'Wien', country: 'AT' }],
])('%s', async (_, address, sent) => {
  const server = serveProfile({ address: { street: 'Ring', city: 'Wien', country: 'AT', state: null } })
  await store.dispatch(updateProfile({ first_name: 'Mila', address }))
  expect(server.changes()).toEqual([{ first_name: 'Mila', address: sent }])
})

test('an address without any values is not sent', async () => {
  const server = serveProfile({})
  await store.dispatch(updateProfile({ first_name: 'Mila', address: { country: undefined } }))
  expect(server.changes()).toEqual([{ first_name: 'Mila' }])
})

const typed = {
  first_name: 'Ida',
  last_name: 'Kern',
  email: 'ida@dorva.example',
  birthday: '1994-03-31',
  customer_id: '8',
  instagram_username: 'ida.trinkt.kaffee',
  address: { street: 'Ring', city: 'Linz' },
  custom_fields: [
    { key: 'size', value: 'small' },
    { key: 'cup', value: 'Idi' },
  ],
}
const { birthday, instagram_username } = typed
/** Stores a profile on the device, then signs the customer in to an account that has some of these fields. */
async function typeBeforeLogin(account: Partial<UserProfile> = {}) {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ is_device_user: true })
  serveProfile({ is_device_user: true })
  await store.dispatch(updateProfile(typed))
  store.signIn(account)
  expect(getUser(store.getState())).toMatchObject(account)
  return serveProfile(account)
}

test.each<[string, Partial<UserProfile>, object[]]>([
  [
    'is added to their account, but only to empty fields',
    { first_name: 'Ida', address: { city: 'Linz', street: '' }, custom_fields },
    [{ last_name: 'Kern', birthday, instagram_username, address: typed.address, custom_fields: [typed.custom_fields[1]] }],
  ],
  [
    "doesn't complete another address",
    { first_name: 'Ida', last_name: 'Kern', address: { city: 'Wien' }, custom_fields: typed.custom_fields },
    [{ birthday, instagram_username }],
  ],
  [
    "is added even if another service knows more of the customer's names",
    { first_name: 'IDA Maria', last_name: 'Kern-Moser', address: typed.address, custom_fields: typed.custom_fields },
    [{ birthday, instagram_username }],
  ],
  ["isn't added to the account of somebody with another name", { first_name: 'Mila', last_name: '' }, []],
])('profile data that customers have entered before they sign in %s', async (_, account, sent) => {
  const server = await typeBeforeLogin(account)
  await store.dispatch(sendTypedBeforeLogin())
  expect(server.changes()).toEqual(sent)
  expect(await storage.getItem('anonymous_user')).toBeNull()
})

test.each<[string, boolean, Server[string]]>([
  ['is removed if the server refuses it', false, answerWith(400)],
  ['stays on the device if a firewall blocks the customer', true, answerWith(403, '<html></html>')],
  ["stays on the device if the server doesn't respond within 5 seconds", true, neverAnswer],
  ["stays on the device if the server can't be reached", true, () => Promise.reject(new TypeError('offline'))],
])('after a login, the profile data entered before %s', async (_, isKept, answer) => {
  jest.spyOn(console, 'warn').mockImplementation()
  await typeBeforeLogin()
  const fetch = serve({ '/users/profile/': answer })
  jest.useFakeTimers()
  const sent = store.dispatch(sendTypedBeforeLogin())
  await jest.advanceTimersByTimeAsync(5000)
  await sent
  jest.useRealTimers()
  // Loading the profile first could take so long that the customer has typed something newer by then.
  expect(fetch.mock.calls[0]).toContainEqual(expect.objectContaining({ method: 'PATCH' }))
  expect(Boolean(await storage.getItem('anonymous_user'))).toBe(isKept)
})

test('if the server refuses one of the answers that customers have given before they sign in, it still gets the others', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  await typeBeforeLogin({ first_name: 'Ida', last_name: 'Kern' })
  const saved: object[] = []
  const profile = { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: { first_name: 'Ida', last_name: 'Kern' } } }
  const fetch = serve({
    '/users/profile/'() {
      const { method, body } = fetch.mock.calls.at(-1)![1] as { method?: string; body?: string }
      if (method !== 'PATCH') return answerWith(200, profile)()
      if (/Linz|"size"/.test(body!)) return answerWith(400)()
      saved.push(JSON.parse(body!).data.attributes)
      return answerWith(200, profile)()
    },
  })
  await store.dispatch(sendTypedBeforeLogin())
  expect(saved).toEqual([{ birthday }, { instagram_username }, { custom_fields: [typed.custom_fields[1]] }])
  expect(await storage.getItem('anonymous_user')).toBeNull()
})

test('an answer from before the login never replaces one that customers have given since', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  await typeBeforeLogin({ first_name: 'Ida', last_name: 'Kern' })
  const fetch = serve({
    '/users/profile/'() {
      store.signIn({ first_name: 'Ida', last_name: 'Kern', birthday: '1995-04-01' })
      return answerWith(400)()
    },
  })
  await store.dispatch(sendTypedBeforeLogin())
  const [, ...repeated] = fetch.mock.calls.map(([, options]) => String((options as { body?: string }).body))
  expect(repeated.filter(body => body.includes('instagram_username'))).toHaveLength(1)
  expect(repeated.filter(body => body.includes('birthday'))).toEqual([])
})

test("profile data that couldn't be sent never gets into another customer's account", async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  await typeBeforeLogin()
  serve({ '/users/profile/': answerWith(503) })
  await store.dispatch(sendTypedBeforeLogin())
  const retry = store.dispatch(sendTypedBeforeLogin())
  store.signIn({ id: 8 })
  const server = serveProfile({ id: 8 })
  await retry
  await store.dispatch(sendTypedBeforeLogin())
  expect(server.changes()).toEqual([])
  expect(await storage.getItem('anonymous_user')).toBeNull()
})

test("profile data from before a login isn't sent if the client has turned off profiles without an account", async () => {
  const server = await typeBeforeLogin()
  store.setSettings({ auth: { enabled_anonymous_users: false } })
  await store.dispatch(sendTypedBeforeLogin())
  expect(server.changes()).toEqual([])
})

test("profile changes of customers without an account aren't sent to the server, except their name on Instagram", async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ is_device_user: true, custom_fields })
  const server = serveProfile({ is_device_user: true, custom_fields })
  await store.dispatch(updateProfile({ custom_fields: [{ key: 'news', value: false }] }))
  await store.dispatch(updateProfile({ first_name: 'Mila', last_name: 'Moser' }))
  await store.dispatch(updateProfile({ instagram_username: 'mila.trinkt.kaffee' }))
  expect(server.changes()).toEqual([{ instagram_username: 'mila.trinkt.kaffee' }])
  expect(getUser(store.getState())).toMatchObject({
    name: 'Mila Moser',
    custom_fields: [custom_fields[0], { key: 'news', value: false }],
  })
})

test("customers without an account can answer a question even if the server's profile has an empty entry", async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  const profile = { is_device_user: true, custom_fields: [null as any, ...custom_fields] }
  store.signIn(profile)
  serveProfile(profile)
  const news = { key: 'news', value: false }
  await store.dispatch(updateProfile({ custom_fields: [news] }))
  expect(getUser(store.getState())?.custom_fields).toEqual([custom_fields[0], news])
})

test('customers without an account can change their profile even without a connection', async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ is_device_user: true })
  serve({ '/users/profile/': () => Promise.reject(new TypeError('offline')) })
  await store.dispatch(updateProfile({ first_name: 'Mila' }))
  expect(getUser(store.getState())?.first_name).toBe('Mila')
})

test('customers without an account can change their card number only if the server accepts it', async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ is_device_user: true, customer_id: '7' })
  serve({ '/users/profile/': answerWith(400, { customer_id: ['taken'] }) })
  await expect(store.dispatch(updateProfile({ customer_id: '8', first_name: 'Mila' }))).rejects.toBeDefined()
  expect(await storage.getItem('anonymous_user')).toBeNull()

  // An earlier version of the app has stored another number on the device.
  await storage.setItem('anonymous_user', '{"customer_id":"9"}')
  const server = serveProfile({ is_device_user: true, customer_id: '8' })
  await store.dispatch(updateProfile({ customer_id: '8', first_name: 'Mila' }))
  expect(server.changes()).toEqual([{ customer_id: '8' }])
  expect(getUser(store.getState())).toMatchObject({ customer_id: '8', first_name: 'Mila' })
})

test("if somebody else signs in while the server checks a card number, they don't get the name typed with it", async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ id: 7, is_device_user: true })
  const answer = answerWith(200, { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: { id: 7, is_device_user: true } } })
  const server = Promise.withResolvers<void>()
  serve({ '/users/profile/': () => server.promise.then(answer) })
  const saved = store.dispatch(updateProfile({ customer_id: '8', first_name: 'Mila' }))
  store.dispatch(invalidateCustomerData(true))
  store.signIn({ id: 8 })
  server.resolve()
  await saved
  expect(await storage.getItem('anonymous_user')).toBeNull()
})

test.each([
  ['with a password', updateProfile, { password: 'sternenkaffee' }],
  ['with a verified phone number', updateProfile, { firebase_token: 'fb-7' }],
  ['without a password', updateMissingAuthData, {}],
])('a new account %s gets the profile data entered before registering', async (_, save, credentials) => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ is_device_user: true, custom_fields })
  const server = serveProfile({ is_device_user: true, first_name: 'Camilla' })
  await store.dispatch(updateProfile({ first_name: 'Mila', image: 'aGk=', custom_fields: [{ key: 'news', value: false }] }))
  await store.dispatch(save({ email: 'mila@dorva.example', ...credentials }))
  expect(server.changes()).toEqual([
    {
      first_name: 'Mila',
      image: 'aGk=',
      custom_fields: [custom_fields[0], { key: 'news', value: false }],
      email: 'mila@dorva.example',
      ...credentials,
    },
  ])
  expect(await storage.getItem('anonymous_user')).toBeNull()
  expect(getUser(store.getState())?.first_name).toBe('Camilla')
})

test("customers have completed their profile even if their points can't be loaded afterwards", async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  const profile = { data: { type: USER_PROFILE_SCHEMA, id: '7', attributes: { first_name: 'Mila' } } }
  serve({ '/users/profile/': answerWith(200, profile), '/customer-relationships/': answerWith(503) })
  await store.dispatch(updateMissingAuthData({ first_name: 'Mila' }))
  expect(getUserVerified(store.getState())).toBe(true)
})

test.each([
  ['without an account can still be asked for their birthday when they register', { is_device_user: true }, false],
  ['with an account have also been asked for their birthday', {}, true],
])('after accepting new terms, customers %s', async (_, user, isAsked) => {
  store.setSettings({ auth: { attributes: { birthday: { ask_after_login: true } } } })
  store.signIn(user)
  await AsyncStorageUtils.removeItem('progressive_profiling')
  await store.dispatch(updateMissingAuthData({}, true))
  expect(wasAsked('birthday')).toBe(isAsked)
})
