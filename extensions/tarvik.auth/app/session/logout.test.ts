import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { middleware as application } from 'brivola.application/app/restart/middleware'
import { reducer as applicationReducer } from 'brivola.application/app/state/reducer'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { keepSlices } from 'brivola.persist/app/persistence'
import { answerWith, neverAnswer, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { claimAnonymousAnswers, updateAnonymousUser } from '../profile/anonymousUser'
import { logout } from '../state/actions'
import { reducer } from '../state/reducer'
import { beforeLogout } from './beforeLogout'
import { getSession, saveSession } from './storedSession'

keepSlices({ 'tarvik.auth': slice => slice })

let holdLogout: () => Promise<unknown>
const cleanUp = jest.fn()
const other = {
  middleware: [beforeLogout('The other extension', () => holdLogout()), beforeLogout('The last extension', cleanUp)],
}
const store = startStore({
  'brivola.application': { reducer: applicationReducer, middleware: application },
  'tarvik.auth': { reducer, middleware },
  'tarvik.other': other,
})
const keys = ['app-20417:state.tarvik.auth', 'OAUTH_ID_TOKEN:dorva', 'progressive_profiling', 'selected_locale']

beforeEach(async () => {
  jest.useFakeTimers()
  jest.spyOn(console, 'warn').mockImplementation()
  dev.reset()
  holdLogout = async () => undefined
  await saveSession('{"access_token":"token"}')
  for (const key of keys) await storage.setItem(key, 'x')
  store.signIn({ id: 7 })
})
afterEach(() => jest.restoreAllMocks())

const [, providerToken, , language] = keys
const fail = async () => Promise.reject(new Error())

test.each<{ when: string; fault(): void; remains?: (string | undefined)[] }>([
  { when: 'if nothing fails', fault: () => {} },
  { when: 'even if the server returns an error', fault: () => serve({ '/users/logout/': answerWith(500) }) },
  { when: 'even if the server never responds', fault: () => serve({ '/users/logout/': neverAnswer }) },
  { when: 'even if an extension fails to clean up', fault: () => (holdLogout = fail) },
  { when: 'even if an extension never finishes cleaning up', fault: () => (holdLogout = () => new Promise(() => {})) },
  { when: 'even if nothing can be stored', fault: () => jest.spyOn(storage, 'setItem').mockImplementation(fail) },
  {
    when: 'even if the server, an extension and the storage fail at once',
    fault() {
      serve({ '/users/logout/': neverAnswer })
      holdLogout = () => new Promise(() => {})
      jest.spyOn(storage, 'setItem').mockImplementation(fail)
    },
  },
  {
    when: "even if the storage can't list its keys",
    fault: () => jest.spyOn(storage, 'getAllKeys').mockImplementation(fail),
    remains: [providerToken, language],
  },
])('customers are signed out within seconds $when', async ({ fault, remains = [language] }) => {
  serve({})
  fault()
  store.dispatch(logout())
  await jest.advanceTimersByTimeAsync(8000)

  expect(isAuthenticated(store.getState())).toBe(false)
  expect(await getSession()).toBeUndefined()
  expect(dev.secureStore.entries.size).toBe(0)
  expect([...dev.storage.entries.keys()].filter(key => keys.includes(key))).toEqual(remains)
  expect(dev.restart.count).toBe(1)
})

test('customers who close the app during the logout are signed out, and all extensions have started to clean up', async () => {
  const fetch = serve({})
  holdLogout = () => new Promise(() => {})
  store.dispatch(logout())
  await jest.advanceTimersByTimeAsync(100)
  expect(dev.secureStore.entries.size).toBe(0)
  expect([...dev.storage.entries.keys()].filter(key => keys.includes(key))).toEqual([language])
  expect(cleanUp).toHaveBeenCalled()
  // The extensions can still send requests for the customer.
  expect(fetch).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(8000)
  expect(fetch.mock.lastCall?.[0]).toContain('/users/logout/')
})

test('after a logout, the login starts with the email address that the customer has now', async () => {
  serve({})
  await AsyncStorageUtils.setItem('USER_DATA', { email: 'old@dorva.example' })
  store.signIn({ id: 7, email: 'new@dorva.example' })
  store.dispatch(logout())
  await jest.advanceTimersByTimeAsync(8000)
  expect(JSON.parse((await storage.getItem('USER_DATA'))!)).toEqual({ email: 'new@dorva.example' })
})

test('after a logout, the app restarts only when the server has ended the session', async () => {
  let answer: (value: unknown) => void = () => {}
  const fetch = serve({ '/users/logout/': () => new Promise(resolve => (answer = resolve)) })
  store.dispatch(logout())
  await jest.advanceTimersByTimeAsync(1000)
  expect(fetch.mock.lastCall?.[1].headers.Authorization).toBe('Token token')
  expect(dev.restart.count).toBe(0)
  answer({})
  await jest.advanceTimersByTimeAsync(1000)
  expect(dev.restart.count).toBe(1)
})

test.each([
  { who: 'customers who use the app without registering keep their profile', user: { id: 7, is_device_user: true }, keeps: true },
  { who: 'the profile on the device is removed with a registered customer', user: { id: 7 }, keeps: false },
  { who: "the profile on the device is removed if the customer's own was never loaded", user: { id: undefined }, keeps: false },
])('$who, even if they sign out twice', async ({ user, keeps }) => {
  serve({ '/users/logout/': neverAnswer })
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn(user)
  await storage.setItem('anonymous_user', '{"first_name":"Mila"}')
  for (let press = 1; press <= 2; press++) {
    store.dispatch(logout())
    await jest.advanceTimersByTimeAsync(1000)
  }
  expect(dev.storage.entries.has('anonymous_user')).toBe(keeps)
})

test('if somebody else signs in after a customer who has not registered, they do not get the profile on the device', async () => {
  serve({})
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ id: 7, is_device_user: true })
  await storage.setItem('anonymous_user', '{"first_name":"Mila"}')
  store.dispatch(logout())
  await jest.advanceTimersByTimeAsync(1000)
  expect(await claimAnonymousAnswers(8)).toEqual({})
  // Answers typed after the logout belong to the person who then signs in.
  await updateAnonymousUser({ last_name: 'Kern' })
  expect(await claimAnonymousAnswers(8)).toMatchObject({ last_name: 'Kern' })
})
