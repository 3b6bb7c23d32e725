import type { Action } from 'redux'
import type { FAILURE, SUCCESS } from './requests/actions'

export type Id = string | number

export interface Params {
  query?: Record<string, unknown>
  [name: string]: unknown
}

export interface RequestDescription {
  /** The address. `{name}` is replaced with a parameter, and `{?query*}` or `{query*}` with all members of `params.query`. */
  endpoint: string
  /** The HTTP method. It applies to all operations, even to loading data. */
  method?: string
  headers?: Record<string, string>
  /** Set this if the server sends plain JSON. By default, it sends JSON:API. */
  resourceType?: 'JSON'
  /** For plain JSON: true if the response must be a list. By default, it must be a record. */
  isList?: boolean
  /** For plain JSON: true if an empty response counts as a failure, because the app needs the data. */
  isNeeded?: boolean
}

export type Operation = 'find' | 'create' | 'update'

export interface Resource {
  schema: string
  request: RequestDescription
  /** Overrides `request` for some operations, such as `create`. Headers are merged. */
  actions?: Partial<Record<Operation, { request: Partial<RequestDescription> }>>
}

export interface Meta {
  schema: string
  tag: string
  operation: Operation
  params: Params
  /** True when loading a next page. Its records are added to the list. */
  append: boolean
  /** Id of the record that is being updated. */
  id?: Id
  /** Number of the request. Missing if the data was put into the store without a request. */
  request?: number
  /** True if `invalidateAllExcept` was dispatched during the request. The response's records may belong to another customer. */
  isOutdated?: true
  /** The records that were updated during the request. The response may still contain their old values. */
  updated?: Pick<Meta, 'schema' | 'id'>[]
  /** Origin of the server that sent the data. A list's next pages are only loaded from this server. */
  origin?: string
  response?: { status: number }
}

export interface ResourceCall<Answer = any> extends Action {
  /** Never set. It only tells the compiler the type of the response. */
  answer?: Answer
  request?: {
    endpoint: string
    method: string
    headers: Record<string, string>
    body?: string
    resourceType?: RequestDescription['resourceType']
    isList?: boolean
    isNeeded?: boolean
  }
  meta: Meta
  /** Sent instead of the signed-in customer's token: see `withToken`. */
  token?: string
}

export interface LoadSuccess<P = any> extends Action<typeof SUCCESS> {
  /** The server's response, parsed with `readJson`. */
  payload: P
  meta: Meta
}

/** A JSON:API response with a single record. */
export interface OneRecord<Attributes> {
  data?: { id?: Id; attributes?: Partial<Attributes> }
}

/** "offline": the device had no connection, neither before nor after the request. */
export type FailureReason = 'refused' | 'unreadable' | 'network' | 'offline' | 'timeout' | 'unregistered'

/** Failed resource calls, `apiRequest` and `requestJson` reject with this error. */
export interface RequestFailure {
  error: true
  status?: number
  /** A message from the server for the customer, who sees it unchanged. */
  message?: string
  payload: { status?: number; response?: unknown; reason: FailureReason }
}

export interface LoadFailure extends Action<typeof FAILURE>, RequestFailure {
  meta: Meta
}

/** A function that can be dispatched. `dispatch` returns the function's result. */
export type Thunk<R = unknown> = (dispatch: Dispatch, getState: () => State) => R

/** The type of `dispatch` in components, thunks and middleware. */
export interface Dispatch {
  <R>(thunk: Thunk<R>): R
  <Answer>(call: ResourceCall<Answer>): Promise<LoadSuccess<Answer>>
  /** For a value that may be either a resource call or a thunk. */
  (work: ResourceCall | Thunk): unknown
  <A extends Action>(action: A): A
}

/**
 * The state of the store. Each extension adds its slice to this type, so that misspelling the name of a slice is a compile error.
 */
// biome-ignore lint/suspicious/noEmptyInterface: extensions add members
export interface State {}

export type PartReducer<Part> = (state: Part | undefined, action: any) => Part

export interface Load {
  /** The number of the request in flight, or false if there is none. */
  busy: number | false
  initialized: boolean
  valid: boolean
  error: boolean
  changedAt: number | null
  expiresAt: number | null
}

/** Data from the server without a known type. Check every member before using it. */
export type AnyRecord = Record<string, any>
export type AnyValue = AnyRecord[string]

export interface StoredRecord {
  id: Id
  type: string
  attributes: AnyRecord
  relationships?: AnyRecord
  $load?: { busy: number }
}

export interface Collection {
  schema: string
  tag: string
  ids: Id[]
  links: { next?: string }
  params: Params
  $load: Load
}

export interface Reference {
  schema: string
  tag: string
  value: Id | null
  $load: Load
}

export type Answer = { $load: Load; [field: string]: any }

export interface Options {
  /** Seconds until the data expires. By default, it never expires. */
  expirationTime?: number
  /** The data belongs to the signed-in customer. Nobody else must see it, not even if their own data can't be loaded. */
  isPersonal?: boolean
}
