import { storage } from '@app/device/storage'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../../test/loadTexts'
import type { Outcome } from '../../attempts'
import type { Activity } from '../../history/activities'
import type { Bounty } from '../../records'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { beginVoucher, endVoucher, getSecondsLeft, getVouchers } from '../voucher/vouchers'
import { type Evidence, judge } from './judgeRedemption'
import { ask, redeemQuestion } from './questions'
import { type RedemptionInput, redeemOnce } from './redeemOnce'
import { openRedemptions, type RedemptionAttempt } from './redemptionAttempt'
import { useRedemption } from './useRedemption'
import { watchRewards } from './watchRewards'

// Replaces the reward screens, which aren't needed here.
jest.mock('../detailScreens', () => require('./deliver'))

const bounty: Bounty = { id: 5, name: 'Melange', needed_points: 100, consume_points: true, redeem_count: 2 }
const Wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation()
})

const sentAt = new Date(2026, 4, 4, 12).getTime()
const attempt: RedemptionAttempt = { key: 'redeeming:5:1', time: sentAt, bounty: { ...bounty, cr_points: 350 } }
const uncounted = { ...attempt, bounty: { ...attempt.bounty, redeem_count: undefined } }
const free = { ...attempt, bounty: { id: 5, name: 'Melange', cr_points: 350 } }

const SECOND = 1000
const HOUR = 3600 * SECOND
const lists = (...in_shop: Bounty[]): Partial<Evidence> => ({ lists: { in_shop } })
const gone = lists({ id: 6, cr_points: 9, point_pool: { id: 2 } })
const entry = (created: string, points: number, more: Partial<Activity> = {}): Activity => ({
  ...{ uuid: created, message: 'Prämie: Melange', created: `04.05.2026 ${created}`, points, activity_class: 1 },
  ...more,
})
const earned = entry('08:00:00', 50, { activity_class: 0 })
const history = (...entries: Activity[]) => ({ ...gone, listsAt: sentAt + 48 * HOUR, history: [...entries, earned] })

test.each<[string, Outcome, Partial<RedemptionAttempt>, Partial<Evidence>]>([
  ["the reward's count has gone up", 'paid', {}, lists({ ...bounty, redeem_count: 3 })],
  ["the reward's count is the same", 'unpaid', {}, lists({ ...bounty, cr_points: 250 })],
  ['nothing has been loaded since', 'unpaid', {}, { ...lists({ id: 7, cr_points: 250 }), listsAt: sentAt - SECOND }],
  ['the reward is gone, and so are the points', 'paid', {}, lists({ id: 7, cr_points: 250 })],
  ['there is no count, and the points are gone', 'paid', uncounted, lists({ ...uncounted.bounty, cr_points: 250 })],
  ["only the club's balance shows that the points are gone", 'paid', {}, { ...gone, points: 250, pointsAt: sentAt + SECOND }],
  ["the club's balance is older than the request", 'undecided', {}, { ...gone, points: 250, pointsAt: sentAt - SECOND }],
  ['the reward is gone, but the points are not', 'undecided', {}, lists({ id: 7, cr_points: 350 })],
  ['the reward is gone, but only half of the price', 'undecided', { quantity: 2 }, lists({ id: 7, cr_points: 250 })],
  [
    'the points are gone hours later, perhaps for something else',
    'undecided',
    {},
    { ...lists({ id: 7, cr_points: 250 }), listsAt: sentAt + HOUR },
  ],
  ['the history has the price at that time', 'paid', {}, history(entry('12:00:02', 100))],
  ['the history has another price', 'unpaid', {}, history(entry('12:00:02', 60))],
  ['the history only has earned points', 'unpaid', {}, history(entry('12:00:02', 100, { activity_class: 0 }))],
  [
    'the history only has points for a friend',
    'unpaid',
    {},
    history(entry('12:00:02', 100, { activity_code: 'WALLET_TRANSFER' })),
  ],
  ['the history only has stamps', 'unpaid', {}, history(entry('12:00:02', 100, { point_pool_type: 'SC' }))],
  ['the price in the history belongs to another redemption', 'unpaid', { othersPaid: 1 }, history(entry('12:00:02', 100))],
  [
    'its time is a guess, and the history has the price long before',
    'unclear',
    { isGuessed: true },
    history(entry('00:00:00', 100)),
  ],
  ['the history has the price an hour later, as from another time zone', 'unclear', {}, history(entry('13:00:02', 100))],
  ['the history is empty', 'unclear', {}, { ...gone, history: [] }],
  ['the reward was free, and the history names it', 'paid', free, history(entry('12:00:02', 0, { activity_class: 2 }))],
  [
    'the reward was free, and the history does not name it',
    'unclear',
    free,
    history(entry('12:00:02', 0, { activity_class: 2, message: 'Profil' })),
  ],
])('if %s, a lost redemption counts as "%s"', (_, expected, changed, evidence) => {
  expect(judge({ ...attempt, ...changed }, { lists: {}, listsAt: sentAt + SECOND, ...evidence })).toBe(expected)
})

test('two quick taps open one question, with the price', () => {
  start()
  const onConfirm = jest.fn()
  ask(redeemQuestion(bounty), onConfirm)
  ask(redeemQuestion(bounty), onConfirm)
  expect(dev.alert.shown?.message).toContain('Points: 100')
  dev.alert.press('Confirm')
  expect(dev.alert.shown).toBeNull()
  expect(onConfirm).toHaveBeenCalledTimes(1)
})

/** How a redemption goes: whether the server books it, and what it answers. */
interface Course {
  /** Seconds until the server books it. Absent if the request is refused or lost. */
  books?: number
  answer?: Server[string]
}
const lost = () => Promise.reject(new TypeError('Network request failed'))
const success = answerWith(200, { success: true, fetched_bounty: { id: 9 } })
const seconds = (count: number) => new Promise(resolve => setTimeout(resolve, count * 1000))

/** Starts a server that counts redemptions, and signs a customer in. */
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

/** Opens another screen or tab that shows the reward. */
async function open() {
  const { result, unmount } = renderHook(() => useRedemption(bounty, { onRedeemed }), { wrapper: Wrapper })
  await act(async () => undefined)
  return {
    redeem: (input?: RedemptionInput) => act(async () => result.current.redeem(input)),
    isBusy: () => result.current.isBusy,
    unmount,
  }
}
const refresh = () => act(async () => void (await getStore().dispatch(fetchBounties())))
const vouchers = async () => (await getVouchers()).map(voucher => ({ ...voucher, left: getSecondsLeft(voucher) }))
const attempts = async () => (await openRedemptions(7)).length

const inShop: RedemptionInput = { chosen: { shop: 'Dorva Mitte' } }

test.each<[string, Course, string | undefined]>([
  ['accepts it', { books: 5 }, undefined],
  ['refuses it', { answer: answerWith(200, { success: false, code: 'BOUNTY_NOT_REDEEMABLE' }) }, 'cannot be redeemed'],
  ['rejects the token', { answer: answerWith(401, { detail: 'Invalid token.' }) }, 'An error has occurred.'],
  ['books it, but answers with a web page', { books: 5, answer: answerWith(502, '<html>') }, undefined],
  ['books it, but its response is lost', { books: 5, answer: lost }, undefined],
  ['never gets the request', { answer: lost }, 'may already be redeemed'],
])('a redemption is sent once, and customers learn the outcome, if the server %s', async (_, course, text) => {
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
  // The customer is told about a success, and gets a voucher, only if the server has booked the redemption.
  const isPaid = server.redeemed === 3
  expect([onRedeemed.mock.calls.length, (await vouchers()).length]).toEqual(isPaid ? [1, 1] : [0, 0])
})

test('a code is shown even if the server sends no record with it', async () => {
  start({ books: 0, answer: answerWith(200, { success: true, promo_code: 'SAVE10', fetched_bounty: null }) })
  await (await open()).redeem(inShop)
  await wait(1000)
  const received = expect.objectContaining({ fetched_promo_codes: [{ code: 'SAVE10' }] })
  expect(onRedeemed).toHaveBeenCalledWith(expect.objectContaining({ voucher: undefined, received }))
})

test('a redemption that is booked late still gives a voucher, whose time starts when the customer opens it', async () => {
  const server = start({ books: 33, answer: lost })
  const screen = await open()
  await screen.redeem({ ...inShop, quantity: 2 })
  await wait(32_000)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
  expect([screen.isBusy(), await vouchers()]).toEqual([false, []])
  screen.unmount()
  await wait(30_000)
  dev.alert.press('OK')
  await refresh()
  await wait(100)
  expect(dev.alert.shown?.message).toContain('Melange')
  expect([server.sent(), await attempts()]).toEqual([1, 0])
  dev.alert.press('Redeem later')
  await wait(400 * 24 * HOUR)
  const about = { userId: '7', chosen: { shop: 'Dorva Mitte' }, quantity: 2, bounty: { name: 'Melange' } }
  expect(await vouchers()).toMatchObject([{ ...about, left: 300 }])
  await beginVoucher((await vouchers())[0]!)
  await wait(60_000)
  expect(await vouchers()).toMatchObject([{ ...about, left: 240 }])
})

test('two redemptions give two vouchers, even if the first one is booked late', async () => {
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
  expect([server.redeemed, await attempts(), onRedeemed.mock.calls.length]).toEqual([4, 0, 2])
  const [first, second] = await vouchers()
  await beginVoucher(second!)
  await wait(60_000)
  expect(await vouchers()).toMatchObject([
    { chosen: { shop: 'Dorva Ring' }, left: 240 },
    { chosen: { shop: 'Dorva Mitte' }, left: 300 },
  ])
  await endVoucher(first!)
  expect(await vouchers()).toMatchObject([{ left: 240 }])
})

test('a redemption that is never booked ends after two minutes, and a later booking by the staff gives no voucher', async () => {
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
  expect([await attempts(), await vouchers(), onRedeemed.mock.calls.length]).toEqual([0, [], 0])
})

test('a lost redemption is not mistaken for the one before, after which the rewards could not be loaded', async () => {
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

/** Stores the attempt of a tab that has been closed or reloaded. */
const leave = (changed: Partial<RedemptionAttempt> = {}) => {
  const { key, ...left } = { ...attempt, key: 'redeeming:5:9', userId: 7, time: Date.now(), ...changed }
  return storage.setItem(key, JSON.stringify(left))
}

test('after a reload, the reward is busy until its count shows the redemption', async () => {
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

test('a redemption that another tab has sent is not sent again', async () => {
  const server = start()
  const screen = await open()
  await leave()
  await screen.redeem()
  await storage.removeItem('redeeming:5:9')
  await wait(4000)
  expect([server.sent(), screen.isBusy()]).toEqual([0, false])
  // The other tab's request was refused, and customers read that here, too.
  expect(dev.alert.shown?.title).toBe('Error')
})

test('a form may take two minutes, and no other tab redeems the reward in the meantime', async () => {
  const server = start({ answer: () => seconds(115).then(success) })
  await (await open()).redeem({ fields: new FormData() })
  await wait(110_000)
  getStore().dispatch(redeemOnce(bounty, inShop))
  await wait(10_000)
  expect([server.sent(), onRedeemed.mock.calls.length]).toEqual([1, 1])
})

test('a form that is booked after these two minutes still gives a voucher', async () => {
  const server = start({ books: 125, answer: () => seconds(90).then(lost) })
  await (await open()).redeem({ ...inShop, fields: new FormData() })
  await wait(123_000)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
  await wait(3000)
  await refresh()
  await wait(100)
  expect([server.redeemed, onRedeemed.mock.calls.length, await attempts()]).toEqual([3, 1, 0])
})

test("attempts of another customer or from last month don't block a redemption, and the other customer's is kept", async () => {
  const server = start({ books: 0 })
  await leave({ key: 'redeeming:5:1', userId: 8 })
  await leave({ key: 'redeeming:5:2', time: Date.now() - 31 * 24 * HOUR })
  const screen = await open()
  await screen.redeem()
  await wait(1000)
  expect(server.sent()).toBe(1)
  expect((await storage.getAllKeys()).filter(key => key.startsWith('redeeming:'))).toEqual(['redeeming:5:1'])
})

describe('after the device clock has been a day ahead', () => {
  const ahead = () => Date.now() + 24 * HOUR

  test('a reward that another tab has redeemed in that time can be redeemed again', async () => {
    const server = start({ books: 0 })
    await storage.setItem('lastPaid', JSON.stringify({ wish: 'redeeming:5', time: ahead(), paidAt: ahead(), tab: 1 }))
    await (await open()).redeem()
    await wait(1000)
    expect([server.sent(), onRedeemed.mock.calls.length]).toEqual([1, 1])
  })

  test('a redemption lost in that time is found, and an alert announces its voucher', async () => {
    const server = start()
    await leave({ time: ahead(), chosen: {} })
    await open()
    server.redeemed++
    await refresh()
    await wait(100)
    expect([await attempts(), (await vouchers()).length, onRedeemed.mock.calls.length]).toEqual([0, 1, 0])
    expect(dev.alert.shown?.buttons.length).toBe(2)
  })

  test('a redemption that was never booked ends after two minutes, and blocks nothing until then', async () => {
    const server = start({ books: 0 })
    await leave({ time: ahead() })
    const screen = await open()
    expect(screen.isBusy()).toBe(false)
    await wait(120_000)
    await refresh()
    expect(await attempts()).toBe(0)
    await screen.redeem()
    await wait(1000)
    expect(server.sent()).toBe(1)
  })
})

test('if the outcome can’t be found out, customers are told where to look', async () => {
  start()
  await leave({ key: 'redeeming:9:1', time: Date.now() - HOUR, bounty: { ...bounty, id: 9, name: 'Torte' } })
  await refresh()
  await wait(1000)
  expect([dev.alert.shown?.title, dev.alert.shown?.message]).toEqual(['Torte', expect.stringContaining('Look at your history')])
  expect([await attempts(), await vouchers()]).toEqual([0, []])
})

test('an open redemption of an earlier release still gives a voucher', async () => {
  start()
  await storage.setItem(
    'redeeming:5',
    JSON.stringify({ userId: 7, time: Date.now(), redeemCount: 1, chosen: { shop: 'Dorva Mitte' } }),
  )
  await open()
  await wait(1000)
  expect(await vouchers()).toMatchObject([{ chosen: { shop: 'Dorva Mitte' } }])
})
