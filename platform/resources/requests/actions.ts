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

/** As a successful find, without a request. */
export const loaded = (schema: string, payload: unknown, tag = '', params?: Params): LoadSuccess => ({
  type: SUCCESS,
  payload,
  meta: withoutRequest(schema, tag, params),
})

/** Asks in the name of who has this token. Only the caller hears of the answer, until he lets the store `take` it. */
export const aside = <Answer>(call: ResourceCall<Answer>, token: string): ResourceCall<Answer> => ({ ...call, token })

/** As if it had been asked for just now: another answer that is still under way comes too late. */
export const take =
  (answer: LoadSuccess): Thunk<void> =>
  dispatch => {
    dispatch({ type: REQUEST, meta: answer.meta })
    dispatch(answer)
  }

/** What is loaded of a schema stays, but is asked for again. */
export const invalidate = (schema: string) => ({ type: INVALIDATE, schema })
/** Without a tag every container of the schema. */
export const clear = (schema: string, tag?: string) => ({ type: CLEAR, schema, tag })
/** Changes the state of what has expired or failed, so that the screens look again. */
export const expireCollections = (): Action => ({ type: EXPIRE })

/**
 * Whether an action is of one of these types, for whoever sees all of them, as middleware does. Named after the function that
 * makes it, as in `hasType<typeof logout>(action, LOGOUT)`, its members are known.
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
