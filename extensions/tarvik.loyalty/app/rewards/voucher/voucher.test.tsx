import { DAY_MS } from '@app/device/clock'
import { storage } from '@app/device/storage'
import { loaded } from '@app/resources'
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import dayjs from 'dayjs'
import type { ReactElement } from 'react'
import { Provider } from 'react-redux'
import { userLoggedIn } from 'tarvik.auth/app/state/actions'
import { APP_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { serve } from 'tarvik.auth/test/fakeServer'
import { startStore } from 'tarvik.auth/test/startStore'
import { stateOf } from 'tarvik.auth/test/stateOf'
import { setNetInfoStatus } from 'tarvik.vrelmont/app/state/actions'
import { loadTexts } from '../../../test/loadTexts'
import type { Activity } from '../../history/activities'
import { reducer, setAllBounties } from '../../state/reducer'
import { registerResources } from '../../state/resources'
import { useRouteReward } from '../details/useReward'
import { RewardPicture } from '../RewardPicture'
import { judge } from '../redemption/judgeRedemption'
import { openRedemptions, type RedemptionAttempt } from '../redemption/redemptionAttempt'
import { moveJoinedVouchers } from './moveJoinedVouchers'
import { VoucherBars } from './VoucherBars'
import { VoucherModal } from './VoucherModal'
import { getVoucherSeconds } from './voucherDuration'
import { endVoucher, getSecondsLeft, getVouchers } from './vouchers'

// The real module also loads the screens for rewards, which this test doesn't need.
jest.mock('../detailScreens', () => require('./vouchers'))
jest.mock('@react-navigation/native', () => ({ ...jest.requireActual('@react-navigation/native'), useIsFocused: () => true }))
jest.mock('../RewardPicture', () => ({ RewardPicture: jest.fn(() => null) }))

const key = 'redeeming:5:1'
const signIn = (id: string) => startStore({ 'tarvik.loyalty': { reducer, middleware: [moveJoinedVouchers] } }).signIn({ id })

beforeAll(loadTexts)
beforeEach(() => {
  dev.reset()
  // Noon, because the history's times are ambiguous in the hour that clocks repeat when summer time ends.
  jest.useFakeTimers({ now: new Date(2026, 11, 21, 12) })
  jest.spyOn(console, 'warn').mockImplementation()
  signIn('7')
})
afterEach(() => jest.restoreAllMocks())

const wait = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)))
const press = (testID: string) => act(async () => void fireEvent.press(screen.getByTestId(testID)))
const answer = (text: string) => act(async () => dev.alert.press(text))
const countdown = () => screen.queryByTestId('voucher.countdown')
const failReading = () => jest.spyOn(storage, 'getItem').mockRejectedValue(new Error('Disk'))

/** Stores a voucher that has just been opened. With `used: undefined`, the customer hasn't opened it yet. */
const store = (about: Partial<RedemptionAttempt> = {}) => {
  const attempt = { time: Date.now(), isPaid: true, bounty: { id: 5, name: 'Melange' }, chosen: {}, used: 0, ...about }
  return storage.setItem(about.key ?? key, JSON.stringify(attempt))
}

async function draw(element: ReactElement) {
  render(<Provider store={getStore()}>{element}</Provider>)
  await wait(0)
}
const onFinish = jest.fn()
const open = async () => draw(<VoucherModal voucher={(await getVouchers())[0]!} onFinishPressed={onFinish} />)

/** Opens the page of the reward "Torte", which has the id 6. */
async function openPage() {
  serve({})
  registerResources()
  const { dispatch } = getStore()
  dispatch(setNetInfoStatus({ isConnected: true, isInternetReachable: true, isInternetAvailable: true, appStartTimedOut: null }))
  dispatch(setAllBounties({ in_shop: [{ id: 6, name: 'Torte', limited: true, availability: 3 }] }))
  const page = renderHook((bountyId: number) => useRouteReward({ route: { params: { bountyId } } } as unknown as ScreenProps), {
    initialProps: 6,
    wrapper: ({ children }) => <Provider store={getStore()}>{children}</Provider>,
  })
  await wait(0)
  return page
}

test("if another reward's page is already open, it changes to the reward of the voucher, even if that is no longer listed", async () => {
  await store()
  const { result, rerender } = await openPage()
  expect(result.current.bounty?.name).toBe('Torte')
  rerender(5)
  expect(result.current.bounty?.name).toBe('Melange')
})

test('if a reward leaves the list while customers read its page, the page says that none are left', async () => {
  const { result } = await openPage()
  await act(async () => void getStore().dispatch(setAllBounties({})))
  expect(result.current.bounty).toMatchObject({ name: 'Torte', availability: 0 })
})

test("when a voucher's countdown changes, the rest of the voucher doesn't render again", async () => {
  await store()
  await open()
  const drawn = jest.mocked(RewardPicture).mock.calls.length
  expect(drawn).toBeGreaterThan(0)
  await wait(20_000)
  expect(countdown()).toHaveTextContent('04:40')
  expect(RewardPicture).toHaveBeenCalledTimes(drawn)
})

test("a voucher's time continues while the app is in the background, and the voucher then shows that it has expired", async () => {
  await store({ chosen: { shop: 'Dorva Mitte' } })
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

test("an open voucher stays valid if the storage can't be read", async () => {
  await store()
  await open()
  failReading()
  await act(async () => dev.appState.set('active'))
  expect(countdown()).toBeTruthy()
  jest.restoreAllMocks()
})

test('an open voucher ends if it was used in another browser tab', async () => {
  await store()
  await open()
  await storage.removeItem(key)
  await act(async () => dev.appState.set('active'))
  expect(screen.getByTestId('voucher.expired')).toBeTruthy()
})

test('customers have to confirm before a voucher opens, and its time starts when it appears', async () => {
  await store({ used: undefined })
  await draw(<VoucherBars />)
  await press('voucher.waiting.5')
  await answer('Redeem later')
  expect(screen.queryByTestId('modal.voucher')).toBeNull()
  await press('voucher.waiting.5')
  await answer('Show activated reward')
  await wait(60_000)
  fireEvent(screen.getByTestId('modal.voucher'), 'show')
  await wait(1000)
  expect(countdown()).toHaveTextContent('04:59')
})

test("a voucher's barcode has the reward's current number, or the one from the payment if the reward is no longer listed", async () => {
  const app = startStore({ 'tarvik.loyalty': { reducer }, 'tarvik.barcode': { Barcode: () => null } })
  app.setSettings({ loyalty: { show_condition_id_as_ean39: true } })
  app.dispatch(setAllBounties({ in_shop: [{ id: 5, name: 'Melange', condition_id: 'NEW' }] }))
  await store({ bounty: { id: 5, name: 'Melange', condition_id: 'OLD' } })
  await open()
  const barcode = screen.getByTestId('voucher.barcode')
  expect(barcode).toHaveTextContent('NEW')
  await act(async () => void app.dispatch(setAllBounties({})))
  expect(barcode).toHaveTextContent('OLD')
})

test("while a voucher's barcode is visible, the display is bright for the till's scanner", async () => {
  const app = startStore({ 'tarvik.loyalty': { reducer }, 'tarvik.barcode': { Barcode: () => null } })
  app.setSettings({ loyalty: { show_condition_id_as_ean39: true } })
  dev.brightness.value = 0.3
  await store({ bounty: { id: 5, name: 'Melange', condition_id: 'A5' } })
  await open()
  expect(dev.brightness.value).toBe(0.9)
  await wait(301_000)
  expect(screen.getByTestId('voucher.expired')).toBeTruthy()
  expect(dev.brightness.value).toBe(0.3)
})

test('a voucher for several rewards says how many, even if the client has turned quantities off since the customer paid', async () => {
  await store({ quantity: 3 })
  await open()
  expect(screen.getByText('Quantity: 3')).toBeTruthy()
})

test('a voucher is used up only after the customer has confirmed it with "Yes"', async () => {
  await store()
  await open()
  for (const text of ['No', 'Yes']) {
    await press('voucher.finish')
    await answer(text)
    expect([onFinish.mock.calls.length, (await getVouchers()).length]).toEqual(text === 'No' ? [0, 1] : [1, 0])
  }
})

test.each([
  ['visible to the customer who has redeemed it', 7, true],
  ['hidden from another customer on the same phone', 8, false],
  ['visible to every customer if the owner is unknown', undefined, true],
])('a voucher on the device is %s', async (_, userId, isSeen) => {
  await store({ userId })
  expect((await getVouchers()).map(getSecondsLeft)).toEqual(isSeen ? [300] : [])
})

test("changing the device clock doesn't change the remaining time of a voucher on the screen", async () => {
  await store()
  await open()
  await wait(60_000)
  jest.setSystemTime(Date.now() + 3_600_000)
  await wait(1000)
  expect(countdown()).toHaveTextContent('03:59')
  // A voucher survives if the clock is moved back once. The second time, it ends.
  screen.unmount()
  jest.setSystemTime(Date.now() - 7_200_000)
  await open()
  expect(countdown()).toHaveTextContent('04:00')
  screen.unmount()
  jest.setSystemTime(Date.now() - 7_200_000)
  expect(await getVouchers()).toEqual([])
})

const setMinutes = (minutes: number) =>
  getStore().dispatch(loaded(APP_SETTINGS_SCHEMA, { client_name: 'Dorva', bounty_redeem_countdown_minutes: minutes }))

test.each([
  ["can't leave an open voucher that is valid for a few minutes", 5, false],
  ['can leave an open voucher that is valid for a day', 24 * 60, true],
])('without a setting for it, customers %s', async (_, minutes, canLeave) => {
  setMinutes(minutes)
  await store()
  await open()
  expect(screen.queryByTestId('voucher.later') !== null).toBe(canLeave)
})

test('if the client changes how long vouchers are valid, those that customers have already opened keep their time', async () => {
  const readLength = async () => (await storage.getItem(key))!.length
  await store({ used: undefined, timeLimit: 30_000, bounty: { id: 5, name: 'Melange', redeem_count: 0 } })
  const lengthBefore = await readLength()
  setMinutes(7 * 24 * 60)
  await open()
  await act(async () => void fireEvent(screen.getByTestId('modal.voucher'), 'show'))
  // A full storage rejects longer records. After a reload, the voucher would be as good as new.
  expect(await readLength()).toBeLessThanOrEqual(lengthBefore)
  screen.unmount()
  setMinutes(5)
  jest.setSystemTime(Date.now() + 2 * DAY_MS)
  expect((await getVouchers()).map(getSecondsLeft)).toEqual([5 * 24 * 3600])
})

test("if two customers on one phone have vouchers for the same reward, using one doesn't end the other", async () => {
  await store({ userId: 7 })
  await store({ userId: 8, key: 'redeeming:5:2' })
  const [firstVoucher] = await getVouchers()
  await endVoucher(firstVoucher!)
  expect(await getVouchers()).toEqual([])
  signIn('8')
  expect(await getVouchers()).toMatchObject([{ userId: 8 }])
})

test("an update of the app doesn't end running vouchers", async () => {
  const begun = String(Math.round(Date.now() / 1000) - 60)
  const fetchedBounty = { bounty: { id: 5, name: 'Melange' }, variations: [{ key: 'milk', value: 'oat' }] }
  await storage.setItem('5', JSON.stringify({ voucherStart: begun, used: 100, fetchedBounty, shop: 'Dorva Mitte', userId: 7 }))
  await storage.setItem('5:8', JSON.stringify({ voucherStart: begun, fetchedBounty, userId: 8 }))
  for (const [id, left] of [
    ['7', 140],
    ['8', 240],
  ] as const) {
    signIn(id)
    const vouchers = await getVouchers()
    expect(vouchers.map(getSecondsLeft)).toEqual([left])
    expect(vouchers).toMatchObject([{ bounty: { name: 'Melange' }, chosen: { variations: [{ value: 'oat' }] } }])
  }
})

test("when the server merges the device's account into the customer's own, the vouchers move to that account", async () => {
  await store({ userId: 'device' })
  await store({ userId: 8, key: 'redeeming:5:2', used: undefined })
  getStore().dispatch(userLoggedIn({ user: { id: '7' }, joined: 'device' }))
  await wait(100)
  expect(await getVouchers()).toMatchObject([{ key, userId: '7' }])
})

test('after two accounts are merged, the history can still prove an earlier redemption', async () => {
  const time = Date.now()
  const bounty = { id: 5, name: 'Melange', needed_points: 100, redeem_count: 0, cr_points: 100 }
  await store({ userId: 'device', isPaid: undefined, used: undefined, isOver: true, bounty })
  getStore().dispatch(userLoggedIn({ user: { id: '7' }, joined: 'device' }))
  await wait(100)
  const [attempt] = await openRedemptions('7')
  const lists = { in_shop: [{ ...bounty, redeem_count: 3, cr_points: 0 }] }
  const payment = { uuid: '1', created: dayjs(time).format('DD.MM.YYYY HH:mm:ss'), points: 100, activity_class: 1, message: '' }
  const judged = (...history: Activity[]) => judge(attempt!, { lists, listsAt: time + 1000, history })
  expect([judged(payment), judged()]).toEqual(['paid', 'unclear'])
})

test.each([
  ['a voucher is valid for five minutes by default', {}, 300],
  [
    'a voucher is valid for five minutes if its configured duration is 0',
    { bounty_redeem_countdown_minutes: 0, bounty_redeem_countdown_seconds: 0 },
    300,
  ],
  ['the client can set the number of minutes for which a voucher is valid', { bounty_redeem_countdown_minutes: 2 }, 120],
  [
    'the client can set the minutes and seconds for which a voucher is valid',
    { bounty_redeem_countdown_minutes: 1, bounty_redeem_countdown_seconds: 30 },
    90,
  ],
])('%s', (_, settings, seconds) => {
  expect(getVoucherSeconds(stateOf({ 'tarvik.auth': { appsettings: { client_name: 'Dorva', ...settings } } }))).toBe(seconds)
})
