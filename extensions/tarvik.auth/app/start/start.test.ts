import { answerWith, late, neverAnswer, type Server, serve } from '../../test/fakeServer'

const server: Server = {
  '/extensions/': answerWith(200, { auth: { guess_country: false } }),
  '/custom-fields/': answerWith(200, []),
  '/validate-session/': answerWith(200, { valid: true }),
  '/users/profile/': answerWith(200, { id: 7, email: 'mila@dorva.example', locale: 'de' }),
  '/customer-relationships/client/': answerWith(200, { points: 5 }),
}

/**
 * Starts the app with a stored session. Reloads its modules, because loading them sends the first requests. After 2 s, the customer
 * leaves the app for `awayMs`.
 */
async function start(answers: Server, os: 'ios' | 'android' = 'ios', stored?: object, awayMs = 0) {
  jest.resetModules()
  globalThis.devDevice = { platform: { os } }
  serve(answers)
  require('@app/device/storage')
  require('@app/device/secure-store')
  dev.storage.entries.set('installed', '1')
  dev.secureStore.entries.set('app-20417:tarvik.auth.session', '{"access_token":"token"}')

  require('../onLoad')
  const auth = { reducer: require('../state/reducer').reducer, middleware: require('../middleware').middleware }
  const loyalty = { reducer: require('tarvik.loyalty/app/state/reducer').reducer }
  const store = require('../../test/startStore').startStore({ 'tarvik.auth': auth, 'tarvik.loyalty': loyalty })
  require('tarvik.loyalty/app/state/resources').registerResources()
  await require('tarvik.vrelmont/app/offline/connection').fetchNetInfoStatus()
  if (stored) store.dispatch({ type: require('@app/framework').REHYDRATE, payload: stored })
  require('./lifecycle').appDidMount()
  await jest.advanceTimersByTimeAsync(2000)
  // Like a phone, this calls each overdue timer only once.
  if (awayMs) (setTimeout as unknown as { clock: { jump(ms: number): void } }).clock.jump(awayMs)
  await jest.advanceTimersByTimeAsync(os === 'ios' ? 13_000 : 33_000)

  const state = store.getState()
  return {
    isDrawn: state['brivola.application'].appInitQueue['tarvik.auth'],
    isSignedIn: require('brivola.application/app/customer/selectors').isAuthenticated(state),
    isOffline: require('tarvik.vrelmont/app/state/selectors').getNetInfoStatus(state).appStartTimedOut,
    isAskedToLogIn: dev.alert.shown !== null,
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  for (const method of ['log', 'debug', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation()
})

const requests = Object.keys(server)

describe.each(requests)('the app opens and the customer stays signed in if the response to %s', request => {
  test.each<[string, (usual: Server[string]) => Server[string], boolean]>([
    ['comes late', late, false],
    ['never comes', () => neverAnswer, true],
    ['is an error', () => answerWith(500, { code: 'BROKEN' }), false],
    ['is HTML', () => answerWith(200, '<html>'), false],
    ['is null', () => answerWith(200, 'null'), false],
    ['is an empty record', () => answerWith(200, {}), false],
    ['is a list', () => answerWith(200, [null]), false],
  ])('%s', async (_, withFault, isOffline) => {
    const started = await start({ ...server, [request]: withFault(server[request]!) })
    expect(started).toEqual({ isDrawn: true, isSignedIn: true, isOffline, isAskedToLogIn: false })
  })
})

test.each([12_000, 600_000])(
  "if customers leave the app for %i ms while it starts, it isn't offline when they return",
  async awayMs => {
    const wait = () => new Promise(resolve => setTimeout(resolve, 5000))
    const afterReturn = async () => {
      await wait() // This ends when the customer returns.
      await wait()
      return server['/users/profile/']!()
    }
    const started = await start({ ...server, '/users/profile/': afterReturn }, 'ios', undefined, awayMs)
    expect(started).toMatchObject({ isDrawn: true, isSignedIn: true, isOffline: false })
  },
)

test.each<[string, object]>([
  [
    'numbers instead of records',
    { 'tarvik.loyalty': { customerRelationship: 5 }, 'tarvik.auth': { appsettings: 5, auth: { user: 5, members: 5 } } },
  ],
  [
    'texts instead of records',
    { 'tarvik.loyalty': { customerRelationship: { status: 'x' } }, 'tarvik.auth': { auth: { user: { value: 'x' } } } },
  ],
  [
    'invalid settings',
    { 'tarvik.auth': { extensionsettings: { auth: 5, application: 'x' }, customUserFields: { attributes: 5 } } },
  ],
])("the app opens even if the device's storage contains %s", async (_, stored) => {
  expect(await start(server, 'ios', stored)).toMatchObject({ isDrawn: true, isSignedIn: true })
})

test.each([
  ['an empty object', {}],
  ['a text', 'text'],
  ['an object without data', { data: null }],
  ['an empty list', []],
])('the app stores no profile if the server sends %s instead', async (_, answer) => {
  await start({ ...server, '/users/profile/': answerWith(200, JSON.stringify(answer)) })
  const state = require('brivola.redux/app/store').getStore().getState()
  expect(require('brivola.application/app/customer/selectors').getUser(state)).toBeUndefined()
})

test('the app opens on Android even if the server never answers', async () => {
  const silent = Object.fromEntries(requests.map(request => [request, neverAnswer]))
  expect(await start(silent, 'android')).toMatchObject({ isDrawn: true, isSignedIn: true, isOffline: true })
})

test.each([
  ['calls the session invalid', answerWith(200, { valid: false })],
  ['refuses the session', answerWith(401, {})],
])('asks customers to sign in again if the server %s', async (_, answer) => {
  const started = await start({ ...server, '/validate-session/': answer })
  expect(started).toMatchObject({ isDrawn: true, isOffline: false, isAskedToLogIn: true })
})

test("profile data that couldn't be sent after a login is sent at the next start", async () => {
  const profile = { data: { type: 'profile', id: 7, attributes: { id: 7 } } }
  const settings = { auth: { guess_country: false, enabled_anonymous_users: true } }
  const started = start({ ...server, '/extensions/': answerWith(200, settings), '/users/profile/': answerWith(200, profile) })
  dev.storage.entries.set('anonymous_user', '{"claimedBy":7,"first_name":"Mila"}')
  await started
  expect(dev.storage.entries.has('anonymous_user')).toBe(false)
})

const married = { last_name: 'Huber', address: { street: 'Domplatz', street_number: '', city: 'Linz' } }
test.each<[string, object, object[]]>([
  ['keep the changes of their profile that it had only stored on the device', { ...married, birthday: '' }, [married]],
  ["don't get the name that a visitor had entered there", { first_name: 'Ida', gender: 'f' }, []],
])('customers who update from the former app %s', async (_, stored, sent) => {
  const address = { street: 'Ring', street_number: '1', city: 'Wien' }
  const profile = { data: { type: 'profile', id: 7, attributes: { id: 7, first_name: 'Mila', last_name: 'Moser', address } } }
  const settings = { auth: { guess_country: false, enabled_anonymous_users: true } }
  const started = start({
    ...server,
    // No settings are stored yet.
    '/extensions/': late(answerWith(200, settings)),
    '/users/profile/': answerWith(200, profile),
  })
  dev.storage.entries.set('app-20417:tarvik.auth.session', '{"access_token":"token"}')
  dev.storage.entries.set('anonymous_user', JSON.stringify({ ...stored, email: 'huber@dorva.example' }))
  await started
  const changes = jest.mocked(globalThis.fetch).mock.calls.filter(([, options]) => options?.method === 'PATCH')
  expect(changes.map(([, options]) => JSON.parse(String(options?.body)).data.attributes)).toEqual(sent)
  expect(dev.storage.entries.has('anonymous_user')).toBe(false)
})

test("if the customer's profile names another country than the device, the app loads that country's settings", async () => {
  const setup_screen = { enabled: true, allowed_country_codes: ['AT', 'CH'], countries_config: {} }
  const settings = { auth: { guess_country: false, setup_screen } }
  const profile = { data: { type: 'profile', id: 7, attributes: { id: 7, address: { country: 'CH' } } } }
  const answers = { ...server, '/extensions/': answerWith(200, settings), '/users/profile/': answerWith(200, profile) }
  await start(answers, 'ios', { 'tarvik.auth': { extensionsettings: settings } })
  const requests = jest.mocked(globalThis.fetch).mock.calls.filter(([url]) => String(url).includes('/extensions/'))
  expect(requests.at(-1)![1]!.headers).toMatchObject({ 'Vrelmont-Country-Code': 'CH' })
})

test("if the customer's points are loaded late because the connection was lost, their rewards are reloaded, too", async () => {
  await start(server)
  const reloadRewards = jest.fn(() => ({ type: 'reload' }))
  require('tarvik.vrelmont/app/links/registry').registeForResourceRefresing('points', reloadRewards)
  const reconnect = async (points: number) => {
    serve({ ...server, '/customer-relationships/client/': answerWith(500) })
    const { getStore } = require('brivola.redux/app/store')
    await getStore()
      .dispatch(require('../state/requests').fetchCustomerRelationship())
      .catch(() => undefined)
    serve({ ...server, '/customer-relationships/client/': answerWith(200, { points }) })
    dev.network.set({ isConnected: false })
    dev.network.set({ isConnected: true })
    await jest.advanceTimersByTimeAsync(1000)
  }
  await reconnect(5)
  expect(reloadRewards).toHaveBeenCalledTimes(0)
  await reconnect(6)
  expect(reloadRewards).toHaveBeenCalledTimes(1)
})

test("when the server is back, the open screen's failed requests are sent again, but not by all phones at once", async () => {
  await start(server)
  const load = jest.fn(async () => Promise.reject(new Error()))
  const { QueryObserver } = require('@tanstack/react-query')
  const options = { queryKey: ['history'], queryFn: load }
  const close = new QueryObserver(require('@app/resources').queryClient, options).subscribe(() => {})
  await jest.advanceTimersByTimeAsync(1000)
  jest.spyOn(Math, 'random').mockReturnValue(0.5)
  dev.network.set({ isInternetReachable: false })
  dev.network.set({ isInternetReachable: true })
  await jest.advanceTimersByTimeAsync(9000)
  expect(load).toHaveBeenCalledTimes(1)
  await jest.advanceTimersByTimeAsync(1000)
  expect(load).toHaveBeenCalledTimes(2)
  close()
})
