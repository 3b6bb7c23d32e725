import type { Action } from 'redux'
import type { FAILURE, SUCCESS } from './requests/actions'

export type Id = string | number

export interface Params {
  query?: Record<string, unknown>
  [name: string]: unknown
}

export interface RequestDescription {
  /** A template: `{name}` is one path segment, `{?query*}` and `{query*}` stand for the members of `params.query`. */
  endpoint: string
  /** Applies to all operations, so a find may be a POST. */
  method?: string
  headers?: Record<string, string>
  /** Plain JSON. Without it, JSON:API. */
  resourceType?: 'JSON'
  /** For plain JSON: finds must return a list. Without it, they must return a record. */
  isList?: boolean
  /** For plain JSON: an empty answer counts as a failure, because the app needs the data. */
  isNeeded?: boolean
}

export type Operation = 'find' | 'create' | 'update'

export interface Resource {
  schema: string
  request: RequestDescription
  /** Overrides `request` for one operation. Headers are merged. */
  actions?: Partial<Record<Operation, { request: Partial<RequestDescription> }>>
}

export interface Meta {
  schema: string
  tag: string
  operation: Operation
  params: Params
  /** True for a next page, whose records are appended. */
  append: boolean
  /** The record being updated. */
  id?: Id
  /** Number of the request. Missing if the data didn't come from one. */
  request?: number
  /** Origin of the answer. Next pages must have the same one. */
  origin?: string
  response?: { status: number }
}

export interface ResourceCall<Answer = any> extends Action {
  /** Never set. Gives the compiler the type of the answer. */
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
  /** Replaces the token of the signed-in customer: see `withToken`. */
  token?: string
}

export interface LoadSuccess<P = any> extends Action<typeof SUCCESS> {
  /** The parsed answer, unchanged. */
  payload: P
  meta: Meta
}

/** A JSON:API answer with a single record. */
export interface OneRecord<Attributes> {
  data?: { id?: Id; attributes?: Partial<Attributes> }
}

export type FailureReason = 'refused' | 'unreadable' | 'network' | 'timeout' | 'unregistered'

/** The error with which every failed request rejects, also outside the resource layer. */
export interface RequestFailure {
  error: true
  status?: number
  /** A message from the server, which is shown unchanged. */
  message?: string
  payload: { status?: number; response?: unknown; reason: FailureReason }
}

export interface LoadFailure extends Action<typeof FAILURE>, RequestFailure {
  meta: Meta
}

/** A function to dispatch. The dispatch returns its result. */
export type Thunk<R = unknown> = (dispatch: Dispatch, getState: () => State) => R

/** The type of `dispatch` in components, thunks and middleware. */
export interface Dispatch {
  <R>(thunk: Thunk<R>): R
  <Answer>(call: ResourceCall<Answer>): Promise<LoadSuccess<Answer>>
  /** For values that may be a call or a thunk. */
  (work: ResourceCall | Thunk): unknown
  <A extends Action>(action: A): A
}

/** The state of the store. Extensions add their slices, so that a misspelt slice name doesn't compile. */
// biome-ignore lint/suspicious/noEmptyInterface: extensions add members
export interface State {}

export type PartReducer<Part> = (state: Part | undefined, action: any) => Part

export interface Load {
  /** The number of the request in flight. */
  busy: number | false
  initialized: boolean
  valid: boolean
  error: boolean
  changedAt: number | null
  expiresAt: number | null
}

/** Server data without a type. Check every member before use. */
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
  /** Seconds. Without it, the data never expires. */
  expirationTime?: number
}
