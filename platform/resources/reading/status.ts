import { neverAsked } from '../state/load'
import type { Load } from '../types'

/** The status travels beside a value: loops, spreading, JSON and comparisons do not see it. */
const loads = new WeakMap<object, Load>()
const containers = new WeakMap<object, object>()

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

export function attachStatus<V extends object>(value: V, load: Load, container?: object): V {
  loads.set(value, load)
  if (container) containers.set(value, container)
  return value
}

/** Of whatever a reader gave, or of the container itself; nothing at all counts as never asked. */
export function statusOf(value: unknown): Load {
  if (!isObject(value)) return neverAsked
  const own = (value as { $load?: Partial<Load> }).$load
  return loads.get(value) ?? (own ? { ...neverAsked, ...own } : neverAsked)
}

/** The container behind a value: it knows the next page. */
export const containerOf = (value: object): object | undefined => ('$load' in value ? value : containers.get(value))

/** For a value made from another: filtered, grouped or completed. */
export const copyStatus = <V extends object>(from: object, to: V): V => attachStatus(to, statusOf(from), containerOf(from))
