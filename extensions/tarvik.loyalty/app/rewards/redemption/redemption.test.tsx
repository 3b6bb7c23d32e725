import { storage } from '@app/device/storage'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../../test/loadTexts'
import type { Bounty, BountyLists } from '../../records'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { endVoucher } from '../voucher/voucherRecord'
import { showRedeemAlert } from './questions'
import { redeemOnce, type Wish } from './redeemOnce'
import { isBooked, type RedemptionAttempt } from './redemptionAttempt'
import { useRedemption } from './useRedemption'
import { watchRewards } from './watchRewards'

// The screens of rewards need no test here.
jest.mock('../detailScreens', () => require('./settleRedemptions'))

const bounty: Bounty = { id: 5, name: 'Melange', needed_points: 100, consume_points: true, redeem_count: 2 }
const Wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

beforeAll(loadTexts)
beforeEach(async () => {
  dev.reset()
  await endVoucher(5)
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation()
})

const attempt: RedemptionAttempt = { key: 'redeeming:5:1', time: 1, bounty: { ...bounty, cr_points: 350 } }
const others = (cr_points: number) => ({
  in_shop: [
    { id: 6, cr_points: 9, point_pool: { id: 2 } },
    { id: 7, cr_points },
  ],
})

test.each<[string, boolean, Partial<RedemptionAttempt>, BountyLists]>([
  ['its count is higher', true, {}, { in_shop: [{ ...bounty, redeem_count: 3 }] }],
  ['its count is the same', false, {}, { in_shop: [{ ...bounty, cr_points: 50 }] }],
  ['it is gone, and so are its points', true, {}, others(250)],
  ['it is gone, and its points are there', false, {}, others(350)],
  ['it is gone, and only one of two is paid', false, { quantity: 2 }, others(250)],
  ['it was free, and is gone', true, { bounty: { id: 5, cr_points: 350 } }, others(350)],
  ['nothing else is paid from the same balance', false, {}, { in_shop: [] }],
])('whether a reward was redeemed: %s', (_, expected, changed, lists) => {
  expect(isBooked({ ...attempt, ...changed }, lists)).toBe(expected)
})

test('two quick taps ask once, with the price', () => {
  start()
  const onConfirm = jest.fn()
  showRedeemAlert(bounty, onConfirm)
  showRedeemAlert(bounty, onConfirm)
  expect(dev.alert.shown?.message).toContain('Points: 100')
  dev.alert.press('Confirm')
  expect(dev.alert.shown).toBeNull()
  expect(onConfirm).toHaveBeenCalledTimes(1)
})

/** How a request for a redemption goes: the server books it, or not, and answers or not. */
interface Course {
  /** Seconds until it is booked. */
  books?: number
  answer?: Server[string]
}
const lost = () => Promise.reject(new TypeError('Network request failed'))
const success = answerWith(200, { success: true, fetched_bounty: { id: 9 } })
const seconds = (count: number) => new Promise(resolve => setTimeout(resolve, count * 1000))

/** A server that keeps books of what was redeemed, and a signed-in customer. */
function start(course: Course = {}) {
  const server = { course, redeemed: 2, isDown: false }
  const redeem = async () => {
    const { books, answer = success } = server.course
    if (books !== undefined) seconds(books).then(() => server.redeemed++)
    await seconds(Math.min(books ?? 0, 30) + 0.1)
    return answer()
  }
  const lists = () => ({ in_shop: [{ ...bounty, redeem_count: server.redeemed, cr_points: 550 - 100 * server.redeemed }] })
  const fetch = serve({
    '/bounties/redeem/': redeem,
    '/bounties-list/': () => (server.isDown ? lost() : answerWith(200, lists())()),
  })
  const store = startStore({ 'tarvik.loyalty': { reducer, middleware: [watchRewards] } })
  registerResources()
  store.signIn({})
  const count = (part: string) => fetch.mock.calls.filter(([url]) => url.includes(part)).length
  return Object.assign(server, {
    sent: () => count('/bounties/redeem/'),
    balanceLoads: () => count('/customer-relationships/client/'),
  })
}

const onRedeemed = jest.fn()
beforeEach(() => onRedeemed.mockClear())

/** One more screen or tab that shows the reward. */
async function open() {
  const { result, unmount } = renderHook(() => useRedemption(bounty, { onRedeemed }), { wrapper: Wrapper })
  await act(async () => undefined)
  return { redeem: (wish?: Wish) => act(async () => result.current.redeem(wish)), isBusy: () => result.current.isBusy, unmount }
}
const refresh = () => act(async () => void (await getStore().dispatch(fetchBounties())))
const voucher = async () => JSON.parse((await storage.getItem('5')) ?? 'null')
const attempts = async () => (await storage.getAllKeys()).filter(key => key.startsWith('redeeming:')).length

const inShop: Wish = { chosen: { shop: 'Dorva Mitte' } }

test.each<[string, Course, string | undefined]>([
  ['answered', { books: 5 }, undefined],
  ['refused', { answer: answerWith(200, { success: false, code: 'BOUNTY_NOT_REDEEMABLE' }) }, 'cannot be redeemed'],
  ['sent by nobody who is known', { answer: answerWith(401, { detail: 'Invalid token.' }) }, 'An error has occurred.'],
  ['answered with a page, though it is booked', { books: 5, answer: answerWith(502, '<html>') }, undefined],
  ['answered with nothing, though it is booked', { books: 5, answer: lost }, undefined],
  ['lost', { answer: lost }, 'may already be redeemed'],
])('a redemption that is %s: one request, and the customer learns what came of it', async (_, course, text) => {
  const server = start(course)
  const [first, second] = [await open(), await open()]
  for (const screen of [first, first, second]) await screen.redeem(inShop)
  expect([first.isBusy(), second.isBusy()]).toEqual([true, true])
  await wait(9000)
  expect(server.sent()).toBe(1)
  expect(first.isBusy()).toBe(false)
  if (text) expect(dev.alert.shown?.message).toContain(text)
  else expect(dev.alert.shown).toBeNull()
  expect(server.balanceLoads()).toBeGreaterThan(0)
  // The books, what the customer hears and what he has in his hands agree.
  const isPaid = server.redeemed === 3
  expect([onRedeemed.mock.calls.length, (await voucher()) !== null]).toEqual([isPaid ? 1 : 0, isPaid])
})

test('a code is shown that comes without its record', async () => {
  start({ books: 0, answer: answerWith(200, { success: true, promo_code: 'SAVE10', fetched_bounty: null }) })
  await (await open()).redeem(inShop)
  await wait(1000)
  const received = expect.objectContaining({ fetched_promo_codes: [{ code: 'SAVE10' }] })
  expect(onRedeemed).toHaveBeenCalledWith(expect.objectContaining({ hasVoucher: false, received }))
})

test('one that is booked after its time is over still gives its voucher, which runs from when the customer hears of it', async () => {
  const server = start({ books: 33, answer: lost })
  const screen = await open()
  await screen.redeem({ ...inShop, quantity: 2 })
  await wait(32_000)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
  expect([screen.isBusy(), await voucher()]).toEqual([false, null])
  screen.unmount()
  await wait(30_000)
  dev.alert.press('OK')
  await refresh()
  await wait(100)
  expect(dev.alert.shown?.message).toContain('Melange')
  expect(await voucher()).toMatchObject({
    voucherStart: String(Math.round((Date.now() - 100) / 1000)),
    userId: '7',
    shop: 'Dorva Mitte',
    quantity: 2,
    fetchedBounty: { bounty: { name: 'Melange' } },
  })
  expect([server.sent(), await attempts()]).toEqual([1, 0])
})

test('two of which the first was booked late are two vouchers, one after the other', async () => {
  const server = start({ books: 33, answer: lost })
  const screen = await open()
  await screen.redeem(inShop)
  await wait(31_500)
  dev.alert.press('OK')
  server.course = { books: 0 }
  await screen.redeem({ chosen: { shop: 'Dorva Ring' } })
  await wait(3000)
  await refresh()
  await wait(100)
  expect([server.redeemed, (await voucher()).shop, await attempts()]).toEqual([4, 'Dorva Ring', 1])
  await act(async () => endVoucher(5))
  await refresh()
  await wait(100)
  expect([(await voucher()).shop, await attempts()]).toEqual(['Dorva Mitte', 0])
  expect(onRedeemed).toHaveBeenCalledTimes(2)
})

test('what was never booked ends after two minutes, and a coffee that the staff books later brings no voucher', async () => {
  const server = start({ answer: lost })
  const screen = await open()
  await screen.redeem(inShop)
  await wait(3000)
  await refresh()
  expect(await attempts()).toBe(1)
  await wait(120_000)
  await refresh()
  await wait(100)
  server.redeemed++
  await refresh()
  await wait(100)
  expect([await attempts(), await voucher(), onRedeemed.mock.calls.length]).toEqual([0, null, 0])
})

test('a lost redemption is not taken for the one before it, whose lists never came', async () => {
  const server = start({ books: 0 })
  await refresh()
  const screen = await open()
  server.isDown = true
  await screen.redeem()
  await wait(1000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  Object.assign(server, { isDown: false, course: { answer: lost } })
  await screen.redeem()
  await wait(4000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
})

/** What a tab that was closed or reloaded has left behind. */
const leave = (changed: Partial<RedemptionAttempt> = {}) => {
  const { key, ...left } = { ...attempt, key: 'redeeming:5:9', userId: 7, time: Date.now(), ...changed }
  return storage.setItem(key, JSON.stringify(left))
}

test('after a reload the reward is busy until its count tells that it was redeemed', async () => {
  const server = start()
  await leave()
  const screen = await open()
  await screen.redeem()
  await wait(4000)
  expect(screen.isBusy()).toBe(true)
  server.redeemed++
  await wait(4000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  expect([screen.isBusy(), server.sent()]).toEqual([false, 0])
})

test('what another tab has had answered is not sent again by this one', async () => {
  const server = start()
  const screen = await open()
  await leave()
  await screen.redeem()
  await storage.removeItem('redeeming:5:9')
  await wait(4000)
  expect([server.sent(), screen.isBusy(), dev.alert.shown]).toEqual([0, false, null])
})

test('a form may take two minutes: until then no other tab pays for the reward', async () => {
  const server = start({ answer: () => seconds(115).then(success) })
  await (await open()).redeem({ fields: new FormData() })
  await wait(110_000)
  getStore().dispatch(redeemOnce(bounty, inShop))
  await wait(10_000)
  expect([server.sent(), onRedeemed.mock.calls.length]).toEqual([1, 1])
})

test('an attempt of another customer or of yesterday holds up nobody, and his own waits for the other one', async () => {
  const server = start({ books: 0 })
  await leave({ key: 'redeeming:5:1', userId: 8 })
  await leave({ key: 'redeeming:5:2', time: Date.now() - 90_000_000 })
  const screen = await open()
  await screen.redeem()
  await wait(1000)
  expect(server.sent()).toBe(1)
  expect((await storage.getAllKeys()).filter(key => key.startsWith('redeeming:'))).toEqual(['redeeming:5:1'])
})

test('what a former version has left open gives its voucher, too', async () => {
  start()
  await storage.setItem(
    'redeeming:5',
    JSON.stringify({ userId: 7, time: Date.now(), redeemCount: 1, chosen: { shop: 'Dorva Mitte' } }),
  )
  await open()
  await wait(1000)
  expect(await voucher()).toMatchObject({ shop: 'Dorva Mitte' })
})
