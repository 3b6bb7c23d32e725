import { safeStorage } from 'brivola.persist/app/safeStorage'

// Finds out whether the customer has vouchers. Loaded at each app start, unlike the rest of the voucher code.

const listeners = new Set<() => void>()
/** Calls the listener when a voucher is added, opened or used. Returns a function that removes the listener. */
export function onVouchersChanged(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
export const tellVouchersChanged = () => {
  for (const listener of [...listeners]) listener()
}

/**
 * The client's former app, and releases before 26 December 2026, stored an opened voucher under the reward's id, or
 * "reward:customer" if another customer already had a voucher for it. The code that reads these vouchers can be removed when no
 * customer has such a version any more. Otherwise, customers who update lose what they have paid for.
 */
const FORMER_KEY = /^[\w-]+(:[\w-]+)?$/

export async function findFormerVouchers(): Promise<(readonly [key: string, text: string])[]> {
  const keys = (await safeStorage.getAllKeys()).filter(key => FORMER_KEY.test(key))
  const entries = keys.length ? await safeStorage.multiGet(keys) : []
  return entries.flatMap(([key, text]) => (text?.includes('"voucherStart"') ? [[key, text] as const] : []))
}

export const mayHaveVouchers = async (): Promise<boolean> =>
  (await safeStorage.getAllKeys()).some(key => key.startsWith('redeeming:')) || (await findFormerVouchers()).length > 0
