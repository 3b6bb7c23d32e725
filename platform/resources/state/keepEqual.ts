import { entry } from './keyed'

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/**
 * Returns the new value, but reuses the old objects for all parts that are equal. So only components whose data has changed
 * render again.
 */
export function keepEqual<V>(old: unknown, value: V): V {
  if (!isObject(old) || !isObject(value) || Array.isArray(old) !== Array.isArray(value)) return value
  const members = Object.entries(value).map(([key, member]) => [key, keepEqual(entry(old, key), member)] as const)
  const isEqual =
    members.length === Object.keys(old).length && members.every(([key, member]) => Object.hasOwn(old, key) && member === old[key])
  if (isEqual) return old as V
  return (Array.isArray(value) ? members.map(([, member]) => member) : Object.fromEntries(members)) as V
}
