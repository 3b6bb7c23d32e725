import { neverAsked } from '../state/load'
import { type Records, storagesOf } from '../state/storages'
import type { Collection, Id, Load, Reference, StoredRecord } from '../types'
import { attachStatus, statusOf } from './status'

type FlatRecord = { id: Id; type: string; [member: string]: any }

/** What a value was made of: the storages as they were, and each record in them. */
interface Source {
  schema: string
  storages: (Records | undefined)[]
  records: Map<Id, StoredRecord | undefined>
}
type Sources = Map<string, Source>

const isThere: Load = { ...neverAsked, initialized: true, valid: true }

const stored = (storages: (Records | undefined)[], id: Id): StoredRecord | undefined =>
  storages.find(records => records && Object.hasOwn(records, id))?.[id]

/** Looks a record up and remembers that it was looked at. */
function look(schema: string, id: Id, state: unknown, sources: Sources): StoredRecord | undefined {
  let source = sources.get(schema)
  if (!source) {
    source = { schema, storages: storagesOf(schema, state), records: new Map() }
    sources.set(schema, source)
  }
  const record = stored(source.storages, id)
  source.records.set(id, record)
  return record
}

/** True while none of the records has changed. An unchanged storage answers for all of its records at once. */
function isFresh(sources: Sources, state: unknown): boolean {
  for (const source of sources.values()) {
    const storages = storagesOf(source.schema, state)
    if (storages.every((records, i) => records === source.storages[i])) continue
    for (const [id, record] of source.records) if (stored(storages, id) !== record) return false
    source.storages = storages
  }
  return true
}

const flatRecords = new WeakMap<StoredRecord, { value: FlatRecord; sources: Sources }>()

const isIdentifier = (data: any): data is { type: string; id: Id } => data?.type !== undefined && data.id !== undefined

function related(data: any, state: unknown, path: StoredRecord[], sources: Sources): any {
  if (Array.isArray(data)) return data.map(item => related(item, state, path, sources)).filter(item => item !== undefined)
  if (!isIdentifier(data)) return data ?? undefined
  const record = look(data.type, data.id, state, sources)
  // A record that leads back to itself would have no end.
  return record && !path.includes(record) ? flatten(record, state, path, sources) : undefined
}

function build(record: StoredRecord, state: unknown, path: StoredRecord[], sources: Sources): FlatRecord {
  const value: FlatRecord = { id: record.id, type: record.type, ...record.attributes }
  for (const [name, relationship] of Object.entries(record.relationships ?? {})) {
    const records = related(relationship?.data, state, [...path, record], sources)
    if (records !== undefined) value[name] = records
  }
  return attachStatus(value, record.$load ? { ...isThere, ...record.$load } : isThere)
}

const addSources = (to: Sources, from: Sources) => {
  for (const { schema, storages, records } of from.values()) {
    const source = to.get(schema) ?? { schema, storages, records: new Map() }
    to.set(schema, source)
    for (const [id, record] of records) source.records.set(id, record)
  }
}

/** The record with its attributes and related records side by side; the same one while none of them has changed. */
function flatten(record: StoredRecord, state: unknown, path: StoredRecord[], sources: Sources): FlatRecord {
  const known = flatRecords.get(record)
  if (known && isFresh(known.sources, state)) {
    addSources(sources, known.sources)
    return known.value
  }
  const own: Sources = new Map()
  const value = build(record, state, path, own)
  // Inside another record a circle may have been cut short: only a record read by itself is complete.
  if (!path.length) flatRecords.set(record, { value, sources: own })
  addSources(sources, own)
  return value
}

const read = new WeakMap<object, { value: any; sources: Sources }>()

function cached<V extends object>(container: object, state: unknown, make: (sources: Sources) => V): V {
  const known = read.get(container)
  if (known && isFresh(known.sources, state)) return known.value
  const sources: Sources = new Map()
  const value = make(sources)
  read.set(container, { value, sources })
  return value
}

export function readRecord<R = any>(schema: string, id: Id, state: unknown): R | undefined {
  const record = stored(storagesOf(schema, state), id)
  return record && (flatten(record, state, [], new Map()) as R)
}

const noList: never[] = []
const noRecord = {}

/** The records of a list, the same one while neither the list nor any of its records has changed. */
export function readList<R = any>(collection: Collection | undefined, state: unknown): R[] {
  if (!collection) return noList
  return cached(collection, state, sources => {
    const records = collection.ids.flatMap(id => {
      const record = look(collection.schema, id, state, sources)
      return record ? [flatten(record, state, [], sources)] : []
    })
    return attachStatus(records, collection.$load, collection)
  }) as R[]
}

/** One record; an empty one while there is none. */
export function readOne<R = any>(reference: Reference | undefined, state: unknown): R {
  if (!reference) return noRecord as R
  return cached(reference, state, sources => {
    const record = reference.value === null ? undefined : look(reference.schema, reference.value, state, sources)
    const value = record ? { ...flatten(record, state, [], sources) } : {}
    const load = statusOf(reference)
    return attachStatus(value, { ...load, busy: load.busy || record?.$load?.busy || false }, reference)
  }) as R
}
