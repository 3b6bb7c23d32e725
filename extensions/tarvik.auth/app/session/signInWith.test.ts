import { dev } from '@app/device/dev'
import { storage } from '@app/device/storage'
import { clear, isValid, loaded, queryClient } from '@app/resources'
import { getAppSettingsAnswer, getExtensionSettingsAnswer } from '@app/settings/selectors'
import { QueryObserver } from '@tanstack/react-query'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { LOGIN } from 'brivola.application/app/customer/events'
import { USER_EXTERNAL_TOKEN_SCHEMA } from 'brivola.application/app/customer/externalToken'
import { CUSTOMER_RELATIONSHIP_SCHEMA, getCustomerRelationship } from 'brivola.application/app/customer/relationship'
import { getAccessToken, getExternalToken, getUser } from 'brivola.application/app/customer/selectors'
import { CLIENT_BOUNTY_SCHEMA } from 'tarvik.loyalty/app/names'
import { reducer as loyalty } from 'tarvik.loyalty/app/state/reducer'
import { registerResources as registerLoyalty } from 'tarvik.loyalty/app/state/resources'
import { getBounties } from 'tarvik.loyalty/app/state/selectors'
import { answerWith, neverAnswer, type Server, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { login, loginWithGoogle } from '../login/loginRequests'
import { middleware } from '../middleware'
import { updateMissingAuthData } from '../profile/updateProfile'
import { setAccessToken } from '../state/actions'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { CUSTOM_USER_FIELDS_SCHEMA, USER_PROFILE_SCHEMA } from '../state/schemas'
import { getStoredUserFields } from '../state/selectors'
import * as accountChange from './confirmAccountChange'
import { getSession, saveSession } from './storedSession'

const record = (attributes: object) => answerWith(200, { data: { type: 'x', id: 7, attributes } })
const server: Server = {
  '/users/token/': record({ token: 'new' }),
  '/users/validate-session/': answerWith(200, { valid: true }),
  '/users/profile/': record({ email: 'mila@dorva.example' }),
  '/customer-relationships/client/': answerWith(200, { points: 5 }),
}

const announced = jest.fn()
const listener = () => (next: any) => (action: any) => {
  if (action.type === LOGIN) announced(action.payload.user.id)
  return next(action)
}
const store = startStore({
  'tarvik.auth': { reducer, middleware: [...middleware, listener] },
  'tarvik.loyalty': { reducer: loyalty },
})
const signIn = () => store.dispatch(login('mila@dorva.example', 'coffee'))

beforeAll(() => {
  store.setConfiguration({ customExtensionSettings: '{}' })
  registerResources()
  registerLoyalty()
  store.dispatch(setAccessToken('former'))
  return saveSession('{"access_token":"former"}')
})

test.each([
  ["the session's status", '/users/validate-session/'],
  ['the profile', '/users/profile/'],
  ['the points', '/customer-relationships/client/'],
])("the previous session is kept if a new login can't load %s", async (_, failing) => {
  serve({ ...server, [failing]: answerWith(500) })
  await expect(signIn()).rejects.toMatchObject({ status: 500 })
  expect(getAccessToken(store.getState())).toBe('former')
  expect(await getSession()).toContain('former')
  expect(getUser(store.getState())).toBeUndefined()
  expect(announced).not.toHaveBeenCalled()
})

test('the old session is no longer checked once a login has received a new token', async () => {
  let endLogin = (_: Error) => {}
  const unanswered = () => new Promise((_, reject) => (endLogin = reject))
  const fetch = serve({ ...server, '/users/profile/': unanswered, '/savings/': answerWith(401) })
  const login = signIn()
  while (!fetch.mock.calls.some(([url]) => url.includes('/users/profile/'))) await new Promise(setImmediate)
  await expect(apiRequest('/savings/')).rejects.toMatchObject({ status: 401 })
  endLogin(new Error())
  await expect(login).rejects.toMatchObject({ payload: { reason: 'network' } })
  const checks = fetch.mock.calls.filter(([url]) => url.includes('/validate-session/'))
  expect(checks.map(([, { headers }]) => headers.Authorization)).toEqual(['Token new'])
})

test('a successful login is announced with the id of the customer, and stored for the next app start', async () => {
  serve(server)
  await signIn()
  expect(getUser(store.getState())).toMatchObject({ email: 'mila@dorva.example' })
  expect(announced.mock.calls).toEqual([[7]])
  expect(await getSession()).toBe('{"access_token":"new"}')
  expect([...dev.secureStore.entries.values()].join()).toContain('new')
})

test('a login sends the profile data that the customer has entered before', async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  await storage.setItem('anonymous_user', '{"city":"Wien"}')
  const fetch = serve(server)
  await signIn()
  expect(fetch.mock.calls.map(([, options]) => options)).toContainEqual(expect.objectContaining({ method: 'PATCH' }))
  expect(await storage.getItem('anonymous_user')).toBeNull()
})

test('customers who have signed out without an account keep their profile when they register with Google', async () => {
  store.setSettings({ auth: { enabled_anonymous_users: true } })
  store.signIn({ id: 5, is_device_user: true })
  await storage.setItem('anonymous_user', '{"claimedBy":5,"first_name":"Mila"}')
  const fetch = serve({ ...server, '/users/google-signin/': record({ access_token: 'new' }) })
  await store.dispatch(loginWithGoogle('google'))
  const change = { method: 'PATCH', body: expect.stringContaining('"first_name":"Mila"') }
  expect(fetch.mock.calls.map(([, options]) => options)).toContainEqual(expect.objectContaining(change))
})

test.each<[string, () => Promise<unknown>]>([
  ['a login', signIn],
  ['the customer has completed their profile', () => store.dispatch(updateMissingAuthData({ first_name: 'Mila' }))],
])('after %s, all data is stale, except what has just been loaded and the settings', async (_, change) => {
  serve(server)
  store.setSettings({ auth: {} })
  store.dispatch(loaded(CUSTOM_USER_FIELDS_SCHEMA, []))
  store.dispatch(loaded(CLIENT_BOUNTY_SCHEMA, { in_shop: [] }))
  store.dispatch(loaded(USER_EXTERNAL_TOKEN_SCHEMA, { external_token: 'former' }))
  await change()
  const state = store.getState()
  expect([isValid(getBounties(state)), getExternalToken(state)]).toEqual([false, undefined])
  const needed = [getExtensionSettingsAnswer, getAppSettingsAnswer, getStoredUserFields, getUser, getCustomerRelationship]
  expect(needed.filter(read => !isValid(read(state)))).toEqual([])
})

test.each([
  ['a visitor signs in, open screens keep their data until it is reloaded', undefined, '', 'Dorva Mitte'],
  ['a different customer signs in, open screens lose their data at once', { id: 5 }, 'former', undefined],
  ["the former customer's profile was never loaded, open screens lose their data at once", undefined, 'former', undefined],
  ["the app was copied from a different customer's phone, open screens lose their data at the login", { id: 5 }, '', undefined],
])('if %s', async (_, former, token, kept) => {
  serve(server)
  store.dispatch(clear(USER_PROFILE_SCHEMA))
  if (former) store.signIn(former)
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, {}))
  store.dispatch(setAccessToken(token))
  queryClient.setQueryData(['place'], 'Dorva Mitte')
  await signIn()
  expect(queryClient.getQueryData(['place'])).toBe(kept)
})

test('customers who have collected points are asked before they change to another account', async () => {
  const ask = jest.spyOn(accountChange, 'confirmAccountChange').mockResolvedValue(false)
  serve(server)
  store.signIn({ id: 5 })
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 300 }))
  await signIn()
  expect(getUser(store.getState())?.id).toBe(5)
  store.dispatch(loaded(CUSTOMER_RELATIONSHIP_SCHEMA, { points: 0 }))
  await signIn()
  expect(getUser(store.getState())?.id).toBe(7)
  expect(ask).toHaveBeenCalledTimes(1)
})

test('if a visitor signs in while a screen is loading, the screen waits for the data for the customer', async () => {
  serve(server)
  const forVisitors = new Promise<string>(() => undefined)
  const queryFn = jest.fn(async () => 'for the customer').mockReturnValueOnce(forVisitors)
  const screen = new QueryObserver(queryClient, { queryKey: ['offers'], queryFn })
  const close = screen.subscribe(() => undefined)
  await signIn()
  expect(screen.getCurrentResult().data).toBe('for the customer')
  close()
})

test.each<[string, Server[string]]>([
  ["the server can't store the customer's consent", answerWith(500)],
  ["the server doesn't respond to the customer's consent", neverAnswer],
])('a login succeeds even if %s', async (_, answer) => {
  jest.useFakeTimers()
  const fetch = serve({ ...server, '/accept-tos/': answer })
  const login = signIn()
  await jest.advanceTimersByTimeAsync(6000)
  await login
  jest.useRealTimers()
  const asked = fetch.mock.calls.map(([url]) => url).filter(url => /accept-tos|profile/.test(url))
  expect(asked.map(url => url.includes('accept-tos'))).toEqual([true, false])
})

test('customers get no alert about an expired session while they are signing in', async () => {
  let answer = (_: unknown) => {}
  const unanswered = () => new Promise(resolve => (answer = resolve))
  const isOver = jest.fn(answerWith(200, { valid: true })).mockImplementationOnce(answerWith(200, { valid: false }))
  serve({ ...server, '/users/token/': unanswered, '/users/validate-session/': isOver, '/savings/': answerWith(401) })
  store.dispatch(setAccessToken('of the device'))
  const login = signIn()
  await expect(apiRequest('/savings/')).rejects.toMatchObject({ status: 401 })
  while (!isOver.mock.calls.length) await new Promise(setImmediate)
  for (let turn = 0; turn < 10; turn++) await new Promise(setImmediate)
  expect(dev.alert.shown).toBeNull()
  answer(await record({ token: 'new' })())
  await login
  for (let turn = 0; turn < 10; turn++) await new Promise(setImmediate)
  expect([dev.alert.shown, getAccessToken(store.getState())]).toEqual([null, 'new'])
})
