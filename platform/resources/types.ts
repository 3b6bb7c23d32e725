import type { Action } from 'redux'
import type { FAILURE, SUCCESS } from './requests/actions'

export type Id = string | number

export interface Params {
  query?: Record<string, unknown>
  [name: string]: unknown
}

export interface RequestDescription {
  /** A template: `{name}` is one path segment, `{?query*}` and `{query*}` are the members of `params.query`. */
  endpoint: string
  /** Wins for every operation: a find may be a POST. */
  method?: string
  headers?: Record<string, string>
  /** Plain JSON; JSON:API when absent. */
  resourceType?: 'JSON'
  /** Plain JSON: a find answers a list. Without this it answers a record, and a list is no answer. */
  isList?: boolean
  /** Plain JSON: the app can't do without it, so that an answer which holds nothing is none. */
  isNeeded?: boolean
}

export type Operation = 'find' | 'create' | 'update'

export interface Resource {
  schema: string
  request: RequestDescription
  /** Laid over `request`, headers by name. */
  actions?: Partial<Record<Operation, { request: Partial<RequestDescription> }>>
}

export interface Meta {
  schema: string
  tag: string
  operation: Operation
  params: Params
  /** A next page. */
  append: boolean
  /** The record that an update is about. */
  id?: Id
  /** Number of the request; absent without one. */
  request?: number
  /** Where the answer came from: a next page must come from there too. */
  origin?: string
  response?: { status: number }
}

export interface ResourceCall<Answer = any> extends Action {
  /** What its dispatch gives: for the compiler alone. */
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
  /** In place of that of who is signed in: see `aside`. */
  token?: string
}

export interface LoadSuccess<P = any> extends Action<typeof SUCCESS> {
  /** The parsed answer as it came. */
  payload: P
  meta: Meta
}

/** A single record in the form of JSON:API. */
export interface OneRecord<Attributes> {
  data?: { id?: Id; attributes?: Partial<Attributes> }
}

export type FailureReason = 'refused' | 'unreadable' | 'network' | 'timeout' | 'unregistered'

/** How every failed request ends, inside and outside the resource layer. */
export interface RequestFailure {
  error: true
  status?: number
  /** Only when the server sent one: it is shown as it is. */
  message?: string
  payload: { status?: number; response?: unknown; reason: FailureReason }
}

export interface LoadFailure extends Action<typeof FAILURE>, RequestFailure {
  meta: Meta
}

/** An action that is a piece of work: what it gives is what its dispatch gives. */
export type Thunk<R = unknown> = (dispatch: Dispatch, getState: () => State) => R

/** What components, thunks and middleware call. */
export interface Dispatch {
  <R>(thunk: Thunk<R>): R
  <Answer>(call: ResourceCall<Answer>): Promise<LoadSuccess<Answer>>
  /** Where it may be either. */
  (work: ResourceCall | Thunk): unknown
  <A extends Action>(action: A): A
}

/** What the store holds. The app fills it in, so that a misspelt name of a slice does not compile. */
// biome-ignore lint/suspicious/noEmptyInterface: filled in from outside
export interface State {}

/** The reducer of a part of the state, whichever actions it takes. */
export type PartReducer<Part> = (state: Part | undefined, action: any) => Part

/** The load status of a container. */
export interface Load {
  /** The number of the running request. */
  busy: number | false
  initialized: boolean
  valid: boolean
  error: boolean
  changedAt: number | null
  expiresAt: number | null
}

/** What the server has sent and no type describes: whoever reads a member of it makes sure what it is. */
export type AnyRecord = Record<string, any>
/** One of its members. */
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
  /** Seconds; never when absent. */
  expirationTime?: number
}
