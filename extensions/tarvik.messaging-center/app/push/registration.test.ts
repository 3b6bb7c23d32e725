import { dev } from '@app/device/dev'
import { push } from '@app/device/push'
import { serve } from '../../../tarvik.auth/test/fakeServer'
import { startStore } from '../../../tarvik.auth/test/startStore'
import { requestPush } from './permission'
import { requestPermissions } from './registration'

const settle = () => new Promise(setImmediate)

test('the server receives the push token, and also each new token while the app is open', async () => {
  dev.reset()
  const fetch = serve({})
  const store = startStore({ 'tarvik.messaging-center': { middleware: [requestPermissions] } })
  await store.dispatch(requestPush({}))
  await settle()
  // Without this, iPhones that get their token late would never report it.
  expect(push.isAutoInitEnabled()).toBe(true)
  const first = await push.token()
  for (const token of ['renewed', 'renewed']) {
    await dev.push.changeToken(token)
    await settle()
  }
  const told = fetch.mock.calls.filter(([url]) => url.includes('/fcm-registration-token/'))
  expect(told.map(([, options]) => JSON.parse((options as { body?: string }).body ?? '').fcm_registration_token)).toEqual([
    first,
    'renewed',
  ])
})

test('a push token that got lost on the way to the server is sent again when the connection is back', async () => {
  jest.spyOn(console, 'warn').mockImplementation()
  dev.reset()
  serve({ '/fcm-registration-token/': () => Promise.reject(new TypeError('offline')) })
  const store = startStore({ 'tarvik.messaging-center': { middleware: [requestPermissions] } })
  await store.dispatch(requestPush({}))
  await settle()
  const fetch = serve({})
  dev.network.set({ isConnected: false })
  dev.network.set({ isConnected: true })
  await settle()
  expect(fetch.mock.calls.filter(([url]) => url.includes('/fcm-registration-token/'))).toHaveLength(1)
})
