import { neverRequested } from '../state/load'
import type { Load } from '../types'

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isTime = (value: unknown) => value == null || typeof value === 'number'

/** An earlier release may have stored something else under the same name, and a stored text may be cut off. */
const isReadable = ({ $load, ids = [], items = [] }: Record<string, any>) =>
  isRecord($load) && isTime($load.changedAt) && isTime($load.expiresAt) && Array.isArray(ids) && Array.isArray(items)

/** Keeps found data, even if later loads have failed. A load that never succeeded counts as never requested. */
const settledLoad = (load: Partial<Load>): Partial<Load> =>
  load.error && !load.changedAt ? neverRequested : { ...load, busy: false, error: false }

/**
 * Prepares a stored value for this run: no request is in flight any more, and failed loads may be retried. Unreadable parts are
 * left out, so that they are loaded again.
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
