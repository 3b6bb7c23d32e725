import { isRecord } from '../requests/failure'
import { neverRequested } from '../state/load'
import type { Load } from '../types'

const isTime = (value: unknown) => value == null || typeof value === 'number'

/** Returns whether stored data has the expected form. It may be cut off, or an earlier release may have stored something else. */
const isReadable = ({ $load, ids = [], items = [] }: Record<string, any>) =>
  isRecord($load) && isTime($load.changedAt) && isTime($load.expiresAt) && Array.isArray(ids) && Array.isArray(items)

/** Returns the status of stored data after an app start. If all loads have failed so far, resets the status. */
const settledLoad = (load: Partial<Load>): Partial<Load> =>
  load.error && !load.changedAt ? neverRequested : { ...load, busy: false, error: false }

/**
 * Prepares stored data for use after a restart. Resets the status of requests, and leaves out unreadable parts, so that they are
 * loaded again.
 */
export function restoreStored<V>(value: V): V | undefined {
  if (Array.isArray(value)) return value.map(restoreStored) as V
  if (!isRecord(value)) return value
  if ('$load' in value && !isReadable(value)) return undefined
  const entries = Object.entries(value).map(([key, member]) => [
    key,
    key === '$load' ? settledLoad(member) : restoreStored(member),
  ])
  return Object.fromEntries(entries.filter(([, member]) => member !== undefined)) as V
}
