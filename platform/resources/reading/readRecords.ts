import { neverRequested } from '../state/load'
import type { Collection, Id, Reference } from '../types'
import { flatten } from './flatRecords'
import { createSources, findRecord, isFresh, type Sources } from './sources'
import { attachStatus, statusOf } from './status'

const read = new WeakMap<object, { value: any; sources: Sources }>()

/**
 * Caches the result of `make` for a list or record in the state (`container`). Calls `make` again if the container or one of its
 * records has changed.
 */
function cached<V extends object>(container: object, state: unknown, make: (sources: Sources) => V): V {
  const known = read.get(container)
  if (known && isFresh(known.sources, state)) return known.value
  const sources = createSources()
  const value = make(sources)
  read.set(container, { value, sources })
  return value
}

const noList: never[] = attachStatus([], neverRequested)
const noRecord = {}

export function readRecord<R = any>(schema: string, id: Id, state: unknown): R | undefined {
  const sources = createSources()
  const record = findRecord(schema, id, state, sources)
  return record && (flatten(record, state, sources) as R)
}

export function readList<R = any>(collection: Collection | undefined, state: unknown): R[] {
  if (!collection) return noList
  return cached(collection, state, sources => {
    const records = collection.ids.flatMap(id => {
      const record = findRecord(collection.schema, id, state, sources)
      return record ? [flatten(record, state, sources)] : []
    })
    return attachStatus(records, statusOf(collection), collection)
  }) as R[]
}

/** Returns the record to which a reference points, or an empty object if there is none. */
export function readOne<R = any>(reference: Reference | undefined, state: unknown): R {
  if (!reference) return noRecord as R
  return cached(reference, state, sources => {
    const record = reference.value == null ? undefined : findRecord(reference.schema, reference.value, state, sources)
    const value = record ? { ...flatten(record, state, sources) } : {}
    const load = statusOf(reference)
    return attachStatus(value, { ...load, busy: load.busy || record?.$load?.busy || false }, reference)
  }) as R
}
