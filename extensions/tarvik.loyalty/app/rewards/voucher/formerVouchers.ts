import { readJson } from '@app/resources'
import { changeAttempts, dropAttempt, storeAttempt } from '../../attempts'
import type { Id, PromoCodeRecord } from '../../records'
import type { RedemptionAttempt } from '../redemption/redemptionAttempt'
import { findFormerVouchers } from './storedVouchers'

interface FormerVoucher {
  /** In whole seconds since 1970. By then, the voucher had been open for `used` seconds. */
  voucherStart: string
  used?: number
  wasSetBack?: boolean
  fetchedBounty?: Partial<PromoCodeRecord>
  shop?: string
  quantity?: number
  userId?: Id
}

function toAttempt(key: string, text: string): RedemptionAttempt {
  const { voucherStart, fetchedBounty = {}, shop, used = 0, ...about } = readJson(text) as FormerVoucher
  const time = Number(voucherStart) * 1000
  const { bounty = { id: key.split(':')[0]! }, variations } = fetchedBounty
  return { ...about, key: `redeeming:${key}:${time}`, bounty, chosen: { shop, variations }, time, used, isPaid: true }
}

/** Converts opened vouchers from the client's former app, and from releases before 26 December 2026, to the current format. */
export async function convertFormerVouchers(): Promise<void> {
  if (!(await findFormerVouchers()).length) return
  await changeAttempts(async () => {
    for (const [key, text] of await findFormerVouchers()) {
      try {
        await storeAttempt(toAttempt(key, text))
      } catch {
        console.warn('A voucher of an earlier release could not be read')
      }
      await dropAttempt({ key })
    }
  })
}
