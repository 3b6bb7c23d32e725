import type { Action } from 'redux'
import type { LoadFailure, LoadSuccess, Meta, Params, ResourceCall, Thunk } from '../types'

export const CALL = '@app/resources/CALL'
export const REQUEST = '@app/resources/REQUEST'
export const SUCCESS = '@app/resources/SUCCESS'
export const FAILURE = '@app/resources/FAILURE'
export const INVALIDATE = '@app/resources/INVALIDATE'
export const CLEAR = '@app/resources/CLEAR'
export const EXPIRE = '@app/resources/EXPIRE'

export const withoutRequest = (schema: string, tag: string, params: Params = {}): Meta => ({
  schema,
  tag,
  operation: 'find',
  params,
  append: false,
})

/** Puts data into the store, as if it had just been loaded from the server. */
export const loaded = (schema: string, payload: unknown, tag = '', params?: Params): LoadSuccess => ({
  type: SUCCESS,
  payload,
  meta: withoutRequest(schema, tag, params),
})

/**
 * Sends a request with another token than the signed-in customer's. The response isn't stored unless the caller dispatches
 * `storeAnswer`.
 */
export const withToken = <Answer>(call: ResourceCall<Answer>, token: string): ResourceCall<Answer> => ({ ...call, token })

/**
 * Stores the response to a request made with `withToken`. From then on, responses to older requests for the same data are
 * ignored.
 */
export const storeAnswer =
  (answer: LoadSuccess): Thunk<void> =>
  dispatch => {
    dispatch({ type: REQUEST, meta: answer.meta })
    dispatch(answer)
  }

/** Marks all loaded data of a schema as stale. It stays visible until it has been reloaded. */
export const invalidate = (schema: string) => ({ type: INVALIDATE, schema })
/** Marks all loaded data as stale, except that of some schemas. `isOtherCustomer` also removes personal data: see `Options`. */
export const invalidateAllExcept = (except: string[], isOtherCustomer = false) => ({ type: INVALIDATE, except, isOtherCustomer })
/** Empties the lists and responses of a schema, or only those with this tag. Records in a `storage` stay. */
export const clear = (schema: string, tag?: string) => ({ type: CLEAR, schema, tag })
/** Makes visible lists reload if their data has expired, or if their last load has failed. */
export const expireCollections = (): Action => ({ type: EXPIRE })

/**
 * Returns whether an action has one of these types. With `hasType<typeof logout>(action, LOGOUT)`, TypeScript also knows the
 * action's members.
 */
export const hasType = <Creator extends (...given: any[]) => Action = () => Action>(
  action: unknown,
  ...types: ReturnType<Creator>['type'][]
): action is ReturnType<Creator> => typeof action === 'object' && action !== null && types.includes((action as Action).type)

export const isResourceCall = (action: unknown): action is ResourceCall => hasType(action, CALL)
export const isLoadSuccess = (action: unknown, schema?: string): action is LoadSuccess =>
  hasType<() => LoadSuccess>(action, SUCCESS) && (schema === undefined || action.meta.schema === schema)
export const isLoadFailure = (action: unknown, schema?: string): action is LoadFailure =>
  hasType<() => LoadFailure>(action, FAILURE) && (schema === undefined || action.meta.schema === schema)
