import { neverRequested } from '../state/load'
import type { Id, Load, StoredRecord } from '../types'
import { addSources, createSources, findRecord, isFresh, type Sources } from './sources'
import { attachStatus } from './status'

type FlatRecord = { id: Id; type: string; [member: string]: any }

const loadedStatus: Load = { ...neverRequested, initialized: true, valid: true }

const flatRecords = new WeakMap<StoredRecord, { value: FlatRecord; sources: Sources }>()

const isIdentifier = (data: any): data is { type: string; id: Id } => data?.type !== undefined && data.id !== undefined

function related(data: any, state: unknown, path: StoredRecord[], sources: Sources): any {
  if (Array.isArray(data)) return data.map(item => related(item, state, path, sources)).filter(item => item !== undefined)
  if (!isIdentifier(data)) return data ?? undefined
  const record = findRecord(data.type, data.id, state, sources)
  if (!record) return undefined
  if (!path.includes(record)) return flatten(record, state, sources, path)
  // The record contains itself, directly or through others. It is left out here, because the nesting would never end.
  sources.isCircular = true
  return undefined
}

function build(record: StoredRecord, state: unknown, path: StoredRecord[], sources: Sources): FlatRecord {
  const value: FlatRecord = { id: record.id, type: record.type, ...record.attributes }
  for (const [name, relationship] of Object.entries(record.relationships ?? {})) {
    const records = related(relationship?.data, state, [...path, record], sources)
    if (records !== undefined) value[name] = records
  }
  return attachStatus(value, record.$load ? { ...loadedStatus, ...record.$load } : loadedStatus)
}

/**
 * Returns a record's attributes and related records as one object, which stays the same until one of them changes. Leaves out
 * references back to the records in `path`, because they would nest endlessly.
 */
export function flatten(record: StoredRecord, state: unknown, sources: Sources, path: StoredRecord[] = []): FlatRecord {
  const isOutermost = !path.length
  const known = flatRecords.get(record)
  if (known && (isOutermost || !known.sources.isCircular) && isFresh(known.sources, state)) {
    addSources(sources, known.sources)
    return known.value
  }
  const recordSources = createSources()
  const value = build(record, state, path, recordSources)
  if (isOutermost || !recordSources.isCircular) flatRecords.set(record, { value, sources: recordSources })
  addSources(sources, recordSources)
  return value
}
