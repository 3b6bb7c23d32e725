import { storage } from '@app/device/storage'
import { useBusy } from '@app/framework'
import { act, renderHook } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { answerWith, type Server, serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { loadTexts } from '../../../test/loadTexts'
import type { Bounty } from '../../records'
import { reducer } from '../../state/reducer'
import { fetchBounties } from '../../state/requests'
import { registerResources } from '../../state/resources'
import { useActivation } from '../activation/useActivation'
import { showRedeemAlert } from './questions'
import { judge, type RedemptionMark, type Verdict } from './redemptionMark'
import { useRedemption } from './useRedemption'

const bounty: Bounty = { id: 5, name: 'Melange', needed_points: 100, consume_points: true, redeem_count: 2 }
const Wrapper = ({ children }: { children: ReactNode }) => <Provider store={getStore()}>{children}</Provider>
const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation()
})

const after = (ms: number, answer: Server[string]) => async () => {
  await new Promise(resolve => setTimeout(resolve, ms))
  return answer()
}
const lost = () => Promise.reject(new TypeError('Network request failed'))
/** The rewards as the server has them, redeemed so many times. */
const counting = (redeem_count: number) => answerWith(200, { in_shop: [{ ...bounty, redeem_count }] })

function start(answers: Server) {
  const fetch = serve(answers)
  const store = startStore({ 'tarvik.loyalty': { reducer } })
  registerResources()
  store.signIn({})
  return { sent: (part: string) => fetch.mock.calls.filter(([url]) => url.includes(part)).length }
}

const onRedeemed = jest.fn()
/** One more screen or tab that shows the reward. */
async function open() {
  const { result } = renderHook(() => useRedemption(bounty, { onRedeemed }), { wrapper: Wrapper })
  await act(async () => undefined)
  return result
}
beforeEach(() => onRedeemed.mockClear())

const mark: RedemptionMark = { userId: 7, time: 1_000_000, redeemCount: 2 }
const [soon, late] = [mark.time + 5_000, mark.time + 40_000]

test.each<[Verdict, Partial<RedemptionMark>, Partial<Bounty> | undefined, number]>([
  ['redeemed', {}, { redeem_count: 3 }, soon],
  ['redeemed', { isOver: true }, { redeem_count: 3 }, late],
  ['running', {}, { redeem_count: 2 }, soon],
  ['running', {}, undefined, soon],
  ['open', { isOver: true }, { redeem_count: 2 }, soon],
  ['unclear', {}, { redeem_count: 2 }, late],
  ['unclear', { isOver: true }, undefined, soon],
])('a redemption without answer is %s: %j, %j', (verdict, changed, fields, now) => {
  expect(judge({ ...mark, ...changed }, fields && { ...bounty, ...fields }, now)).toBe(verdict)
})

test('two quick taps ask once, with the price', () => {
  start({})
  const onConfirm = jest.fn()
  showRedeemAlert(bounty, onConfirm)
  showRedeemAlert(bounty, onConfirm)
  expect(dev.alert.shown?.message).toContain('Points: 100')
  dev.alert.press('Confirm')
  expect(dev.alert.shown).toBeNull()
  expect(onConfirm).toHaveBeenCalledTimes(1)
})

test.each<[string, Server[string], number, string | undefined]>([
  ['an answer', answerWith(200, { success: true, fetched_bounty: { id: 9 } }), 3, undefined],
  ['a refusal', answerWith(200, { success: false, code: 'BOUNTY_NOT_REDEEMABLE' }), 2, 'cannot be redeemed'],
  ['a page in place of an answer', answerWith(502, '<html>'), 2, 'An error has occurred.'],
  ['a page, though the points are spent', answerWith(502, '<html>'), 3, undefined],
  ['a lost answer, though the points are spent', lost, 3, undefined],
  ['a lost answer', lost, 2, 'may already be redeemed'],
])(
  'however often it is pressed, one request is sent, and the customer learns what came of it: %s',
  async (_, answer, count, text) => {
    const { sent } = start({ '/bounties/redeem/': after(5000, answer), '/bounties-list/': counting(count) })
    const [first, second] = [await open(), await open()]
    await act(async () => {
      first.current.redeem()
      first.current.redeem()
      second.current.redeem()
    })
    expect([first.current.isBusy, second.current.isBusy]).toEqual([true, true])
    await wait(9000)
    expect(sent('/bounties/redeem/')).toBe(1)
    expect(onRedeemed).toHaveBeenCalledTimes(text ? 0 : 1)
    if (text) expect(dev.alert.shown?.message).toContain(text)
    else expect(dev.alert.shown).toBeNull()
    expect(first.current.isBusy).toBe(false)
    expect(await storage.getItem('redeeming:5')).toBeNull()
  },
)

test('a lost redemption is not taken for the one before it', async () => {
  let [redeem, lists]: Server[string][] = [answerWith(200, { success: true }), counting(2)]
  start({ '/bounties/redeem/': () => redeem(), '/bounties-list/': () => lists() })
  await act(async () => void (await getStore().dispatch(fetchBounties())))
  const screen = await open()
  lists = lost
  await act(async () => void screen.current.redeem())
  await wait(1000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  ;[redeem, lists] = [lost, counting(3)]
  await act(async () => void screen.current.redeem())
  await wait(4000)
  expect(onRedeemed).toHaveBeenCalledTimes(1)
  expect(dev.alert.shown?.message).toContain('may already be redeemed')
})

const leave = (changed: Partial<RedemptionMark> = {}) =>
  storage.setItem('redeeming:5', JSON.stringify({ userId: 7, time: Date.now(), redeemCount: 2, ...changed }))

test('after a reload the reward is busy until its count tells that it was redeemed', async () => {
  let count = 2
  const { sent } = start({ '/bounties-list/': () => counting(count)() })
  await leave()
  const screen = await open()
  await act(async () => void screen.current.redeem())
  await wait(4000)
  expect(screen.current.isBusy).toBe(true)
  count = 3
  await wait(4000)
  expect(onRedeemed).toHaveBeenCalledWith(expect.objectContaining({ kind: 'redeemed' }))
  expect(screen.current.isBusy).toBe(false)
  expect(sent('/bounties/redeem/')).toBe(0)
})

test('a redemption in a shop whose answer was lost gives its voucher, which runs from when it was sent', async () => {
  start({ '/bounties-list/': counting(3) })
  const time = Date.now() - 20_000
  await leave({ time, chosen: { shop: 'Dorva Mitte', quantity: 2, variations: [{ key: 'milk', value: 'oat' }] } })
  await open()
  await wait(1000)
  expect(onRedeemed).toHaveBeenCalledWith(expect.objectContaining({ hasVoucher: true }))
  expect(JSON.parse((await storage.getItem('5'))!)).toEqual({
    voucherStart: String(Math.round(time / 1000)),
    userId: 7,
    shop: 'Dorva Mitte',
    quantity: 2,
    fetchedBounty: { variations: [{ key: 'milk', value: 'oat' }] },
  })
})

test('what another tab has had answered is not sent again by this one', async () => {
  const { sent } = start({ '/bounties-list/': counting(2) })
  const screen = await open()
  await leave()
  await act(async () => void screen.current.redeem())
  await storage.removeItem('redeeming:5')
  await wait(4000)
  expect([sent('/bounties/redeem/'), screen.current.isBusy, dev.alert.shown]).toEqual([0, false, null])
})

test.each([
  ['another customer', { userId: 8 }],
  ['yesterday', { time: -86_400_000 }],
])('a mark of %s holds up nobody', async (_, changed) => {
  const { sent } = start({ '/bounties/redeem/': answerWith(200, { success: true }), '/bounties-list/': counting(2) })
  await leave(changed)
  const screen = await open()
  await act(async () => void screen.current.redeem())
  await wait(1000)
  expect(sent('/bounties/redeem/')).toBe(1)
})

test.each([
  ['is congratulated for', answerWith(200, { success: true, bounties: { in_shop: [] } }), 'CONGRATULATIONS'],
  ['fails', answerWith(401, { code: 'X' }), 'Fehler'],
])('an activation that %s is sent once, and the balance is asked for', async (_, answer, title) => {
  const { sent } = start({ '/bounties/activate/': after(5000, answer) })
  const nothing = () => undefined
  const open = () =>
    renderHook(() => useActivation({ run: useBusy('reward:5').run, onCodes: nothing, onFinish: nothing }), { wrapper: Wrapper })
      .result
  const [first, second] = [open(), open()]
  for (const activate of [first, first, second]) await act(async () => activate.current(bounty))
  await act(async () => dev.alert.press('Activate'))
  await act(async () => second.current(bounty))
  await act(async () => dev.alert.press('Activate'))
  await wait(8000)
  expect(dev.alert.shown?.title).toBe(title)
  expect([sent('/bounties/activate/'), sent('/customer-relationships/client/')]).toEqual([1, 1])
})
