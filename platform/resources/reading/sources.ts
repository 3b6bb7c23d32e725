import { type Records, storagesOf } from '../state/storages'
import type { Id, StoredRecord } from '../types'

/** What a value was made of: the storages as they were, and each record that was looked up in them. */
export interface Sources {
  schemas: Map<string, { storages: (Records | undefined)[]; records: Map<Id, StoredRecord | undefined> }>
  /** A record led back to itself and was left out there. */
  isCircular: boolean
}

export const noSources = (): Sources => ({ schemas: new Map(), isCircular: false })

const stored = (storages: (Records | undefined)[], id: Id): StoredRecord | undefined =>
  storages.find(records => records && Object.hasOwn(records, id))?.[id]

/** Looks a record up and remembers that it was looked at. */
export function look(schema: string, id: Id, state: unknown, sources: Sources): StoredRecord | undefined {
  let source = sources.schemas.get(schema)
  if (!source) {
    source = { storages: storagesOf(schema, state), records: new Map() }
    sources.schemas.set(schema, source)
  }
  const record = stored(source.storages, id)
  source.records.set(id, record)
  return record
}

/** True while none of the records has changed. An unchanged storage answers for all of its records at once. */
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
