import { storage } from '@app/device/storage'
import { act, renderHook } from '@testing-library/react-native'
import { I18n } from 'brivola.i18n/app/I18n'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../../test/loadTexts'
import type { Outcome } from '../../attempts'
import type { Activity } from '../../history/activities'
import type { Bounty } from '../../records'
import { reducer, setAllBounties } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { en } from '../../translations/en'
import { ask } from '../ask'
import { canTake } from '../rewardRules'
import { remainingText } from '../rewardTexts'
import { useShippingRedemption } from '../shipping/useShippingRedemption'
import { beginVoucher, endVoucher, getSecondsLeft, getVouchers, moveVouchers } from '../voucher/vouchers'
import { type Evidence, judge } from './judgeRedemption'
import { redeemQuestion } from './questions'
import { type RedemptionInput, redeemOnce } from './redeemOnce'
import { afterRedemption, openRedemptions, type RedemptionAttempt } from './redemptionAttempt'
import { useRedemption } from './useRedemption'
import { watchRewards } from './watchRewards'

// The real module also loads the screens for rewards, which this test doesn't need.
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
const unlisted = lists({ id: 6, cr_points: 9, point_pool: { id: 2 } })
const entry = (created: string, points: number, more: Partial<Activity> = {}): Activity => ({
  ...{ uuid: created, message: 'Prämie: Melange', created: `04.05.2026 ${created}`, points, activity_class: 1 },
  ...more,
})
const earned = entry('08:00:00', 50, { activity_class: 0 })
const history = (...entries: Activity[]) => ({ ...unlisted, listsAt: sentAt + 48 * HOUR, history: [...entries, earned] })

test.each<[string, Outcome, Partial<RedemptionAttempt>, Partial<Evidence>]>([
  [
    "an unanswered redemption counts as paid if the reward's counter has gone up",
    'paid',
    {},
    lists({ ...bounty, redeem_count: 3 }),
  ],
  [
    "an unanswered redemption counts as unpaid if the reward's counter is unchanged",
    'unpaid',
    {},
    lists({ ...bounty, cr_points: 250 }),
  ],
  [
    'an unanswered redemption counts as unpaid until the rewards are reloaded',
    'unpaid',
    {},
    { ...lists({ id: 7, cr_points: 250 }), listsAt: sentAt - SECOND },
  ],
  ['a lower balance can prove the payment for a reward that is no longer listed', 'paid', {}, lists({ id: 7, cr_points: 250 })],
  [
    'a lower balance can prove the payment for a reward without a counter',
    'paid',
    uncounted,
    lists({ ...uncounted.bounty, cr_points: 250 }),
  ],
  [
    "the customer's general balance can prove that a reward was paid",
    'paid',
    {},
    { ...unlisted, points: 250, pointsAt: sentAt + SECOND },
  ],
  [
    "a balance from before the redemption doesn't show whether the reward was paid",
    'undecided',
    {},
    { ...unlisted, points: 250, pointsAt: sentAt - SECOND },
  ],
  ["an unchanged balance doesn't prove that a redemption has failed", 'undecided', {}, lists({ id: 7, cr_points: 350 })],
  [
    "a balance that dropped by only half the price doesn't prove a payment",
    'undecided',
    { quantity: 2 },
    lists({ id: 7, cr_points: 250 }),
  ],
  [
    "a lower balance an hour after the redemption doesn't prove that the reward was paid",
    'undecided',
    {},
    { ...lists({ id: 7, cr_points: 250 }), listsAt: sentAt + HOUR },
  ],
  ['an unanswered redemption counts as paid if the history contains its payment', 'paid', {}, history(entry('12:00:02', 100))],
  ["a payment of another amount isn't mistaken for the payment for a reward", 'unpaid', {}, history(entry('12:00:02', 60))],
  [
    "earned points aren't mistaken for the payment for a reward",
    'unpaid',
    {},
    history(entry('12:00:02', 100, { activity_class: 0 })),
  ],
  [
    "points sent to a friend aren't mistaken for the payment for a reward",
    'unpaid',
    {},
    history(entry('12:00:02', 100, { activity_code: 'WALLET_TRANSFER' })),
  ],
  [
    'the history also proves payments with cents',
    'paid',
    { quantity: 3, bounty: { ...uncounted.bounty, needed_points: 2.2 } },
    history(entry('12:00:02', 6.6)),
  ],
  [
    "spent stamps aren't mistaken for the points that a reward costs",
    'unpaid',
    {},
    history(entry('12:00:02', 100, { point_pool_type: 'SC' })),
  ],
  ["one payment in the history doesn't count for two redemptions", 'unpaid', { othersPaid: 1 }, history(entry('12:00:02', 100))],
  [
    'after the device clock was changed, an older payment may still belong to the redemption',
    'unclear',
    { isGuessed: true },
    history(entry('00:00:00', 100)),
  ],
  [
    "a payment an hour after the redemption doesn't prove that the reward was paid",
    'unclear',
    {},
    history(entry('13:00:02', 100)),
  ],
  ["an empty history doesn't show whether a reward was paid", 'unclear', {}, { ...unlisted, history: [] }],
  [
    'a free reward counts as redeemed if its name is in the history',
    'paid',
    free,
    history(entry('12:00:02', 0, { activity_class: 2 })),
  ],
  [
    'a free reward that is missing from the history may still have been redeemed',
    'unclear',
    free,
    history(entry('12:00:02', 0, { activity_class: 2, message: 'Profil' })),
  ],
])('%s', (_, expected, changed, evidence) => {
  expect(judge({ ...attempt, ...changed }, { lists: {}, listsAt: sentAt + SECOND, ...evidence })).toBe(expected)
})

test('a double tap on "redeem" asks for confirmation only once, and the question contains the price', () => {
  start()
  const onConfirm = jest.fn()
  ask(redeemQuestion(bounty), onConfirm)
  ask(redeemQuestion(bounty), onConfirm)
  expect(dev.alert.shown?.message).toContain('Points: 100')
  dev.alert.press('Confirm')
  expect(dev.alert.shown).toBeNull()
  expect(onConfirm).toHaveBeenCalledTimes(1)
})

test("before customers redeem a reward, the client's own text can say how long the voucher is valid", () => {
  start()
  const inShop = { redeemAlertText: 'Only valid for {{time}}' }
  const texts = jest.replaceProperty(I18n, 'translations', { en: { tarvik: { loyalty: { ...en, bounty: { inShop } } } } })
  expect(redeemQuestion(bounty).text).toContain('Only valid for 5 minutes')
  texts.restore()
})

test("if the customer needs points but doesn't pay them, the question names no price, and the balance stays", () => {
  start()
  const unpaid = { ...bounty, consume_points: false, cr_points: 350 }
  expect(redeemQuestion(unpaid).text).not.toContain('100')
  expect(remainingText(unpaid, 1)).toContain('350')
})

test('right after a redemption, customers can spend all the points that they have left, even if the prices have cents', () => {
  const coffee = { id: 5, needed_points: 2.2, cr_points: 6.6, is_redeemable: true }
  expect(canTake(afterRedemption({ ...attempt, bounty: coffee })(coffee), 2)).toBe(true)
})

/** What the fake server does with a request to redeem a reward, and what it responds. */
interface Behaviour {
  /** Seconds until the server redeems the reward. Undefined if it rejects the request or never gets it. */
  redeemsAfter?: number
  answer?: Server[string]
}
const lost = () => Promise.reject(new TypeError('Network request failed'))
const success = answerWith(200, { success: true, fetched_bounty: { id: 9 } })
const seconds = (count: number) => new Promise(resolve => setTimeout(resolve, count * 1000))

/** Starts a fake server that counts redemptions, and signs a customer in. */
function start(behaviour: Behaviour = {}) {
  const server = { behaviour, redeemed: 2, isDown: false, isSlow: false }
  const redeem = async () => {
    const { redeemsAfter, answer = success } = server.behaviour
    if (redeemsAfter !== undefined) seconds(redeemsAfter).then(() => server.redeemed++)
    await seconds(Math.min(redeemsAfter ?? 0, 30) + 0.1)
    return answer()
  }
  const lists = () => ({ in_shop: [{ ...bounty, redeem_count: server.redeemed, cr_points: 550 - 100 * server.redeemed }] })
  const fetch = serve({
    '/bounties/redeem/': redeem,
    '/bounties-list/': async () => {
      if (server.isSlow) await seconds(1)
      return server.isDown ? lost() : answerWith(200, lists())()
    },
    '/promo-bounties/': async () => {
      if (server.isSlow) await seconds(1)
      return answerWith(200, [])()
    },
  })
  const store = startStore({ 'tarvik.loyalty': { reducer, middleware: [watchRewards] } })
  registerResources()
  store.signIn({})
  const count = (part: string) => fetch.mock.calls.filter(([url]) => url.includes(part)).length
  return Object.assign(server, {
    signInAs: store.signIn,
    sent: () => count('/bounties/redeem/'),
    rewardLoads: () => count('/bounties-list/'),
    balanceLoads: () => count('/customer-relationships/client/'),
  })
}

const onRedeemed = jest.fn()
beforeEach(() => onRedeemed.mockClear())

/** Opens a screen that shows the reward. */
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

test.each<[string, Behaviour, string | undefined]>([
  ['the reward is redeemed only once if the customer presses several times', { redeemsAfter: 5 }, undefined],
  [
    'the customer learns that the server has rejected the redemption',
    { answer: answerWith(200, { success: false, code: 'BOUNTY_NOT_REDEEMABLE' }) },
    'cannot be redeemed',
  ],
  [
    'the customer learns why the server has rejected the redemption with an error status',
    { answer: answerWith(400, { code: 'BOUNTY_NOT_REDEEMABLE' }) },
    'cannot be redeemed',
  ],
  [
    "the customer reads the server's own explanation",
    { answer: answerWith(400, { code: 'BOUNTY_NOT_VALID', message: 'Breakfast ends at 11 a.m.' }) },
    'Breakfast ends at 11 a.m.',
  ],
  [
    'a blocked customer learns that, and not that the reward was already redeemed',
    { answer: answerWith(200, { success: false, code: 'USER_BLOCKED' }) },
    'You were blocked',
  ],
  [
    'the customer learns which answer the server has refused',
    { answer: answerWith(400, { data: { city_code: ['We only deliver to Austria.'] } }) },
    'We only deliver to Austria.',
  ],
  [
    'after too many requests, the customer learns how long to wait',
    { answer: answerWith(429, { success: false, message: 'Expected available in 30 seconds.' }) },
    'try again in 30 seconds',
  ],
  [
    "the customer sees an error if the server doesn't accept their session",
    { answer: answerWith(401, { detail: 'Invalid token.' }) },
    'An error has occurred.',
  ],
  [
    'the customer gets the voucher even if the server responds with a web page',
    { redeemsAfter: 5, answer: answerWith(502, '<html>') },
    undefined,
  ],
  ['the customer gets the voucher even if the response is lost', { redeemsAfter: 5, answer: lost }, undefined],
  [
    'if the request never reaches the server, the customer learns that the outcome is unclear',
    { answer: lost },
    'may already be redeemed',
  ],
])('%s', async (_, behaviour, text) => {
  const server = start(behaviour)
  const [first, second] = [await open(), await open()]
  for (const screen of [first, first, second]) await screen.redeem(inShop)
  expect([first.isBusy(), second.isBusy()]).toEqual([true, true])
  await wait(9000)
  expect(server.sent()).toBe(1)
  expect(first.isBusy()).toBe(false)
  if (text) expect(dev.alert.shown?.message).toContain(text)
  else expect(dev.alert.shown).toBeNull()
  expect(server.balanceLoads()).toBeGreaterThan(0)
  // The customer may see a success and get a voucher only if the server has redeemed the reward.
  const isPaid = server.redeemed === 3
  expect([onRedeemed.mock.calls.length, (await vouchers()).length]).toEqual(isPaid ? [1, 1] : [0, 0])
})

test.each([
  ['can look for another redemption if the server gives no reason', undefined, ['OK', 'History']],
  ["need no history if they know the server's reason", 'Breakfast ends at 11 a.m.', ['OK']],
])('customers whose redemption is rejected %s', async (_, message, buttons) => {
  start({ answer: answerWith(400, { code: 'LIMIT_REACHED', message }) })
  await (await open()).redeem(inShop)
  await wait(1000)
  expect(dev.alert.shown?.buttons.map(({ text }) => text)).toEqual(buttons)
})

test('a retry is sent as soon as the rewards are loaded, so that no payment goes unnoticed in the meantime', async () => {
  const server = start({ answer: lost })
  const screen = await open()
  await screen.redeem(inShop)
  await wait(3000)
  dev.alert.press('OK')
  await wait(100)
  dev.network.set({ isConnected: false })
  const loads = [server.rewardLoads()]
  const answer = () => {
    loads.push(server.rewardLoads())
    return success()
  }
  server.behaviour = { redeemsAfter: 0, answer }
  await screen.redeem(inShop)
  await wait(1000)
  expect(loads).toEqual([loads[0], loads[0]! + 1])
})

test('without a connection, the customer learns that, and nothing is sent', async () => {
  const server = start({ redeemsAfter: 0 })
  const screen = await open()
  dev.network.set({ isConnected: false })
  server.isDown = true
  await screen.redeem(inShop)
  await wait(0)
  expect(dev.alert.shown?.message).toContain('No internet connection')
  expect([server.sent(), await attempts()]).toEqual([0, 0])
  expect(screen.isBusy()).toBe(false)
})

test('customers can redeem a reward although the phone wrongly reports that there is no connection', async () => {
  const server = start({ redeemsAfter: 0 })
  const screen = await open()
  dev.network.set({ isConnected: false })
  await screen.redeem(inShop)
  await wait(1000)
  expect([server.sent(), onRedeemed.mock.calls.length]).toEqual([1, 1])
})

test.each([
  ['no record of the redemption', null],
  ['a record without codes', { id: 9 }],
  ['a record without the reward', { fetched_promo_codes: [{ code: 'SAVE10' }] }],
])('a promo code is shown in the form that the reward asks for, even if the server sends %s', async (_, fetched_bounty) => {
  start({ redeemsAfter: 0, answer: answerWith(200, { success: true, promo_code: 'SAVE10', fetched_bounty }) })
  await (await open()).redeem(inShop)
  await wait(1000)
  const received = expect.objectContaining({ fetched_promo_codes: [{ code: 'SAVE10' }], bounty })
  expect(onRedeemed).toHaveBeenCalledWith(expect.objectContaining({ voucher: undefined, received }))
})

/** Redeems a reward with a promo code "at once", and returns the screen's state. */
async function redeemPromoCode() {
  const choices = { groups: [], variations: {}, setVariations: jest.fn(), quantity: 1, setQuantity: jest.fn() }
  const promoCode = { ...bounty, reward_type: 3 }
  const outcomes = { onSent: jest.fn(), onRejected: jest.fn() }
  const { result } = renderHook(() => useShippingRedemption(promoCode, choices, { getState: () => undefined }, outcomes), {
    wrapper: Wrapper,
  })
  await act(async () => result.current.send())
  await wait(3000)
  return result
}

test.each([
  ['with a promo code is lost', lost],
  ["doesn't contain the promo code", success],
])('if the response %s, the app neither says that there is none, nor that a parcel will come', async (_, answer) => {
  start({ redeemsAfter: 0, answer })
  const screen = await redeemPromoCode()
  expect(dev.alert.shown?.message).toContain('successfully redeemed')
  act(() => dev.alert.press('OK'))
  expect(screen.current.codes).toBeUndefined()
})

test('customers who redeem a reward again while the promo codes of a lost response are loading only pay once', async () => {
  const server = start({ redeemsAfter: 33, answer: lost })
  const screen = await redeemPromoCode()
  await wait(31_000)
  dev.alert.press('OK')
  server.isSlow = true
  getStore().dispatch(fetchBounties())
  await wait(1500)
  expect([await attempts(), dev.alert.shown]).toEqual([0, null])
  await act(async () => screen.current.send())
  await wait(3000)
  expect(dev.alert.shown?.message).toContain('successfully redeemed')
  expect(server.sent()).toBe(1)
})

test('customers who redeem a promo code at once learn if there is none left', async () => {
  const noCodes = { id: 9, fetched_promo_codes: [] }
  start({ redeemsAfter: 0, answer: answerWith(200, { success: true, fetched_bounty: noCodes }) })
  const screen = await redeemPromoCode()
  act(() => dev.alert.press('OK'))
  expect(screen.current.codes).toMatchObject(noCodes)
})

test('customers still get a voucher if the server redeems a reward after the timeout', async () => {
  const server = start({ redeemsAfter: 33, answer: lost })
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

test('if accounts are merged during a redemption, the merged account gets the voucher', async () => {
  start({ redeemsAfter: 5 })
  await (await open()).redeem(inShop)
  await moveVouchers(7, 8)
  await wait(6000)
  expect(await vouchers()).toEqual([])
  start().signInAs({ id: '8' })
  expect(await vouchers()).toMatchObject([{ userId: 8, left: 300 }])
})

test('customers get two vouchers if the server has redeemed a reward twice', async () => {
  const server = start({ redeemsAfter: 33, answer: lost })
  const screen = await open()
  await screen.redeem(inShop)
  await wait(31_500)
  dev.alert.press('OK')
  server.behaviour = { redeemsAfter: 0 }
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

test('a retry without a connection still says that the reward may already be redeemed', async () => {
  const server = start({ redeemsAfter: 0, answer: lost })
  const screen = await open()
  server.isDown = true
  for (const _ of ['first', 'again']) {
    await screen.redeem(inShop)
    await wait(3000)
    expect(dev.alert.shown?.message).toContain('may already be redeemed')
    dev.alert.press('OK')
  }
  expect(server.sent()).toBe(1)
})

test("too many requests don't hide that an earlier redemption may still succeed", async () => {
  const server = start({ redeemsAfter: 60, answer: lost })
  const screen = await open()
  await screen.redeem(inShop)
  await wait(31_500)
  dev.alert.press('OK')
  server.behaviour = { answer: answerWith(429, { message: 'Expected available in 30 seconds.' }) }
  await screen.redeem(inShop)
  await wait(3000)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
})

test('customers who return to the reward while a retry loads it only pay once', async () => {
  const server = start({ redeemsAfter: 0, answer: lost })
  const screen = await open()
  server.isDown = true
  await screen.redeem(inShop)
  await wait(3000)
  dev.alert.press('OK')
  Object.assign(server, { isDown: false, isSlow: true })
  await screen.redeem(inShop)
  await wait(500)
  getStore().dispatch(fetchBounties())
  await wait(3000)
  expect([server.sent(), onRedeemed.mock.calls.length, (await vouchers()).length]).toEqual([1, 1, 1])
})

test("a redemption at the till isn't mistaken for a failed request minutes earlier", async () => {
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

test("an earlier redemption isn't mistaken for the success of a lost request", async () => {
  const server = start({ redeemsAfter: 0 })
  await refresh()
  const screen = await open()
  server.isDown = true
  await screen.redeem()
  await wait(1000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  Object.assign(server, { isDown: false, behaviour: { answer: lost } })
  await screen.redeem()
  await wait(4000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
})

/** Stores an attempt that was already sent, by another browser tab or before a reload. */
const storeSent = (changed: Partial<RedemptionAttempt> = {}) => {
  const { key, ...left } = { ...attempt, key: 'redeeming:5:9', userId: 7, time: Date.now(), ...changed }
  return storage.setItem(key, JSON.stringify(left))
}

test('after a reload, the "redeem" button stays busy until the reloaded reward shows the outcome', async () => {
  const server = start()
  await storeSent()
  const screen = await open()
  await screen.redeem()
  await wait(4000)
  expect(screen.isBusy()).toBe(true)
  server.redeemed++
  await wait(4000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  expect([screen.isBusy(), server.sent()]).toEqual([false, 0])
})

test("customers who reload the app during a retry get their voucher, and don't read that something went wrong", async () => {
  const server = start()
  await storeSent({ key: 'redeeming:5:8', isOver: true })
  await wait(1000)
  await storeSent()
  const screen = await open()
  await wait(1000)
  server.redeemed++
  await wait(8000)
  expect([onRedeemed.mock.calls.length, screen.isBusy(), dev.alert.shown]).toEqual([1, false, null])
})

test('if another browser tab is redeeming the reward, no second request is sent', async () => {
  const server = start()
  const screen = await open()
  await storeSent()
  await screen.redeem()
  await storage.removeItem('redeeming:5:9')
  await wait(4000)
  expect([server.sent(), screen.isBusy()]).toEqual([0, false])
  // The other tab's request was rejected. This tab shows the error, too.
  expect(dev.alert.shown?.title).toBe('Error')
})

test('redeeming a reward with a form may take two minutes, and no second request is sent in the meantime', async () => {
  const server = start({ answer: () => seconds(115).then(success) })
  await (await open()).redeem({ fields: new FormData() })
  await wait(110_000)
  getStore().dispatch(redeemOnce(bounty, inShop))
  await wait(10_000)
  expect([server.sent(), onRedeemed.mock.calls.length]).toEqual([1, 1])
})

test("customers still get a voucher if the server processes a reward's form after the timeout", async () => {
  const server = start({ redeemsAfter: 125, answer: () => seconds(90).then(lost) })
  await (await open()).redeem({ ...inShop, fields: new FormData() })
  await wait(123_000)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
  await wait(3000)
  await refresh()
  await wait(100)
  expect([server.redeemed, (await vouchers()).length, await attempts()]).toEqual([3, 1, 0])
  // Behind the alert, the voucher's time would run unseen.
  expect(onRedeemed).not.toHaveBeenCalled()
  dev.alert.press('OK')
  dev.alert.press('Show activated reward')
  expect(onRedeemed).toHaveBeenCalledTimes(1)
})

test('if the server redeems a reward late, the voucher appears as soon as the customer closes the message about the lost response', async () => {
  start({ redeemsAfter: 33, answer: lost })
  await (await open()).redeem(inShop)
  await wait(35_000)
  expect(onRedeemed).not.toHaveBeenCalled()
  dev.alert.press('OK')
  await wait(100)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
})

test("an unanswered redemption doesn't block other customers on the same phone", async () => {
  const server = start({ redeemsAfter: 0 })
  await storeSent({ key: 'redeeming:5:1', userId: 8 })
  await storeSent({ key: 'redeeming:5:2', time: Date.now() - 31 * 24 * HOUR })
  const screen = await open()
  await screen.redeem()
  await wait(1000)
  expect(server.sent()).toBe(1)
  expect((await storage.getAllKeys()).filter(key => key.startsWith('redeeming:'))).toEqual(['redeeming:5:1'])
})

describe('after the device clock was set back', () => {
  const ahead = () => Date.now() + 24 * HOUR

  test("an earlier payment doesn't block a new redemption", async () => {
    const server = start({ redeemsAfter: 0 })
    await storage.setItem('lastPaid', JSON.stringify({ wish: 'redeeming:5', time: ahead(), paidAt: ahead(), tab: 1 }))
    await (await open()).redeem()
    await wait(1000)
    expect([server.sent(), onRedeemed.mock.calls.length]).toEqual([1, 1])
  })

  test('an alert still announces the voucher for an unanswered redemption', async () => {
    const server = start()
    await storeSent({ time: ahead(), chosen: {} })
    await open()
    server.redeemed++
    await refresh()
    await wait(100)
    expect([await attempts(), (await vouchers()).length, onRedeemed.mock.calls.length]).toEqual([0, 1, 0])
    expect(dev.alert.shown?.buttons.length).toBe(2)
  })

  test(`a failed redemption doesn't keep the "redeem" button busy`, async () => {
    const server = start({ redeemsAfter: 0 })
    await storeSent({ time: ahead() })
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

test('customers get their voucher on Android, where long entries are unreadable, even if a description contains photos', async () => {
  const server = start({ redeemsAfter: 0 })
  const read = storage.multiGet
  const readShort: typeof read = async keys => {
    const entries = await read(keys)
    return entries.some(([, text]) => text && text.length > 2_000_000) ? Promise.reject(new Error('Row too big')) : entries
  }
  jest.spyOn(storage, 'multiGet').mockImplementation(readShort)
  jest.spyOn(storage, 'getItem').mockImplementation(async key => (await readShort([key]))[0]![1])
  const photo = `<img src="data:image/jpeg;base64,${'x'.repeat(2_000_000)}">`
  getStore().dispatch(redeemOnce({ ...bounty, description: photo, pictures: [{ image: photo }] }, inShop))
  await wait(1000)
  expect([server.sent(), await vouchers()]).toMatchObject([1, [{ bounty: { name: 'Melange' } }]])
})

test('customers get their voucher even if the list of rewards has an empty entry', async () => {
  const server = start({ redeemsAfter: 0 })
  const screen = await open()
  getStore().dispatch(setAllBounties({ in_shop: [bounty, null as any] }))
  await screen.redeem(inShop)
  await wait(1000)
  expect([server.sent(), onRedeemed.mock.calls.length, (await vouchers()).length]).toEqual([1, 1, 1])
})

test("customers get their voucher even if the storage can't be read right after the payment", async () => {
  const server = start({ redeemsAfter: 0 })
  const screen = await open()
  const read = jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('database is locked'))
  await screen.redeem(inShop)
  await wait(1000)
  read.mockRestore()
  expect([server.sent(), onRedeemed.mock.calls.length, (await vouchers()).length]).toEqual([1, 1, 1])
})

test("if the app can't find out whether a reward was redeemed, it tells the customer to look at their history", async () => {
  start()
  await storeSent({ key: 'redeeming:9:1', time: Date.now() - HOUR, bounty: { ...bounty, id: 9, name: 'Torte' } })
  await refresh()
  await wait(1000)
  expect([dev.alert.shown?.title, dev.alert.shown?.message]).toEqual(['Torte', expect.stringContaining('Look at your history')])
  expect([await attempts(), await vouchers()]).toEqual([0, []])
})

test('a redemption that an earlier version of the app has stored still gives a voucher', async () => {
  start()
  await storage.setItem(
    'redeeming:5',
    JSON.stringify({ userId: 7, time: Date.now(), redeemCount: 1, chosen: { shop: 'Dorva Mitte' } }),
  )
  await open()
  await wait(1000)
  expect(await vouchers()).toMatchObject([{ chosen: { shop: 'Dorva Mitte' } }])
})
