import { type AnyRecord, type Dispatch, type LoadSuccess, loaded, loadFailed, type State } from '@app/resources'
import { getIsInternetAvailable } from '../state/selectors'

export interface PrefetchFailure {
  /** Contains status and parsed body if the server has answered. */
  preFetchError: { message: string; status?: number; response?: unknown }
}
/** The answer to a request sent before the app's code had loaded. Null in builds that send none. */
export type Prefetch = Promise<AnyRecord & Partial<PrefetchFailure>> | null

/** Wraps a record the way the server sends a single resource. */
const wrapped = (schema: string, answer: AnyRecord) => ({ data: { type: schema, id: answer.id ?? 0, attributes: answer } })

/** Returns whether the answer is the requested record. One without an id comes from something between app and server, such as a hotspot. */
const isReadable = (answer: AnyRecord | null, tag: string): answer is AnyRecord =>
  typeof answer === 'object' && answer !== null && (!tag || answer.id !== undefined)

/** Puts an early request's answer into the store, as if it had been requested now. */
export const dispatchWithPrefetch =
  (prefetch: Prefetch, schema: string, tag = '', isJsonApi = false) =>
  async (dispatch: Dispatch, getState: () => State): Promise<LoadSuccess> => {
    const answer = await prefetch
    if (!answer?.preFetchError && isReadable(answer, tag))
      return dispatch(loaded(schema, isJsonApi ? wrapped(schema, answer) : answer, tag))
    const { status, response } = answer?.preFetchError ?? {}
    console.log('failed to dispatch prefetch', schema, status ?? '')
    // Offline, the stored data from the last run must not be marked as failed.
    if (getIsInternetAvailable(getState()) !== true) throw new Error('Internet not available')
    throw dispatch(loadFailed(schema, tag, { status, response }))
  }
