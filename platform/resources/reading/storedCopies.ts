import { neverAsked } from '../state/load'
import type { Load } from '../types'

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** What was found stays, whatever became of the loads after it; a load that never found anything counts as never asked. */
const settledLoad = (load: Partial<Load>): Partial<Load> =>
  load.error && !load.changedAt ? neverAsked : { ...load, busy: false, error: false }

/** A stored value without what concerned the last run only: its requests never end, and its failures are to be tried again. */
export function settled<V>(value: V): V {
  if (Array.isArray(value)) return value.map(settled) as V
  if (!isRecord(value)) return value
  const entries = Object.entries(value).map(([key, member]) => [
    key,
    key === '$load' && isRecord(member) ? settledLoad(member) : settled(member),
  ])
  return Object.fromEntries(entries) as V
}
