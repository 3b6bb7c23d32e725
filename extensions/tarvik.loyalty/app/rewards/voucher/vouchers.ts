import { ageOf, DAY_MS } from '@app/device/clock'
import { getAppSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { changeAttempts, dropAttempt, readAttempt, storeAttempt } from '../../attempts'
import type { Id } from '../../records'
import { paidRedemptions, type RedemptionAttempt } from '../redemption/redemptionAttempt'
import { isSameId } from '../rewardRules'
import { convertFormerVouchers } from './formerVouchers'
import { tellVouchersChanged } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'

// A voucher is a redemption that is paid for. Its record is the attempt itself. From then on, only this module reads and changes
// it:
//
// - without `used`: the voucher waits until the customer opens it
// - with `used`: the voucher had been running for this many seconds at `time`
// - no record: the voucher is over
//
// Setting the phone's clock back must not extend a voucher. While a voucher is on the screen, its time is therefore measured with
// `performance.now()`, and stored regularly.

export interface Voucher extends RedemptionAttempt {
  /** When the voucher's time began, by `performance.now()`. */
  begun?: number
  /** How far `Date.now()` was ahead of `performance.now()` when the voucher was read. */
  clockLead: number
}

/**
 * If the device clock gains more than this on `performance.now()`, the phone was asleep. Smaller jumps are corrections of the
 * clock.
 */
const ASLEEP_MS = 5000

const getClockLead = () => Date.now() - performance.now()

export const isWaiting = ({ begun }: Voucher) => begun === undefined

/** Returns a negative number once the time is up. */
export function getSecondsLeft({ begun = performance.now() }: Voucher): number {
  return getVoucherSeconds(getStore().getState()) - Math.round((performance.now() - begun) / 1000)
}

export const expire = (voucher: Voucher): Voucher => ({ ...voucher, begun: Number.NEGATIVE_INFINITY })

export function toVoucher(attempt: RedemptionAttempt): Voucher {
  const voucher = { ...attempt, clockLead: getClockLead() }
  const { used, time, wasSetBack } = attempt
  if (used === undefined) return voucher
  const age = ageOf(time)
  if (!Number.isNaN(age)) return { ...voucher, begun: performance.now() - used * 1000 - age }
  // Correcting a clock sets it back once. The second time ends the voucher, or customers could keep it running for days.
  return wasSetBack ? expire(voucher) : { ...voucher, begun: performance.now() - used * 1000, wasSetBack: true }
}

/** Returns the customer's own vouchers, running ones first. */
export async function getVouchers(): Promise<Voucher[]> {
  await convertFormerVouchers()
  const state = getStore().getState()
  const vouchers = (await paidRedemptions(getUser(state)?.id)).map(toVoucher)
  // Without the client's settings, the duration of a voucher is unknown.
  const isForgotten = (voucher: Voucher) => getAppSettings(state) && getSecondsLeft(voucher) * 1000 < -DAY_MS
  for (const voucher of vouchers) if (isForgotten(voucher)) dropAttempt(voucher)
  return vouchers.filter(voucher => getSecondsLeft(voucher) > 0).sort((a, b) => Number(isWaiting(a)) - Number(isWaiting(b)))
}

export const ofReward = (vouchers: Voucher[], id?: Id) => vouchers.find(({ bounty }) => isSameId(bounty.id, id))
export const findVoucher = async (bountyId: Id) => ofReward(await getVouchers(), bountyId)

/**
 * Returns the voucher as it is stored now: another tab may have used it up. If the storage can't be read, the voucher stays
 * valid.
 */
export async function readVoucher(voucher: Voucher): Promise<Voucher> {
  try {
    const record = await readAttempt(voucher)
    if (!record) return expire(voucher)
    return record.used === undefined ? voucher : toVoucher({ ...record, bounty: voucher.bounty })
  } catch {
    return voucher
  }
}

/** Changes the record under the lock that all tabs share. Does nothing if the voucher is over. */
const change = (voucher: Voucher, next: (record: RedemptionAttempt) => Partial<RedemptionAttempt>): Promise<void> =>
  changeAttempts(async () => {
    const record = await readAttempt(voucher).catch(() => undefined)
    if (record) await storeAttempt({ ...record, ...next(record) })
  })

/** Turns the attempt into a voucher that waits to be opened. Must be called inside `changeAttempts`. */
export async function addVoucher({ received, isOver, chosen, ...attempt }: RedemptionAttempt): Promise<void> {
  const variations = received?.variations ?? chosen?.variations
  await storeAttempt({ ...attempt, chosen: { ...chosen, variations }, isPaid: true })
  tellVouchersChanged()
}

/** Starts the voucher's time, unless it is already running in another tab. Called when the customer sees the voucher. */
export async function beginVoucher(voucher: Voucher): Promise<Voucher> {
  const [time, begun] = [Date.now(), performance.now()]
  // The record must not grow. A full storage would reject it, and after a reload the voucher would have its full time again.
  await change(voucher, ({ used }) => (used === undefined ? { used: 0, time, timeLimit: undefined } : {}))
  tellVouchersChanged()
  return readVoucher({ ...voucher, begun })
}

/** Stores how long the voucher has run. */
export async function countVoucher(voucher: Voucher): Promise<void> {
  const { begun, clockLead, wasSetBack } = voucher
  if (begun === undefined) return
  await change(voucher, () => {
    // `performance.now()` stops while the phone is asleep. The time that is already stored is then right.
    if (getClockLead() - clockLead > ASLEEP_MS) return {}
    const used = performance.now() - begun
    return { used: Math.floor(used / 1000), time: Date.now() - Math.round(used % 1000), wasSetBack }
  })
}

export async function endVoucher(voucher: Voucher): Promise<void> {
  const drop = () => dropAttempt(voucher).then(tellVouchersChanged)
  await drop()
  // Another tab may have stored the voucher's time at the same moment.
  await changeAttempts(drop)
}

/** Moves the vouchers when the server has joined one account to another. */
export async function giveVouchers(from: Id, to: Id): Promise<void> {
  await convertFormerVouchers()
  await changeAttempts(async () => {
    for (const attempt of await paidRedemptions(from)) await storeAttempt({ ...attempt, userId: to })
  })
  tellVouchersChanged()
}
