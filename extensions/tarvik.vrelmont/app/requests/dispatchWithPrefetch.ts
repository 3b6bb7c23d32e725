import { type AnyRecord, type Dispatch, type LoadSuccess, loaded, loadFailed, type State } from '@app/resources'
import { getIsInternetAvailable } from '../state/selectors'

export interface PrefetchFailure {
  /** With the status and the parsed body where the server answered. */
  preFetchError: { message: string; status?: number; response?: unknown }
}
/** The answer to a request that was sent before the app had loaded; null in builds that send none. */
export type Prefetch = Promise<AnyRecord & Partial<PrefetchFailure>> | null

/** A record in the form in which the server would send it as a single resource. */
const wrapped = (schema: string, answer: AnyRecord) => ({ data: { type: schema, id: answer.id ?? 0, attributes: answer } })

/** A single record has an id. Without one, something between app and server has answered in its place. */
const isReadable = (answer: AnyRecord | null, tag: string): answer is AnyRecord =>
  typeof answer === 'object' && answer !== null && (!tag || answer.id !== undefined)

/** Takes the answer to a request that was sent while the app was still loading, as if it had been asked for now. */
export const dispatchWithPrefetch =
  (prefetch: Prefetch, schema: string, tag = '', isJsonApi = false) =>
  async (dispatch: Dispatch, getState: () => State): Promise<LoadSuccess> => {
    const answer = await prefetch
    if (!answer?.preFetchError && isReadable(answer, tag))
      return dispatch(loaded(schema, isJsonApi ? wrapped(schema, answer) : answer, tag))
    const { status, response } = answer?.preFetchError ?? {}
    console.log('failed to dispatch prefetch', schema, status ?? '')
    // Offline, what the last run has stored stays as good as it was.
    if (getIsInternetAvailable(getState()) !== true) throw new Error('Internet not available')
    throw dispatch(loadFailed(schema, tag, { status, response }))
  }
