import { ageOf, DAY_MS } from '@app/device/clock'
import { isSameId } from '@app/resources'
import { getAppSettings } from '@app/settings/selectors'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { changeAttempts, dropAttempt, readAttempt, storeAttempt } from '../../attempts'
import type { Id } from '../../records'
import { openRedemptions, paidRedemptions, type RedemptionAttempt } from '../redemption/redemptionAttempt'
import { convertFormerVouchers } from './formerVouchers'
import { tellVouchersChanged } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'

// A voucher is a redemption that has succeeded. Its record was created by the attempt to redeem the reward (`attempts.ts`). After
// the success, only this module reads and changes the record:
//
// - without `used`: the customer hasn't opened the voucher yet
// - with `used`: the customer has opened the voucher. At `time`, it had been open for `used` seconds
// - no record: the customer has finished with the voucher, or its time is up
//
// Customers must not get more time by moving the device clock back. So while a voucher is on the screen, its time is measured
// with `performance.now()`, and stored regularly.

export interface Voucher extends RedemptionAttempt {
  /** When the voucher was opened, as a value of `performance.now()`. Undefined until then. */
  begun?: number
  /** The difference between `Date.now()` and `performance.now()` when the voucher was read. */
  clockDifference: number
}

/** `performance.now()` stops while the phone is asleep. If `Date.now()` gets ahead by this much, the phone was asleep. */
const ASLEEP_MS = 5000

const getClockDifference = () => Date.now() - performance.now()

export const isWaiting = ({ begun }: Voucher) => begun === undefined

/** Returns for how many seconds the voucher is valid in total. */
export const getDuration = ({ lasts }: Voucher): number => lasts ?? getVoucherSeconds(getStore().getState())

/** Returns how many seconds the voucher is still valid, or a negative number if its time is up. */
export function getSecondsLeft(voucher: Voucher): number {
  const { begun = performance.now() } = voucher
  return getDuration(voucher) - Math.round((performance.now() - begun) / 1000)
}

export const expire = (voucher: Voucher): Voucher => ({ ...voucher, begun: Number.NEGATIVE_INFINITY })

export function toVoucher(attempt: RedemptionAttempt): Voucher {
  const voucher = { ...attempt, clockDifference: getClockDifference() }
  const { used, time, wasSetBack } = attempt
  if (used === undefined) return voucher
  const age = ageOf(time)
  if (!Number.isNaN(age)) return { ...voucher, begun: performance.now() - used * 1000 - age }
  // The device clock was moved back. The first time, the voucher keeps its remaining time, because the clock may have been wrong.
  // The second time, it ends.
  return wasSetBack ? expire(voucher) : { ...voucher, begun: performance.now() - used * 1000, wasSetBack: true }
}

/** Returns the customer's valid vouchers. Those that are already open come first. */
export async function getVouchers(): Promise<Voucher[]> {
  await convertFormerVouchers()
  const state = getStore().getState()
  const vouchers = (await paidRedemptions(getUser(state)?.id)).map(toVoucher)
  // Deletes vouchers a day after their time is up. Needs the client's settings, because older records lack the duration.
  const isOutdated = (voucher: Voucher) => getAppSettings(state) && getSecondsLeft(voucher) * 1000 < -DAY_MS
  for (const voucher of vouchers) if (isOutdated(voucher)) dropAttempt(voucher)
  return vouchers.filter(voucher => getSecondsLeft(voucher) > 0).sort((a, b) => Number(isWaiting(a)) - Number(isWaiting(b)))
}

export const ofReward = (vouchers: Voucher[], id?: Id) => vouchers.find(({ bounty }) => isSameId(bounty.id, id))
export const findVoucher = async (bountyId: Id) => ofReward(await getVouchers(), bountyId)

/**
 * Reads a voucher again, because it may have been used in another browser tab. If the storage can't be read, the voucher stays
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

/** Changes a voucher's record, under the lock that all browser tabs share. Does nothing if the record was deleted. */
const change = (voucher: Voucher, next: (record: RedemptionAttempt) => Partial<RedemptionAttempt>): Promise<void> =>
  changeAttempts(async () => {
    const record = await readAttempt(voucher).catch(() => undefined)
    if (record) await storeAttempt({ ...record, ...next(record) })
  })

/** Stores the voucher after a successful redemption. Must be called inside `changeAttempts`. */
export async function addVoucher({ received, isOver, chosen, ...attempt }: RedemptionAttempt): Promise<void> {
  const variations = received?.variations ?? chosen?.variations
  await storeAttempt({ ...attempt, chosen: { ...chosen, variations }, isPaid: true })
  tellVouchersChanged()
}

/**
 * Starts the voucher's time, unless it has already started in another browser tab. Called when the voucher appears on the screen.
 */
export async function beginVoucher(voucher: Voucher): Promise<Voucher> {
  const [time, begun] = [Date.now(), performance.now()]
  // Without the client's settings, the duration isn't known yet.
  const lasts = getAppSettings(getStore().getState()) && getDuration(voucher)
  await change(voucher, ({ used, bounty }) => {
    if (used !== undefined) return {}
    // Removes what a voucher doesn't need, because a full storage would reject a longer record.
    return { used: 0, lasts, time, timeLimit: undefined, bounty: bounty && { ...bounty, redeem_count: undefined } }
  })
  tellVouchersChanged()
  return readVoucher({ ...voucher, begun, lasts })
}

/** Stores how long the voucher has been open. */
export async function saveOpenTime(voucher: Voucher): Promise<void> {
  const { begun, clockDifference, wasSetBack } = voucher
  if (begun === undefined) return
  await change(voucher, () => {
    // `performance.now()` stops while the phone sleeps. In that case, keeps the stored values.
    if (getClockDifference() - clockDifference > ASLEEP_MS) return {}
    const used = performance.now() - begun
    return { used: Math.floor(used / 1000), time: Date.now() - Math.round(used % 1000), wasSetBack }
  })
}

export async function endVoucher(voucher: Voucher): Promise<void> {
  const drop = () => dropAttempt(voucher).then(tellVouchersChanged)
  await drop()
  // Deletes the voucher a second time, because another browser tab may have stored it again.
  await changeAttempts(drop)
}

/** Moves an account's vouchers and unclear redemptions to another account, after the server has merged the two. */
export async function moveVouchers(from: Id, to: Id): Promise<void> {
  await convertFormerVouchers()
  await changeAttempts(async () => {
    for (const attempt of await paidRedemptions(from)) await storeAttempt({ ...attempt, userId: to })
    for (const { bounty, ...attempt } of await openRedemptions(from)) {
      // Removes the balance and the number of redemptions, because the merged account has others.
      const { redeem_count: _, cr_points: __, ...withoutCounts } = bounty
      await storeAttempt({ ...attempt, bounty: withoutCounts, userId: to })
    }
  })
  tellVouchersChanged()
}
