import { type Records, storagesOf } from '../state/storages'
import type { Id, StoredRecord } from '../types'

/** The records from which a cached value was made. When one of them changes, the value must be made again. */
export interface Sources {
  schemas: Map<string, { storages: (Records | undefined)[]; records: Map<Id, StoredRecord | undefined> }>
  /** True if a record was left out because it contains itself. */
  isCircular: boolean
}

export const createSources = (): Sources => ({ schemas: new Map(), isCircular: false })

const stored = (storages: (Records | undefined)[], id: Id): StoredRecord | undefined =>
  storages.find(records => records && Object.hasOwn(records, id))?.[id]

/** Finds a record in the state, and notes it in `sources`, so that cached results are renewed when the record changes. */
export function findRecord(schema: string, id: Id, state: unknown, sources: Sources): StoredRecord | undefined {
  let source = sources.schemas.get(schema)
  if (!source) {
    source = { storages: storagesOf(schema, state), records: new Map() }
    sources.schemas.set(schema, source)
  }
  const record = stored(source.storages, id)
  source.records.set(id, record)
  return record
}

/** Returns whether no record in `sources` has changed. Skips the records of unchanged storages. */
export function isFresh(sources: Sources, state: unknown): boolean {
  for (const [schema, source] of sources.schemas) {
    const storages = storagesOf(schema, state)
    if (storages.every((records, i) => records === source.storages[i])) continue
    for (const [id, record] of source.records) if (stored(storages, id) !== record) return false
    source.storages = storages
  }
  return true
}

export function addSources(to: Sources, from: Sources): void {
  to.isCircular ||= from.isCircular
  for (const [schema, { storages, records }] of from.schemas) {
    const source = to.schemas.get(schema) ?? { storages, records: new Map() }
    to.schemas.set(schema, source)
    for (const [id, record] of records) source.records.set(id, record)
  }
}
