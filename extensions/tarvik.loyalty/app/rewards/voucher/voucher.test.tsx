import { storage } from '@app/device/storage'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { getStore } from 'brivola.redux/app/store'
import { Provider } from 'react-redux'
import { startStore } from 'tarvik.auth/test/startStore'
import { stateOf } from 'tarvik.auth/test/stateOf'
import { loadTexts } from '../../../test/loadTexts'
import type { Bounty } from '../../records'
import { reducer } from '../../state/reducer'
import { RewardPicture } from '../RewardPicture'
import { VoucherModal } from './VoucherModal'
import { getVoucherSeconds } from './voucherDuration'
import { endVoucher, startVoucher } from './voucherRecord'
import { getActiveVoucher } from './voucherTime'

jest.mock('../RewardPicture', () => ({ RewardPicture: jest.fn(() => null) }))

const bounty: Bounty = { id: 5, name: 'Melange' }
const onFinish = jest.fn()
const onLater = jest.fn()

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  endVoucher(5)
  jest.useFakeTimers()
  jest.spyOn(console, 'warn').mockImplementation()
  startStore({ 'tarvik.loyalty': { reducer } }).signIn({})
})
afterEach(() => jest.restoreAllMocks())

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
const start = (about = {}) => startVoucher(bounty, { fetchedBounty: { bounty }, ...about })
async function open() {
  render(
    <Provider store={getStore()}>
      <VoucherModal bounty={bounty} onFinishPressed={onFinish} onLater={onLater} />
    </Provider>,
  )
  await wait(0)
}
const countdown = () => screen.queryByTestId('voucher.countdown')
const failReading = () => jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('Disk'))

test('while the clock runs nothing else of the voucher is drawn again', async () => {
  await start()
  await open()
  const drawn = jest.mocked(RewardPicture).mock.calls.length
  await wait(20_000)
  expect(countdown()).toHaveTextContent('04:40')
  expect(RewardPicture).toHaveBeenCalledTimes(drawn)
})

test('the time runs on in the background, and ends the voucher without a press', async () => {
  await start({ shop: 'Dorva Mitte' })
  await open()
  expect(countdown()).toHaveTextContent('05:00')
  await wait(60_000)
  expect(countdown()).toHaveTextContent('04:00')
  jest.setSystemTime(Date.now() + 300_000)
  await act(async () => dev.appState.set('active'))
  expect(countdown()).toBeNull()
  expect(screen.getByTestId('voucher.expired')).toBeTruthy()
  expect(screen.getByText('Dorva Mitte')).toBeTruthy()
})

test('a store that fails does not end a running voucher', async () => {
  failReading()
  await open()
  expect(screen.queryByTestId('voucher.expired')).toBeNull()
  jest.restoreAllMocks()
  await start()
  await wait(1000)
  expect(countdown()).toHaveTextContent('04:59')
  failReading()
  await act(async () => dev.appState.set('active'))
  expect(countdown()).toBeTruthy()
})

test('a voucher that could not be stored shows, and one that was ended in another tab is over', async () => {
  jest.spyOn(storage, 'setItem').mockRejectedValue(new Error('Full'))
  await start()
  await open()
  expect(countdown()).toBeTruthy()
  jest.restoreAllMocks()
  await start()
  await storage.removeItem('5')
  await act(async () => dev.appState.set('active'))
  expect(screen.getByTestId('voucher.expired')).toBeTruthy()
})

test('the customer is asked before the time of a voucher begins, which it does when he sees it', async () => {
  await storage.setItem('redeeming:5:1', JSON.stringify({ time: Date.now(), isPaid: true, bounty, chosen: {} }))
  await open()
  // He comes back to the app, and still has to answer.
  await act(async () => dev.appState.set('active'))
  expect(screen.toJSON()).toBeNull()
  await act(async () => dev.alert.press('Redeem later'))
  expect(onLater).toHaveBeenCalledTimes(1)

  screen.unmount()
  await open()
  await act(async () => dev.alert.press('Show activated reward'))
  await wait(60_000)
  expect(await storage.getItem('5')).toBeNull()
  fireEvent(screen.getByTestId('modal.voucher'), 'show')
  await wait(1000)
  expect(countdown()).toHaveTextContent('04:59')
})

test('only the answer "Yes" uses the voucher up', async () => {
  await start()
  await open()
  for (const [answer, calls] of [
    ['No', 0],
    ['Yes', 1],
  ] as const) {
    await act(async () => void fireEvent.press(screen.getByTestId('voucher.finish')))
    await act(async () => dev.alert.press(answer))
    expect(onFinish).toHaveBeenCalledTimes(calls)
    expect(Boolean(await storage.getItem('5'))).toBe(answer === 'No')
  }
})

test.each([
  ['the customer who has redeemed it', 7, true],
  ['another one on the same phone', 8, false],
  ['whoever redeemed before vouchers had owners', undefined, true],
])('a voucher is seen by %s', async (_, userId, isSeen) => {
  await storage.setItem('5', JSON.stringify({ voucherStart: String(Math.round(Date.now() / 1000)), fetchedBounty: {}, userId }))
  const voucher = await getActiveVoucher(bounty, 300).catch(() => undefined)
  expect(voucher?.remainingSeconds).toBe(isSeen ? 300 : undefined)
})

test('a clock that is set gives a voucher no time, and takes none while it shows', async () => {
  await start()
  await open()
  await wait(60_000)
  jest.setSystemTime(Date.now() + 3_600_000)
  await wait(1000)
  expect(countdown()).toHaveTextContent('03:59')
  // What it had run by then counts. Only who sets his clock back again is not putting it right.
  for (const text of ['03:59', undefined]) {
    screen.unmount()
    jest.setSystemTime(Date.now() - 7_200_000)
    await open()
    if (text) expect(countdown()).toHaveTextContent(text)
    else expect(screen.getByTestId('voucher.expired')).toBeTruthy()
  }
})

test('two customers on one phone have a voucher of the same reward, and each ends his own', async () => {
  const signIn = (id: string) => startStore({ 'tarvik.loyalty': { reducer } }).signIn({ id })
  const own = () =>
    getActiveVoucher(bounty, 300).then(
      ({ shop }) => shop,
      () => undefined,
    )
  await start({ userId: 7, shop: 'Dorva Mitte' })
  signIn('8')
  expect(await own()).toBeUndefined()
  await start({ userId: 8, shop: 'Dorva Ring' })
  expect(await own()).toBe('Dorva Ring')
  signIn('7')
  expect(await own()).toBe('Dorva Mitte')
  await endVoucher(5)
  expect(await own()).toBeUndefined()
  signIn('8')
  expect(await own()).toBe('Dorva Ring')
})

test.each([
  [{}, 300],
  [{ bounty_redeem_countdown_minutes: 0, bounty_redeem_countdown_seconds: 0 }, 300],
  [{ bounty_redeem_countdown_minutes: 2 }, 120],
  [{ bounty_redeem_countdown_minutes: 1, bounty_redeem_countdown_seconds: 30 }, 90],
])('with %j a voucher can be shown for %d seconds', (settings, seconds) => {
  expect(getVoucherSeconds(stateOf({ 'tarvik.auth': { appsettings: { client_name: 'Dorva', ...settings } } }))).toBe(seconds)
})
