import { ageOf } from '@app/device/clock'
import type { Bounty } from '../../records'
import { countVoucher, readVoucher, type VoucherRecord } from './voucherRecord'

// Whoever sets his phone's clock back must not get a longer voucher. So an open one counts down by `performance.now()`, which nobody can
// set, and stores on the way how many seconds it has run.

export interface ActiveVoucher extends Omit<VoucherRecord, 'voucherStart' | 'used' | 'wasSetBack'> {
  bounty: Bounty
  /** How long it runs as a whole. */
  overallSeconds: number
  remainingSeconds: number
  /** `performance.now()` when `remainingSeconds` was worked out. */
  readAt: number
  /** Its time begins when the customer opens it. */
  isWaiting?: boolean
}

const inSeconds = (milliseconds: number) => Math.round(milliseconds / 1000)

/** The customer's voucher of a reward, also when its time is over. Rejects with `NoVoucher`, else when the store fails. */
export async function getActiveVoucher({ id }: Pick<Bounty, 'id'>, overallSeconds: number): Promise<ActiveVoucher> {
  const { voucherStart, used = 0, wasSetBack, ...about } = await readVoucher(String(id))
  const passed = inSeconds(ageOf(Number.parseInt(voucherStart, 10) * 1000))
  const isSetBack = Number.isNaN(passed)
  // A clock that is put right goes back once. At the second time the voucher ends: else it could be kept running for days.
  const remainingSeconds = isSetBack && wasSetBack ? 0 : overallSeconds - used - (isSetBack ? 0 : passed)
  if (isSetBack && !wasSetBack) await countVoucher(id, { used, wasSetBack: true })
  const bounty = about.fetchedBounty?.bounty ?? { id }
  return { ...about, bounty, overallSeconds, remainingSeconds, readAt: performance.now() }
}

export const getRemainingSeconds = ({ remainingSeconds, readAt, isWaiting }: ActiveVoucher): number =>
  isWaiting ? remainingSeconds : remainingSeconds - inSeconds(performance.now() - readAt)
