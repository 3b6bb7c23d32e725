import type { Reducer } from 'redux'
import type { StoredRecord } from '../types'

const PROBE = '@app/resources/PROBE'
const MARK = Symbol('storage')
const DEPTH = 4

export const isProbe = (action: { type?: unknown }) => action.type === PROBE
/** Reducers return this for the action `PROBE`. It marks the place of a schema's records in the state. */
export const storageMark = (schema: string) => ({ [MARK]: schema })

let paths = new Map<string, string[][]>()

function search(value: any, path: string[]) {
  if (typeof value !== 'object' || value === null || path.length > DEPTH) return
  const schema: string | undefined = value[MARK]
  if (schema !== undefined) paths.set(schema, [...(paths.get(schema) ?? []), path])
  else for (const key of Object.keys(value)) search(value[key], [...path, key])
}

/** Wraps the root reducer, to find out which part of the state contains each schema's records. */
export function withResources<S>(reducer: Reducer<S, any>): Reducer<S, any> {
  let hasProbed = false
  return (state, action) => {
    if (!hasProbed) {
      hasProbed = true
      paths = new Map()
      search(reducer(undefined, { type: PROBE }), [])
    }
    return reducer(state, action)
  }
}

export type Records = Record<string, StoredRecord>

export const storagesOf = (schema: string, state: any): (Records | undefined)[] =>
  (paths.get(schema) ?? []).map(path => path.reduce((value, key) => value?.[key], state))
