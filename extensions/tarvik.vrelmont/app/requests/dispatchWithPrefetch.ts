import { type AnyRecord, type Dispatch, type LoadSuccess, loaded, loadFailed, type State } from '@app/resources'
import { getIsInternetAvailable } from '../state/selectors'

export interface PrefetchFailure {
  /** Contains status and parsed body if the server has responded. */
  preFetchError: { message: string; status?: number; response?: unknown }
}
/** The response to a request that was sent while the app's code was still loading. Null in builds that send no such requests. */
export type Prefetch = Promise<AnyRecord & Partial<PrefetchFailure>> | null

/** Puts a plain record into the JSON:API format. */
const wrapped = (schema: string, answer: AnyRecord) => ({ data: { type: schema, id: answer.id ?? 0, attributes: answer } })

/**
 * Returns whether the response can be used. With a `tag`, it must have an id: otherwise it may come from elsewhere, such as the
 * login page of a public Wi-Fi.
 */
const isReadable = (answer: AnyRecord | null, tag: string): answer is AnyRecord =>
  typeof answer === 'object' && answer !== null && (!tag || answer.id !== undefined)

/**
 * Some requests are sent while the app's code is still loading. This puts the response to such a request into the store, as if
 * the request had just been sent.
 */
export const dispatchWithPrefetch =
  (prefetch: Prefetch, schema: string, tag = '', isJsonApi = false) =>
  async (dispatch: Dispatch, getState: () => State): Promise<LoadSuccess> => {
    const answer = await prefetch
    if (!answer?.preFetchError && isReadable(answer, tag))
      return dispatch(loaded(schema, isJsonApi ? wrapped(schema, answer) : answer, tag))
    const { status, response } = answer?.preFetchError ?? {}
    console.log('failed to dispatch prefetch', schema, status ?? '')
    // While the app is offline, the data stored by the last app session must not be marked as failed.
    if (getIsInternetAvailable(getState()) !== true) throw new Error('Internet not available')
    throw dispatch(loadFailed(schema, tag, { status, response }))
  }
