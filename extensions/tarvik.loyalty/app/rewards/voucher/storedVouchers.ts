import { safeStorage } from 'brivola.persist/app/safeStorage'

// Tells whether there are any vouchers. Every start loads this file; all other code for vouchers is loaded only when there is one.

const listeners = new Set<() => void>()
/** Tells that a voucher has come, begun or ended. The result ends it. */
export function onVouchersChanged(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
export const tellVouchersChanged = () => {
  for (const listener of [...listeners]) listener()
}

/** Vouchers that have begun lie under the short ids of their rewards, and those of others on this phone beside them. */
const VOUCHER_KEY = /^[\w-]+(:[\w-]+)?$/

/** The ids of the rewards that anybody on this phone has a voucher of, also when it is over. */
export async function findStoredVouchers(): Promise<string[]> {
  const keys = (await safeStorage.getAllKeys()).filter(key => VOUCHER_KEY.test(key))
  const entries = keys.length ? await safeStorage.multiGet(keys) : []
  return entries.filter(([, text]) => text?.includes('"voucherStart"')).map(([key]) => key.split(':')[0]!)
}

/** Whether there may be any, those that wait to be opened included. */
export const mayHaveVouchers = async (): Promise<boolean> =>
  (await safeStorage.getAllKeys()).some(key => key.startsWith('redeeming:')) || (await findStoredVouchers()).length > 0
