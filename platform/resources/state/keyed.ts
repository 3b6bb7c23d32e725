import type { Reducer } from 'redux'
import { CLEAR, EXPIRE, FAILURE, INVALIDATE, REQUEST, SUCCESS } from '../requests/actions'
import type { Id, Meta } from '../types'

export const ALL_KEYS: unique symbol = Symbol('all keys')

const NOTHING = '@app/resources/NOTHING'
const aboutAll = [INVALIDATE, CLEAR, EXPIRE]
const aboutOne = [REQUEST, SUCCESS, FAILURE]

/** Updates the entries with these keys. Returns the same object if nothing has changed. */
function reduceAll<C>(state: Record<string, C>, keys: string[], reducerOf: (key: string) => Reducer<C, any>, action: any) {
  const before = (key: string) => entry(state, key) ?? reducerOf(key)(undefined, { type: NOTHING })
  const changed = keys
    .map(key => [key, reducerOf(key)(entry(state, key), action)] as const)
    .filter(([key, next]) => next !== before(key))
  return changed.length ? { ...state, ...Object.fromEntries(changed) } : state
}

/**
 * Creates a reducer with a separate entry for each key, for example a list for each shop. `create` returns the reducer of an
 * entry. `keyOf` is called for every request and every result. It returns the key of the entry to update, "" for no entry, or
 * `ALL_KEYS` for all entries.
 */
export function keyed<C>(
  keyOf: (action: { meta: Meta }) => Id | undefined | typeof ALL_KEYS,
  create: (key: string) => Reducer<C, any>,
): Reducer<Record<string, C>, any> {
  const reducers = new Map<string, Reducer<C, any>>()
  const reducerOf = (key: string) => {
    if (!reducers.has(key)) reducers.set(key, create(key))
    return reducers.get(key)!
  }
  return (state = {}, action) => {
    if (!aboutAll.includes(action.type) && !aboutOne.includes(action.type)) return state
    const key = aboutAll.includes(action.type) ? ALL_KEYS : keyOf(action)
    if (key === '') return state
    const keys = key === ALL_KEYS ? Object.keys(state) : [String(key)]
    return reduceAll(state, keys, reducerOf, action)
  }
}

/** Returns the member of a record with this key, or undefined. Ignores inherited members such as "constructor". */
export const entry = <C>(map: Record<string, C> | undefined | null, key: unknown): C | undefined =>
  map && Object.hasOwn(map, String(key)) ? map[String(key)] : undefined

/** Returns a nested member of untyped data. `path` is, for example, "address.city". */
export const readPath = (record: unknown, path: string): any =>
  path.split('.').reduce<any>((inner, name) => (typeof inner === 'object' ? entry(inner, name) : undefined), record)
