import { safeStorage } from 'brivola.persist/app/safeStorage'

// Finds out whether there are any vouchers. Every start loads this file, and the rest of the code for vouchers only if needed.

const listeners = new Set<() => void>()
/** Returns a function that removes the listener. */
export function onVouchersChanged(listener: () => void): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
export const tellVouchersChanged = () => {
  for (const listener of [...listeners]) listener()
}

/**
 * Earlier releases stored the first running voucher of a reward under the reward's id, and further ones under `reward:customer`.
 */
const FORMER_KEY = /^[\w-]+(:[\w-]+)?$/

export async function findFormerVouchers(): Promise<(readonly [key: string, text: string])[]> {
  const keys = (await safeStorage.getAllKeys()).filter(key => FORMER_KEY.test(key))
  const entries = keys.length ? await safeStorage.multiGet(keys) : []
  return entries.flatMap(([key, text]) => (text?.includes('"voucherStart"') ? [[key, text] as const] : []))
}

export const mayHaveVouchers = async (): Promise<boolean> =>
  (await safeStorage.getAllKeys()).some(key => key.startsWith('redeeming:')) || (await findFormerVouchers()).length > 0
