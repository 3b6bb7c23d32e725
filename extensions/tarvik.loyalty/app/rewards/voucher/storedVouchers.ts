import { storage } from '@app/device/storage'

/** Vouchers lie under the short ids of their rewards, and those of others on this phone beside them. */
const VOUCHER_KEY = /^[\w-]+(:[\w-]+)?$/

/** The ids of the rewards that anybody on this phone has a voucher of, also when it is over. */
export async function findStoredVouchers(): Promise<string[]> {
  const keys = (await storage.getAllKeys()).filter(key => VOUCHER_KEY.test(key))
  const entries = keys.length ? await storage.multiGet(keys) : []
  return entries.filter(([, text]) => text?.includes('"voucherStart"')).map(([key]) => key.split(':')[0]!)
}
