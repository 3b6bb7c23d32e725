import { neverAsked } from '../state/load'
import type { Load } from '../types'

/** The status travels beside a value: loops, spreading, JSON and comparisons do not see it. */
const loads = new WeakMap<object, Load>()
const containers = new WeakMap<object, object>()

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

/** A record that is being updated carries its busy mark only. */
const isWhole = (load: Partial<Load>): load is Load => 'initialized' in load

export function attachStatus<V extends object>(value: V, load: Load, container?: object): V {
  loads.set(value, load)
  if (container) containers.set(value, container)
  return value
}

/** Of whatever a reader gave, or of the container itself; nothing at all counts as never asked. */
export function statusOf(value: unknown): Load {
  if (!isObject(value)) return neverAsked
  const own = (value as { $load?: Partial<Load> }).$load
  return loads.get(value) ?? (own && !isWhole(own) ? { ...neverAsked, ...own } : (own ?? neverAsked))
}

/** Whether a reader gave this value; one made from it by `filter` or `map` knows nothing of its load. */
export const hasStatus = (value: unknown): boolean => isObject(value) && ('$load' in value || loads.has(value))

/** The container behind a value: it knows the next page. */
export function containerOf(value: unknown): object | undefined {
  if (!isObject(value)) return undefined
  return '$load' in value ? value : containers.get(value)
}

/** For a value made from another: filtered, grouped or completed. */
export const copyStatus = <V extends object>(from: object, to: V): V => attachStatus(to, statusOf(from), containerOf(from))
