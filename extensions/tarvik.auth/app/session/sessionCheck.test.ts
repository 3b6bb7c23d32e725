import { dev } from '@app/device/dev'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { I18n } from 'brivola.i18n/app/I18n'
import { answerWith, type Server, serve } from '../../test/fakeServer'
import { startStore } from '../../test/startStore'
import * as typedTexts from '../fields/useTyped'
import { middleware } from '../middleware'
import { setAccessToken } from '../state/actions'
import { reducer } from '../state/reducer'
import { fetchUserProfile } from '../state/requests'
import { registerResources } from '../state/resources'
import { isSessionOver } from './sessionCheck'

const store = startStore({ 'tarvik.auth': { reducer, middleware } })
// Returns each text's key, so that tests don't depend on the wording.
jest.spyOn(I18n, 't').mockImplementation(String)
const refused = answerWith(401, { detail: 'Invalid token.' })
beforeAll(() => registerResources())

test.each<[string, boolean | undefined, Server[string]]>([
  ["the session is over if the server rejects the customer's token", true, refused],
  ["the session is over if the server says that it isn't valid", true, answerWith(200, { valid: false })],
  ["a firewall's error page doesn't end the session", undefined, answerWith(403, '<html>Blocked</html>')],
  ["a server error doesn't end the session", undefined, answerWith(503, {})],
])('%s', async (_, isOver, answer) => {
  jest.spyOn(console, 'log').mockImplementation()
  serve({ '/validate-session/': answer })
  expect(await isSessionOver(store.dispatch)).toBe(isOver)
})

test('if the session could not be checked, it is checked again after the next request with status 401', async () => {
  jest.spyOn(console, 'log').mockImplementation()
  const fetch = serve({ '/validate-session/': answerWith(503, {}), '/savings/': refused })
  store.dispatch(setAccessToken('old'))
  for (const _ of ['first', 'second']) {
    await apiRequest('/savings/').catch(() => undefined)
    await jest.requireActual('timers/promises').setTimeout(20)
  }
  expect(fetch.mock.calls.filter(([url]) => url.includes('/validate-session/'))).toHaveLength(2)
})

test('customers who go back to their text are asked to sign in again when they next send it', async () => {
  const hasText = jest.spyOn(typedTexts, 'hasTypedText').mockReturnValue(true)
  serve({ '/validate-session/': answerWith(200, { valid: false }), '/savings/': refused })
  store.dispatch(setAccessToken('old'))
  for (const _ of ['first', 'second']) {
    await apiRequest('/savings/').catch(() => undefined)
    await jest.requireActual('timers/promises').setTimeout(20)
    dev.alert.press('tarvik.auth.validateSession.backToText')
  }
  hasText.mockRestore()
})

test('if the session has ended, the app asks the server only once, then asks the customer to sign in again', async () => {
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
