import { dev } from '@app/device/dev'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { I18n } from 'brivola.i18n/app/I18n'
import { answerWith, type Server, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import { middleware } from '../middleware'
import { setAccessToken } from '../state/actions'
import { reducer } from '../state/reducer'
import { fetchUserProfile } from '../state/requests'
import { registerResources } from '../state/resources'
import { isSessionOver } from './sessionCheck'

const store = startStore({ 'tarvik.auth': { reducer, middleware } })
// Without texts, their keys tell which would be shown.
jest.spyOn(I18n, 't').mockImplementation(String)
const refused = answerWith(401, { detail: 'Invalid token.' })
beforeAll(() => registerResources())

test.each<[string, boolean | undefined, Server[string]]>([
  ["the server's refusal", true, refused],
  ['the answer that it is no longer valid', true, answerWith(200, { valid: false })],
  ["a firewall's page", undefined, answerWith(403, '<html>Blocked</html>')],
  ['a server in trouble', undefined, answerWith(503, {})],
])('%s: the session is over: %s', async (_, isOver, answer) => {
  jest.spyOn(console, 'log').mockImplementation()
  serve({ '/validate-session/': answer })
  expect(await isSessionOver(store.dispatch)).toBe(isOver)
})

test('a session that ends while the app runs is noticed: the server is asked once, then the login opens', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  const fetch = serve({
    '/validate-session/': answerWith(200, { valid: false }),
    '/users/profile/': refused,
    '/savings/': refused,
  })
  const useApp = () =>
    Promise.allSettled([store.dispatch(fetchUserProfile()), apiRequest('/savings/'), apiRequest('/savings/', { token: null })])
  const checks = () => fetch.mock.calls.filter(([url]) => url.includes('/validate-session/')).length

  store.dispatch(setAccessToken('old'))
  await useApp()
  await useApp()
  await jest.requireActual('timers/promises').setImmediate()
  expect(checks()).toBe(1)
  expect(dev.alert.shown?.title).toBe('tarvik.auth.validateSession.alertTitle')
})
