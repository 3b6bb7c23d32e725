import type { Reducer } from 'redux'
import type { StoredRecord } from '../types'

const PROBE = '@app/resources/PROBE'
const MARK = Symbol('storage')
const DEPTH = 4

export const isProbe = (action: { type?: unknown }) => action.type === PROBE
/** What a storage answers to the probe: where such a mark turns up in the state, the records of the schema lie. */
export const storageMark = (schema: string) => ({ [MARK]: schema })

let paths = new Map<string, string[][]>()

function search(value: any, path: string[]) {
  if (typeof value !== 'object' || value === null || path.length > DEPTH) return
  const schema: string | undefined = value[MARK]
  if (schema !== undefined) paths.set(schema, [...(paths.get(schema) ?? []), path])
  else for (const key of Object.keys(value)) search(value[key], [...path, key])
}

/** Goes around the root reducer: learns where the storages lie, so that records can be read by their schema. */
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

/** Every storage of a schema in a state. */
export const storagesOf = (schema: string, state: any): (Records | undefined)[] =>
  (paths.get(schema) ?? []).map(path => path.reduce((value, key) => value?.[key], state))
