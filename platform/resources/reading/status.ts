import { neverRequested } from '../state/load'
import type { Load } from '../types'

/** Load statuses by value. They aren't members of the values, so loops, spreading, JSON and comparisons ignore them. */
const loads = new WeakMap<object, Load>()
const containers = new WeakMap<object, object>()

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

/** The status of a record that is being updated only has `busy`. */
const isWhole = (load: Partial<Load>): load is Load => 'initialized' in load

export function attachStatus<V extends object>(value: V, load: Load, container?: object): V {
  loads.set(value, load)
  if (container) containers.set(value, container)
  return value
}

/** Returns the load status of a value or of its container. Without one, the value counts as never requested. */
export function statusOf(value: unknown): Load {
  if (!isObject(value)) return neverRequested
  const own = (value as { $load?: Partial<Load> }).$load
  return loads.get(value) ?? (own && !isWhole(own) ? { ...neverRequested, ...own } : (own ?? neverRequested))
}

/** True if the value comes from a reader. Copies made by `filter` or `map` have lost their load status. */
export const hasStatus = (value: unknown): boolean => isObject(value) && ('$load' in value || loads.has(value))

/** Returns the container that a value was read from. It knows the link to the next page. */
export function containerOf(value: unknown): object | undefined {
  if (!isObject(value)) return undefined
  return '$load' in value ? value : containers.get(value)
}

/** Gives a filtered, grouped or extended copy the load status of the original. */
export const copyStatus = <V extends object>(from: object, to: V): V => attachStatus(to, statusOf(from), containerOf(from))
