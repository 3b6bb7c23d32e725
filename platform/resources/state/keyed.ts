import type { Reducer } from 'redux'
import { CLEAR, EXPIRE, FAILURE, INVALIDATE, REQUEST, SUCCESS } from '../requests/actions'
import type { Id, Meta } from '../types'

export const ALL_KEYS: unique symbol = Symbol('all keys')

const NOTHING = '@app/resources/NOTHING'
const aboutAll = [INVALIDATE, CLEAR, EXPIRE]
const aboutOne = [REQUEST, SUCCESS, FAILURE]

/** Keeps a map when none of its containers has changed. One that would stay empty is not made. */
function reduceAll<C>(state: Record<string, C>, keys: string[], reducerOf: (key: string) => Reducer<C, any>, action: any) {
  const before = (key: string) => entry(state, key) ?? reducerOf(key)(undefined, { type: NOTHING })
  const changed = keys
    .map(key => [key, reducerOf(key)(entry(state, key), action)] as const)
    .filter(([key, next]) => next !== before(key))
  return changed.length ? { ...state, ...Object.fromEntries(changed) } : state
}

/**
 * One container for each key. `keyOf` sees the requests and outcomes of every schema: "" concerns none, `ALL_KEYS`
 * every container there is; any other key has a container of its own, made when something first concerns it.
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

/** The member of a keyed map; names that every record has by itself name nothing. */
export const entry = <C>(map: Record<string, C> | undefined | null, key: unknown): C | undefined =>
  map && Object.hasOwn(map, String(key)) ? map[String(key)] : undefined

/** The value at "address.city" of a record from outside. */
export const readPath = (record: unknown, path: string): any =>
  path.split('.').reduce<any>((inner, name) => (typeof inner === 'object' ? entry(inner, name) : undefined), record)
