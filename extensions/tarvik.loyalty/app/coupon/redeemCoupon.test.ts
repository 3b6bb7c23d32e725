import { act, renderHook } from '@testing-library/react-native'
import * as routing from 'brivola.navigation/app/routing/goTo'
import { getStore } from 'brivola.redux/app/store'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../test/loadTexts'
import { reducer } from '../state/reducer'
import { registerResources } from '../state/resources'
import { useCouponRedemption } from './CouponRedeemModal'
import { redeemCoupon } from './redeemCoupon'
import { useCouponField } from './useCouponField'

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation()
})

const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store: getStore(), children })

async function redeem(answer: Server[string], code = 'STERN5', button = 'OK') {
  const fetch = serve({ '/redeem/': answer })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const onDone = jest.fn()
  const outcome = store.dispatch(redeemCoupon(code, '1', onDone))
  await jest.advanceTimersByTimeAsync(3000)
  const alert = dev.alert.shown
  if (alert) dev.alert.press(button)
  const [congratulation] = store.getState()['tarvik.vrelmont'].modalQueue.queue
  const calls = fetch.mock.calls.map(([url]) => url)
  return {
    outcome: await outcome,
    alert,
    congratulation,
    onDone,
    loadsPoints: calls.some(url => url.includes('/customer-relationships/client/')),
  }
}

test('after a coupon was redeemed, the customer is congratulated and the new points are loaded', async () => {
  const { alert, congratulation, loadsPoints } = await redeem(answerWith(200, { success: true, loyalty_points: 5, coupon_id: 9 }))
  expect(alert).toBeNull()
  expect(congratulation.componentProps).toMatchObject({ responseJson: { loyalty_points: 5 }, locationIdentifier: { coupon: 9 } })
  expect(loadsPoints).toBe(true)
})

// The points are reloaded even after a failure, because an earlier request may have redeemed the code.
test.each<[string, Server[string], string, boolean]>([
  ['the server rejects the coupon', answerWith(200, { success: false, code: 'COUPON_NOT_VALID' }), 'STERN5', true],
  ['the server rejects the coupon with an error status', answerWith(400, { code: 'COUPON_NOT_VALID' }), 'STERN5', true],
  [
    'the server fails, even if its response says "success"',
    answerWith(500, { success: true, loyalty_points: 5 }),
    'STERN5',
    true,
  ],
  ["the server can't be reached", () => Promise.reject(new Error('No network')), 'STERN5', true],
  ['the server responds with a web page', answerWith(502, '<html>'), 'STERN5', true],
  ['the code is empty', answerWith(200, { success: true }), '', false],
])('the customer sees an alert instead of the congratulations if %s', async (_, answer, code, asksForPoints) => {
  const { alert, congratulation, onDone, loadsPoints } = await redeem(answer, code)
  expect(loadsPoints).toBe(asksForPoints)
  expect(alert?.message).toBeTruthy()
  expect(congratulation).toBeUndefined()
  expect(onDone).toHaveBeenCalledTimes(1)
})

test('if a proxy responds instead of the server, customers can check in their history whether the coupon is redeemed', async () => {
  const open = jest.spyOn(routing, 'goTo').mockReturnValue(undefined)
  const { alert, onDone } = await redeem(answerWith(504, { message: 'Endpoint request timed out' }), 'STERN5', 'History')
  expect(alert?.message).toContain('may be redeemed already')
  expect(onDone).toHaveBeenCalledTimes(1)
  expect(open).toHaveBeenCalledWith('tarvik.loyalty.ActivityFeedScreen', expect.anything())
})

const throttled = { detail: 'Request was throttled. Expected available in 30 seconds.' }
const limit = { code: 'COUPON_THROTTLE_LIMIT_REACHED', wait: 5400 }
test.each([
  ['if there were too many requests, customers learn how long to wait', 429, throttled, '30 seconds'],
  ['if the server also sends an error code, customers learn that they have to wait', 429, { code: 'BUSY' }, 'wait a moment'],
  ['after too many coupons, customers learn when they can redeem the next one', 400, limit, '01:30:00'],
  ['while the server is down, customers learn that they can try again later', 503, { code: 'MAINTENANCE' }, 'try again later'],
  ['if the server refuses a coupon without a reason, customers learn that it failed', 401, { detail: 'No' }, 'Unexpected error'],
])('%s, and not that the coupon may already be redeemed', async (_, status, body, text) => {
  const { alert, onDone } = await redeem(answerWith(status, body))
  expect(alert?.message).toContain(text)
  expect(onDone).toHaveBeenCalledTimes(1)
})

test("a coupon isn't rejected for good if the server is busy or faulty", async () => {
  for (const status of [429, 503]) expect((await redeem(answerWith(status, { code: 'BUSY' }))).outcome).toBeUndefined()
  expect((await redeem(answerWith(400, { code: 'COUPON_NOT_VALID' }))).outcome).toBe(false)
})

test('without a connection, the customer learns that, and not that the coupon may already be redeemed', async () => {
  dev.network.set({ isConnected: false })
  const { alert } = await redeem(() => Promise.reject(new Error('No network')))
  expect(alert?.message).toContain('No internet connection')
})

test('on iPhones, a coupon whose response was lost can only be sent again once the customer has read that', async () => {
  globalThis.devDevice = { platform: { os: 'ios' } }
  serve({ '/redeem/': answerWith(502) })
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const { result } = renderHook(useCouponField, { wrapper })
  act(() => result.current.setCode('STERN5'))
  act(() => result.current.redeem())
  while (result.current.isBusy) await act(async () => void (await jest.advanceTimersByTimeAsync(100)))
  expect(dev.alert.shown?.message).toContain('may be redeemed already')
  expect(result.current.code).toBe('STERN5')
  globalThis.devDevice = {}
})

test('customers whose link lacks the coupon code read that, even if the link has just started the app', async () => {
  startStore()
  renderHook(() => useCouponRedemption('', jest.fn()), { wrapper })
  await act(async () => void (await jest.advanceTimersByTimeAsync(3000)))
  expect(dev.alert.shown?.message).toBe('Please enter the code')
})

test("tapping a coupon's link twice redeems the coupon once, but scanning it again later redeems it again", async () => {
  const fetch = serve({ '/redeem/': answerWith(200, { success: true, loyalty_points: 5 }) })
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  const close = jest.fn()
  for (const code of ['LINK', 'LINK', 'LINK', 'OTHER']) {
    renderHook(() => useCouponRedemption(code, close), { wrapper })
    await act(async () => void (await jest.advanceTimersByTimeAsync(3000)))
  }
  expect(close).toHaveBeenCalledTimes(4)
  expect(fetch.mock.calls.filter(([url]) => url.includes('/redeem/'))).toHaveLength(3)
  expect(store.getState()['tarvik.vrelmont'].modalQueue.queue).toHaveLength(3)
})

test("tapping a coupon's link twice sends the code only once, even if the response is lost", async () => {
  const fetch = serve({ '/redeem/': answerWith(502) })
  startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  for (const code of ['TWICE', 'TWICE']) {
    renderHook(() => useCouponRedemption(code, jest.fn()), { wrapper })
    await act(async () => void (await jest.advanceTimersByTimeAsync(3000)))
  }
  expect(fetch.mock.calls.filter(([url]) => url.includes('/redeem/'))).toHaveLength(1)
})

test.each([
  ['if the response is lost, that the coupon may already be redeemed', answerWith(502, 'Bad gateway'), 'may be redeemed already'],
  ['if there were too many requests, how long to wait', answerWith(429, { detail: 'Available in 30 seconds.' }), '30 seconds'],
])('apps with their own coupon screens say, %s', async (_, answer, text) => {
  serve({ '/redeem/': answer })
  startStore({ 'tarvik.loyalty': { reducer }, 'tarvik.vostrel': {} })
  registerResources()
  renderHook(() => useCouponRedemption(text, jest.fn()), { wrapper })
  await act(async () => void (await jest.advanceTimersByTimeAsync(3000)))
  expect(dev.alert.shown?.message).toContain(text)
})
