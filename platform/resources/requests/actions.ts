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

/** Puts data into the store as a successful find would. */
export const loaded = (schema: string, payload: unknown, tag = '', params?: Params): LoadSuccess => ({
  type: SUCCESS,
  payload,
  meta: withoutRequest(schema, tag, params),
})

/** Sends a request with the given token instead of the customer's. The answer isn't stored until the caller dispatches `storeAnswer`. */
export const withToken = <Answer>(call: ResourceCall<Answer>, token: string): ResourceCall<Answer> => ({ ...call, token })

/** Stores an answer of `withToken` as the newest one. Older requests still in flight are then ignored. */
export const storeAnswer =
  (answer: LoadSuccess): Thunk<void> =>
  dispatch => {
    dispatch({ type: REQUEST, meta: answer.meta })
    dispatch(answer)
  }

/** Marks loaded data as stale. It stays visible until it is reloaded. */
export const invalidate = (schema: string) => ({ type: INVALIDATE, schema })
/** Empties the schema's containers, or only those with this tag. */
export const clear = (schema: string, tag?: string) => ({ type: CLEAR, schema, tag })
/** Marks expired and failed loads as due, so that visible lists reload. */
export const expireCollections = (): Action => ({ type: EXPIRE })

/**
 * True if an action has one of these types. With the action's creator as type argument, its members are typed too:
 * `hasType<typeof logout>(action, LOGOUT)`. For middleware, which sees every action.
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
