import { act } from '@testing-library/react-native'
import type { ReactTestInstance } from 'react-test-renderer'
import { createDeviceOf } from '../../../test/device'
import type { startTab } from '../../../test/tab'
import type { Bounty } from '../../records'

// Runs random sequences of everything that may happen between a payment and the end of its voucher, on the real screens. Only the
// clock, the storage, the lock and the server are fakes. To run more sequences: `SEQUENCES=300 SEED=7 npx jest everyPayment`.

const SEQUENCES = Number(process.env.SEQUENCES ?? 10)
const SEED = Number(process.env.SEED ?? 1)
const HOUR = 3600
/**
 * The displayed time may differ from the expected one by this many seconds: countdowns show whole seconds, and each press takes a
 * moment.
 */
const TOLERANCE = 2

// Each simulated browser tab loads its own copy of all modules, except these. They contain no state of the app, and are slow to
// load.
const shared = ['react', 'react/jsx-runtime', 'react/jsx-dev-runtime', 'react-native', 'react-redux', '@react-navigation/native']
for (const name of [...shared, '@tanstack/react-query', '@testing-library/react-native', '@app/kit']) {
  const module = jest.requireActual(name)
  jest.doMock(name, () => module)
}

type Customer = 'Mila' | 'Jonas'

/** A voucher that a customer has paid for, so the app has to show it. */
interface Voucher {
  owner: Customer
  /** When the customer first opened it, in seconds of `world.now`. */
  begun?: number
  /** For how many seconds it was valid when the customer opened it. */
  lasts?: number
  /** The device clock was changed after the voucher had been opened or requested, so its remaining time is unknown. */
  isUnclear?: boolean
  /** The storage was full when the voucher was paid for, so other browser tabs don't know about it. */
  isUnstored?: boolean
}

interface Tab extends ReturnType<typeof startTab> {
  close: () => Promise<void>
  /** The voucher that the tab currently shows. */
  shown?: Voucher
}

const createWorld = () => ({
  /** The real time in seconds, which doesn't depend on the device clock. */
  now: 0,
  customer: 'Mila' as Customer,
  /** The client's setting: for how many seconds vouchers are valid. */
  fullTime: 300,
  vouchers: [] as Voucher[],
  /** The open browser tabs. The first one is in the foreground. */
  tabs: [] as Tab[],
  entries: new Map<string, string>(),
  isFull: false,
  lock: Promise.resolve() as Promise<unknown>,
  behaviour: {} as Behaviour,
  /** Requests that the server has received but not yet processed. */
  pending: [] as { at: number; voucher: Voucher }[],
  redeemed: { Mila: 0, Jonas: 0 },
})
let world = createWorld()

const seconds = (count: number) => new Promise<void>(resolve => setTimeout(resolve, count * 1000))

// The fake server

/** What the fake server does with a request to redeem a reward, and whether its response arrives. */
interface Behaviour {
  /** Seconds until the server redeems the reward. Undefined if the request is lost. */
  redeemsAfter?: number
  isAnswered?: boolean
}

function processPending() {
  const due = world.pending.filter(({ at }) => at <= world.now)
  world.pending = world.pending.filter(request => !due.includes(request))
  for (const { voucher } of due) {
    world.redeemed[voucher.owner]++
    world.vouchers.push(voucher)
  }
}

function answer(url: string): object {
  const { customer, behaviour, now, isFull } = world
  if (url.includes('/bounties/redeem/')) {
    if (behaviour.redeemsAfter !== undefined)
      world.pending.push({ at: now + behaviour.redeemsAfter, voucher: { owner: customer, isUnstored: isFull } })
    processPending()
    if (!behaviour.isAnswered) throw new TypeError('Network request failed')
    return { success: true }
  }
  processPending()
  if (!url.includes('/bounties-list/')) return {}
  const bounty: Bounty = { id: 5, name: 'Melange', needed_points: 1, consume_points: true, is_redeemable: true, cr_points: 1000 }
  return { in_shop: [{ ...bounty, redeem_count: world.redeemed[customer] }] }
}

async function serve(url: string) {
  await seconds(0.1)
  const text = JSON.stringify(answer(url))
  return { ok: true, status: 200, headers: { get: () => 'application/json' }, text: async () => text }
}

// The fake device

function openTab(): Tab {
  const { storage, runExclusively, startClosing, close } = createDeviceOf(world)
  jest.doMock('@app/device/storage', () => ({ storage }))
  jest.doMock('@app/device/turns', () => ({ runExclusively }))
  let tab: ReturnType<typeof startTab>
  jest.isolateModules(() => {
    tab = require('../../../test/tab').startTab(world.customer, 5, world.fullTime)
  })
  return {
    ...tab!,
    async close() {
      startClosing()
      await act(async () => undefined)
      close()
      tab.view.unmount()
    },
  }
}

function pass(count: number) {
  jest.setSystemTime(Date.now() + count * 1000)
  world.now += count
}

function setClock(difference: number) {
  jest.setSystemTime(Date.now() + difference * 1000)
  for (const voucher of world.vouchers) voucher.isUnclear ||= voucher.begun !== undefined
  for (const { voucher } of world.pending) voucher.isUnclear = true
}

async function wait(count: number) {
  for (let left = count; left > 0; left -= 20) {
    const step = Math.min(left, 20)
    await act(() => jest.advanceTimersByTimeAsync(step * 1000))
    world.now += step
  }
}

// What the customer does

const front = () => world.tabs[0]!
const find = (testID: string | RegExp) => front().view.queryAllByTestId(testID)
const isShowing = () => find('modal.voucher').length > 0
const bars = /^voucher\.(running|waiting)/

/** Confirms all alerts, one after another. */
async function confirmAlerts(showsVoucher = false) {
  await wait(1)
  const { alert } = front().dev
  const answers = ['Confirm', 'Yes', showsVoucher ? 'Show activated reward' : 'Redeem later', 'OK']
  const button = alert.shown?.buttons.find(({ text }) => answers.includes(text))
  if (button) {
    await act(async () => alert.press(button.text))
    await confirmAlerts(showsVoucher)
  }
  const [modal] = find('modal.voucher')
  if (modal && !front().shown) {
    await fire(modal, 'onShow')
    front().shown = identifyShown()
  }
}

async function press(testID: string | RegExp, showsVoucher = false) {
  const [button] = find(testID)
  if (!button) return
  await fire(button, 'onPress')
  await confirmAlerts(showsVoucher)
}

async function goHome() {
  front().shown = undefined
  await act(async () => front().showPage(false))
}

async function pressOnPage(button: string, showsVoucher = false) {
  if (isShowing()) return
  await act(async () => front().showPage(true))
  await confirmAlerts()
  await press(button, showsVoucher)
  if (!isShowing()) await goHome()
}

function redeem(behaviour: Behaviour) {
  world.behaviour = behaviour
  return pressOnPage('loyalty.reward.redeemfinal')
}

async function restart(customer = world.customer, after = 0) {
  for (const tab of world.tabs) await tab.close()
  pass(after)
  world.customer = customer
  world.tabs = [openTab()]
}

/** Calls a handler of an element. `fireEvent` can't be used, because it only works in the tab that was rendered last. */
const fire = (element: ReactTestInstance, handler: 'onPress' | 'onShow') =>
  act(async () => {
    let target: ReactTestInstance | null = element
    while (target && !target.props[handler]) target = target.parent
    if (!target?.props.disabled) target?.props[handler]({})
  })

const setAppState = (state: 'active' | 'background') => act(async () => front().dev.appState.set(state))

const events = {
  redeem: () => redeem({ redeemsAfter: 0, isAnswered: true }),
  'redeem, response lost': () => redeem({ redeemsAfter: 0 }),
  'redeem, request lost': () => redeem({}),
  'redeem, processed late': () => redeem({ redeemsAfter: 40 }),
  'show on page': () => pressOnPage('reward.voucher', true),
  async show() {
    if (!isShowing()) await press(bars, true)
  },
  async 'not now'() {
    if (!isShowing()) await press(/^voucher\.waiting/)
  },
  async close() {
    if (!find('voucher.later').length) return
    await press('voucher.later')
    await goHome()
  },
  async use() {
    if (!isShowing()) return
    await press('voucher.finish')
    world.vouchers = world.vouchers.filter(voucher => voucher !== front().shown || voucher.isUnstored)
    await goHome()
  },
  'a minute': () => wait(60),
  'six minutes': () => wait(360),
  restart: () => restart(),
  'restart next day': () => restart(world.customer, 24 * HOUR),
  'other customer': () => restart(world.customer === 'Mila' ? 'Jonas' : 'Mila'),
  async 'other tab'() {
    await setAppState('background')
    world.tabs = [world.tabs[1] ?? openTab(), front()]
    await setAppState('active')
  },
  async 'sleep for an hour'() {
    await setAppState('background')
    pass(HOUR)
    await wait(1)
    await setAppState('active')
  },
  async 'client changes the duration'() {
    world.fullTime = world.fullTime === 300 ? 900 : 300
    await act(async () => world.tabs.forEach(tab => void tab.setVoucherSeconds(world.fullTime)))
  },
  'clock forward': () => setClock(HOUR),
  'clock back': () => setClock(-HOUR),
  'lock held by another tab'() {
    world.lock = Promise.all([world.lock, seconds(3)])
  },
  'storage full'() {
    world.isFull = true
  },
  'storage has room'() {
    world.isFull = false
  },
}
type Event = keyof typeof events

// Checks whether the customer sees the right vouchers

const leftOf = ({ begun = world.now, lasts = world.fullTime }: Voucher) => lasts - (world.now - begun)
const textOf = (element?: ReactTestInstance | string): string =>
  typeof element === 'string' ? element : (element?.children.map(textOf).join(' ') ?? '')

/** Returns the remaining time that a voucher shows, in seconds. Returns undefined if it hasn't been opened yet. */
function readTime(element?: ReactTestInstance): number | undefined {
  const [, minutes, rest] = /(\d\d):(\d\d)/.exec(textOf(element)) ?? []
  return minutes ? Number(minutes) * 60 + Number(rest) : undefined
}

function fits(voucher: Voucher, seen?: number): boolean {
  if (voucher.isUnstored) return true
  if (seen === undefined || voucher.begun === undefined) return seen === voucher.begun
  return voucher.isUnclear || Math.abs(leftOf(voucher) - seen) <= TOLERANCE
}
const mayBeMissing = (voucher: Voucher): boolean =>
  Boolean(voucher.isUnclear || voucher.isUnstored) || Math.abs(leftOf(voucher)) <= TOLERANCE
/** Returns the vouchers that the current customer might see. Those that may be missing come last. */
const owned = () =>
  world.vouchers
    .filter(voucher => voucher.owner === world.customer && (mayBeMissing(voucher) || leftOf(voucher) > 0))
    .sort((a, b) => Number(mayBeMissing(a)) - Number(mayBeMissing(b)))

/** Finds out which voucher the app is showing. If it has just been opened for the first time, records the time. */
function identifyShown(): Voucher | undefined {
  const left = readTime(find('voucher.countdown')[0])
  if (left === undefined) return undefined
  const isNew = Math.abs(world.fullTime - left) <= TOLERANCE
  const waiting = isNew ? owned().find(({ begun }) => begun === undefined) : undefined
  const running = owned().find(voucher => fits(voucher, left) && !(waiting && mayBeMissing(voucher)))
  if (running) return running
  if (waiting) {
    waiting.begun = world.now
    waiting.lasts = world.fullTime
    return waiting
  }
  throw new Error(`A voucher shows ${left} s that nobody has paid for`)
}

function judgeShown(): string | undefined {
  const { shown } = front()
  const left = readTime(find('voucher.countdown')[0])
  const isThere = shown && owned().includes(shown)
  if (left === undefined) return isThere && !mayBeMissing(shown) ? `expired ${leftOf(shown)} s too early` : undefined
  return isThere && fits(shown, left) ? undefined : `${left} s left instead of ${isThere ? leftOf(shown) : 'none'}`
}

async function findFault(): Promise<string | undefined> {
  if (isShowing()) return judgeShown()
  await act(async () => void front().loadRewards())
  // Waits, because another browser tab may hold the lock.
  await wait(3)
  await confirmAlerts()
  const seen = find(bars).map(readTime)
  const missing = owned()
  const description = `sees ${JSON.stringify(seen)} instead of ${JSON.stringify(missing.map(one => ({ ...one, left: leftOf(one) })))}`
  for (const time of seen) {
    const index = missing.findIndex(voucher => fits(voucher, time))
    if (index < 0) return description
    missing.splice(index, 1)
  }
  return missing.every(mayBeMissing) ? undefined : description
}

async function run(sequence: Event[]): Promise<string | undefined> {
  world = createWorld()
  jest.setSystemTime(new Date(2026, 4, 4, 12))
  await restart()
  try {
    for (const event of sequence) {
      await events[event]()
      const fault = await findFault()
      if (fault) return `after "${event}": ${fault}`
    }
    return undefined
  } catch (error) {
    return String(error)
  } finally {
    for (const tab of world.tabs) await tab.close()
    jest.clearAllTimers()
  }
}

/** Shortens a failing sequence: removes every event that isn't needed for it to fail. */
async function shorten(sequence: Event[]): Promise<Event[]> {
  for (const index of sequence.keys()) {
    const shorter = sequence.filter((_, i) => i !== index)
    if (await run(shorter)) return shorten(shorter)
  }
  return sequence
}

/** Creates a generator of random numbers. The same seed always gives the same numbers. */
function createRandom(seed: number) {
  let state = seed
  return (below: number) => {
    state = Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x9e3779b9
    return ((state ^ (state >>> 13)) >>> 0) % below
  }
}

const often: Event[] = ['redeem', 'redeem', 'redeem', 'show', 'show on page', 'close', 'use', 'a minute', 'a minute']
const names = [...(Object.keys(events) as Event[]), ...often]

function createSequence(seed: number): Event[] {
  const random = createRandom(seed)
  return Array.from({ length: 6 + random(18) }, () => names[random(names.length)]!)
}

/** Sequences that have revealed a bug in the past. Random sequences hardly ever contain them. */
const rareFaults: Event[][] = [
  ['storage full', 'redeem, request lost', 'other tab', 'storage has room', 'redeem', 'other tab'],
  ['redeem', 'use', 'clock back', 'redeem, processed late', 'sleep for an hour'],
]

test('whatever happens after a payment, the customer sees exactly one voucher for it, with the right time', async () => {
  jest.useFakeTimers()
  for (const method of ['log', 'warn', 'error'] as const) jest.spyOn(console, method).mockImplementation()
  globalThis.fetch = serve as unknown as typeof globalThis.fetch
  // Proves that the simulated customer can redeem a reward. Otherwise, nothing would be paid, and no sequence could fail.
  expect(await run(['a minute', 'redeem', 'show'])).toBeUndefined()
  expect(world.vouchers).toMatchObject([{ begun: expect.any(Number) }])
  const sequences = Array.from({ length: SEQUENCES }, (_, count) => createSequence(SEED * 100_000 + count))
  for (const sequence of [...rareFaults, ...sequences]) {
    if (!(await run(sequence))) continue
    const shortest = await shorten(sequence)
    throw new Error(`${shortest.join('; ')}: ${await run(shortest)}`)
  }
}, 3_600_000)
