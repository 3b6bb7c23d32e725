import { safeStorage } from 'brivola.persist/app/safeStorage'

// Tells whether there are any vouchers. Every start loads this file; all other code for vouchers is loaded only when there is one.

const listeners = new Set<() => void>()
/** Returns a function that removes the listener. */
export function onVouchersChanged(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
export const tellVouchersChanged = () => {
  for (const listener of [...listeners]) listener()
}

/** Earlier releases stored a running voucher under the short id of its reward, others of the same reward under `reward:customer`. */
const FORMER_KEY = /^[\w-]+(:[\w-]+)?$/

export async function findFormerVouchers(): Promise<(readonly [key: string, text: string])[]> {
  const keys = (await safeStorage.getAllKeys()).filter(key => FORMER_KEY.test(key))
  const entries = keys.length ? await safeStorage.multiGet(keys) : []
  return entries.flatMap(([key, text]) => (text?.includes('"voucherStart"') ? [[key, text] as const] : []))
}

export const mayHaveVouchers = async (): Promise<boolean> =>
  (await safeStorage.getAllKeys()).some(key => key.startsWith('redeeming:')) || (await findFormerVouchers()).length > 0
