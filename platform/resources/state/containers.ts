import type { Reducer } from 'redux'
import { CLEAR, EXPIRE, FAILURE, INVALIDATE, isLoadSuccess, REQUEST, SUCCESS } from '../requests/actions'
import type { Answer, Collection, Id, Load, Meta, Options, Reference, StoredRecord } from '../types'
import { keepEqual } from './keepEqual'
import { entry } from './keyed'
import { isCurrent, neverRequested, reduceLoad } from './load'
import { isProbe, storageMark } from './storages'

/** Returns the records in a response as a list, even if it contains only one. Leaves out null. */
const listOf = (data: any): any[] => [data].flat().filter(record => typeof record === 'object' && record !== null)

/** Returns whether an action changes the data that was loaded with this schema and tag. */
function concerns(action: any, schema: string, tag: string): boolean {
  switch (action.type) {
    case REQUEST:
    case SUCCESS:
    case FAILURE:
      return action.meta.schema === schema && action.meta.tag === tag && action.meta.operation === 'find'
    case INVALIDATE:
      return action.except ? !action.except.includes(schema) : action.schema === schema
    case CLEAR:
      return action.schema === schema && (action.tag === undefined || action.tag === tag)
    default:
      return action.type === EXPIRE
  }
}

/**
 * Creates a reducer that stores the loaded data of one schema and tag, together with its load status. `fill` puts the data of a
 * successful load into the state.
 */
function container<C extends { $load: Load }>(
  schema: string,
  tag: string,
  options: Options | undefined,
  empty: C,
  fill: (state: C, payload: any, meta: Meta) => Omit<C, '$load'>,
): Reducer<C, any> {
  return (state = empty, action) => {
    if (!concerns(action, schema, tag)) return state
    const $load = reduceLoad(state.$load, action, options)
    if (action.type === CLEAR || (action.isOtherCustomer && options?.isPersonal)) return empty
    if (action.type === SUCCESS && isCurrent(state.$load, action.meta)) {
      return { ...fill(state, action.payload, action.meta), $load } as C
    }
    return $load === state.$load ? state : { ...state, $load }
  }
}

/**
 * Returns the link to the next page. Ignores links to other servers, because the request would send them the customer's token.
 */
const nextLink = (payload: any, origin: string | undefined) => {
  const next = payload?.links?.next
  return typeof next === 'string' && origin && (next === origin || next.startsWith(`${origin}/`)) ? { next } : {}
}

export const collection = (schema: string, tag = '', options?: Options): Reducer<Collection, any> =>
  container<Collection>(
    schema,
    tag,
    options,
    { schema, tag, ids: [], links: {}, params: {}, $load: neverRequested },
    (state, payload, { append, params, origin }) => {
      const found: Id[] = listOf(payload?.data).map(({ id }) => id)
      const ids = append ? [...state.ids, ...found.filter(id => !state.ids.includes(id))] : found
      return { schema, tag, ids, links: nextLink(payload, origin), params }
    },
  )

export const one = (schema: string, tag = '', options?: Options): Reducer<Reference, any> =>
  container<Reference>(schema, tag, options, { schema, tag, value: null, $load: neverRequested }, (_, payload) => ({
    schema,
    tag,
    value: listOf(payload?.data)[0]?.id ?? null,
  }))

/** Returns the members of a plain JSON response, or the attributes of a JSON:API record. */
function membersOf(payload: any, schema: string): object {
  const { data, ...rest } = payload ?? {}
  const isWrapped = data?.type === schema
  const content = isWrapped ? (data.attributes ?? rest) : payload
  return Array.isArray(content) ? { attributes: content } : { ...content }
}

export const answer = (schema: string, options?: Options): Reducer<Answer, any> =>
  container<Answer>(schema, '', options, { $load: neverRequested }, (state, payload) =>
    keepEqual(state, membersOf(payload, schema)),
  )

type Records = Record<string, StoredRecord>

/** Returns false for a mere reference to a record, which only has a type and an id. */
const isResource = (record: any) => record?.id !== undefined && Boolean(record.attributes ?? record.relationships)

function withRecords(state: Records, records: any[]): Records {
  if (!records.length) return state
  const result = { ...state }
  for (const { id, type, attributes, relationships } of records) {
    // The record stays busy if another update of it is in flight.
    const busy = entry(state, id)?.$load?.busy
    result[id] = keepEqual(entry(state, id), {
      id,
      type,
      attributes: attributes ?? {},
      ...(relationships && { relationships }),
      ...(busy && { $load: { busy } }),
    })
  }
  return result
}

/** Removes records that a request has asked for by id, but that the server no longer has, such as a cancelled event. */
function withoutDeleted(state: Records, { meta, payload }: any): Records {
  const asked = meta.params.query?.['filter[id]']
  const isWholeList = Array.isArray(payload?.data) && !payload.links?.next && !meta.append
  if (asked === undefined || !isWholeList) return state
  const found = listOf(payload.data).map(({ id }) => String(id))
  const deleted = String(asked)
    .split(',')
    .filter(id => entry(state, id) && !found.includes(id))
  return deleted.length ? Object.fromEntries(Object.entries(state).filter(([id]) => !deleted.includes(id))) : state
}

/** Marks a record as busy when its update starts (`isRunning`), and removes the mark when the update has ended. */
function marked(state: Records, { id, request }: Meta, isRunning: boolean): Records {
  const record = entry(state, id)
  if (!record || (!isRunning && record.$load?.busy !== request)) return state
  const { $load: _, ...plain } = record
  return { ...state, [id!]: isRunning ? { ...plain, $load: { busy: request! } } : plain }
}

/**
 * Creates a reducer that stores all records of a schema by id. The records come from `find` and `update` requests, and from the
 * `included` records in the responses to other requests.
 */
export const storage = (schema: string): Reducer<Records, any> => {
  const mark = storageMark(schema) as unknown as Records
  return (state = {}, action) => {
    if (isProbe(action)) return mark
    const meta: Meta | undefined = action.meta
    if (!meta) return state
    const isUpdate = meta.operation === 'update' && meta.schema === schema
    if (isUpdate && action.type === REQUEST) return marked(state, meta, true)
    const settledState = isUpdate && (action.type === SUCCESS || action.type === FAILURE) ? marked(state, meta, false) : state
    // The response to a `create` request may contain secrets, such as a token. So it isn't stored, and only the caller receives
    // it.
    if (!isLoadSuccess(action) || action.meta.operation === 'create' || action.meta.isOutdated) return settledState
    const isAsked = action.meta.schema === schema
    const asked = isAsked ? listOf(action.payload?.data) : []
    const included = [action.payload?.included].flat().filter(record => record?.type === schema)
    const known = isAsked ? withoutDeleted(settledState, action) : settledState
    const { updated = [] } = action.meta
    const isOld = ({ id }: StoredRecord) =>
      entry(known, id) !== undefined && updated.some(one => one.schema === schema && String(one.id) === String(id))
    return withRecords(
      known,
      [...included, ...asked].filter(record => isResource(record) && !isOld(record)),
    )
  }
}
