import { neverAsked } from '../state/load'
import type { Load } from '../types'

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

const isTime = (value: unknown) => value == null || typeof value === 'number'

/** What another release has kept under the same name, or half a text, would break whoever reads it. */
const isReadable = ({ $load, ids = [], items = [] }: Record<string, any>) =>
  isRecord($load) && isTime($load.changedAt) && isTime($load.expiresAt) && Array.isArray(ids) && Array.isArray(items)

/** What was found stays, whatever became of the loads after it; a load that never found anything counts as never asked. */
const settledLoad = (load: Partial<Load>): Partial<Load> =>
  load.error && !load.changedAt ? neverAsked : { ...load, busy: false, error: false }

/**
 * A stored value without what concerned the last run only: its requests never end, and its failures are to be tried again.
 * Parts that can't be read are left out, so that they are asked for anew.
 */
export function settled<V>(value: V): V | undefined {
  if (Array.isArray(value)) return value.map(settled) as V
  if (!isRecord(value)) return value
  if ('$load' in value && !isReadable(value)) return undefined
  const entries = Object.entries(value).map(([key, member]) => [key, key === '$load' ? settledLoad(member) : settled(member)])
  return Object.fromEntries(entries.filter(([, member]) => member !== undefined)) as V
}
