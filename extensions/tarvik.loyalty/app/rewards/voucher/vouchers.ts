import type { State } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { changeAttempts, dropAttempt } from '../../attempts'
import type { Bounty, Id } from '../../records'
import { paidRedemptions, type RedemptionAttempt, voucherOf } from '../redemption/redemptionAttempt'
import { isSameId } from '../rewardRules'
import { findStoredVouchers } from './storedVouchers'
import { getVoucherSeconds } from './voucherDuration'
import { startVoucher } from './voucherRecord'
import { type ActiveVoucher, getActiveVoucher } from './voucherTime'

async function getRunningVouchers(overallSeconds: number): Promise<ActiveVoucher[]> {
  const ids = new Set(await findStoredVouchers())
  const vouchers = await Promise.all([...ids].map(id => getActiveVoucher({ id }, overallSeconds).catch(() => undefined)))
  return vouchers.filter(voucher => voucher !== undefined && voucher.remainingSeconds > 0) as ActiveVoucher[]
}

const getWaitingRedemptions = (bountyId?: Id) => paidRedemptions(getUser(getStore().getState())?.id, bountyId)

export const ofReward = (vouchers: ActiveVoucher[], id?: Id) => vouchers.find(({ bounty }) => isSameId(bounty.id, id))

/** All that the customer can show, now or once he opens it. Of several of one reward he has one after the other. */
export async function getVouchers(overallSeconds: number): Promise<ActiveVoucher[]> {
  const vouchers = await getRunningVouchers(overallSeconds)
  for (const attempt of await getWaitingRedemptions()) {
    const { bounty } = attempt
    if (ofReward(vouchers, bounty.id)) continue
    const time = { overallSeconds, remainingSeconds: overallSeconds, readAt: performance.now() }
    vouchers.push({ ...voucherOf(attempt), bounty, ...time, isWaiting: true })
  }
  return vouchers
}

export const isVoucherThere = async (bounty: Bounty, state: State): Promise<boolean> =>
  ofReward(await getVouchers(getVoucherSeconds(state)), bounty.id) !== undefined

/** The time of one that waits begins with the first look at it. */
export const beginVoucher = (bounty: Bounty, overallSeconds: number): Promise<void> =>
  changeAttempts(async () => {
    if (ofReward(await getRunningVouchers(overallSeconds), bounty.id)) return
    const [next]: RedemptionAttempt[] = await getWaitingRedemptions(bounty.id)
    if (!next) return
    await startVoucher(next.bounty, voucherOf(next))
    await dropAttempt(next)
  })
