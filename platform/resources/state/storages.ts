import type { Reducer } from 'redux'
import type { StoredRecord } from '../types'

const PROBE = '@app/resources/PROBE'
const MARK = Symbol('storage')
const DEPTH = 4

export const isProbe = (action: { type?: unknown }) => action.type === PROBE
/** Marks where the state keeps a schema's records. For the action `PROBE`, reducers return this in place of the records. */
export const storageMark = (schema: string) => ({ [MARK]: schema })

let paths = new Map<string, string[][]>()

function search(value: any, path: string[]) {
  if (typeof value !== 'object' || value === null || path.length > DEPTH) return
  const schema: string | undefined = value[MARK]
  if (schema !== undefined) paths.set(schema, [...(paths.get(schema) ?? []), path])
  else for (const key of Object.keys(value)) search(value[key], [...path, key])
}

/** Wraps the root reducer. On the first action, finds out where in the state the records of each schema are stored. */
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
