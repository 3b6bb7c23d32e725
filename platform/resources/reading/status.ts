import { neverRequested } from '../state/load'
import type { Load } from '../types'

/** The load status of each value. Stored separately, so that copies and JSON of the value don't contain it. */
const loads = new WeakMap<object, Load>()
const containers = new WeakMap<object, object>()

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null

/** Returns whether a load status has all fields. While a record is being updated, its status only has `busy`. */
const isWhole = (load: Partial<Load>): load is Load => 'initialized' in load

export function attachStatus<V extends object>(value: V, load: Load, container?: object): V {
  loads.set(value, load)
  if (container) containers.set(value, container)
  return value
}

/** Returns the load status of a value from the store. A value without a status counts as never requested. */
export function statusOf(value: unknown): Load {
  if (!isObject(value)) return neverRequested
  const status = (value as { $load?: Partial<Load> }).$load
  return loads.get(value) ?? (status && !isWhole(status) ? { ...neverRequested, ...status } : (status ?? neverRequested))
}

/** Returns whether a value has a load status. Copies made with `filter` or `map` have lost it: see `copyStatus`. */
export const hasStatus = (value: unknown): boolean => isObject(value) && ('$load' in value || loads.has(value))

/** Returns the part of the state from which a value was read. */
export function containerOf(value: unknown): object | undefined {
  if (!isObject(value)) return undefined
  return '$load' in value ? value : containers.get(value)
}

/** Passes a list's load status on to a copy, for example a filtered list. */
export const copyStatus = <V extends object>(from: object, to: V): V => attachStatus(to, statusOf(from), containerOf(from))
