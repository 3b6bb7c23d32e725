import type { Middleware, UnknownAction } from 'redux'
import type { request } from '../http/request'
import type { LoadFailure, Meta, ResourceCall } from '../types'
import { hasType, INVALIDATE, type invalidate, type invalidateAllExcept, isResourceCall, REQUEST, SUCCESS } from './actions'
import { failure, kindOf } from './failure'
import { send } from './outcome'

let lastRequest = 0

/** Called with the schema of each `invalidate`, after the store has marked its data as stale. */
export const invalidateListeners = new Set<(schema: string) => void>()

/**
 * Sends the request of a resource call, and stores the result before the returned promise settles. Results of calls with their
 * own `token` aren't stored.
 */
export const resourceMiddleware =
  (http: typeof request): Middleware =>
  ({ dispatch }) => {
    /** The number of the last request before `invalidateAllExcept`. */
    let lastOutdated = 0
    /** The updated records, each with the number of the last request that was sent before its update had ended. */
    const updates = new Map<string, { record: Meta; lastOlder: number }>()
    async function perform(call: ResourceCall) {
      const meta = { ...call.meta, request: ++lastRequest }
      if (!call.request && meta.append) return undefined
      const hasOwnToken = call.token !== undefined
      if (!hasOwnToken) dispatch({ type: REQUEST, meta })
      const outcome = call.request ? await send(http, call, meta) : failure(meta, 'unregistered')
      if (!hasOwnToken && meta.request <= lastOutdated) outcome.meta = { ...outcome.meta, isOutdated: true }
      if (meta.operation === 'update' && outcome.type === SUCCESS) {
        updates.set(`${meta.schema} ${meta.id}`, { record: meta, lastOlder: lastRequest })
      } else {
        const updated = [...updates.values()].filter(({ lastOlder }) => meta.request <= lastOlder).map(({ record }) => record)
        if (updated.length) outcome.meta = { ...outcome.meta, updated }
      }
      if (!hasOwnToken) dispatch(outcome as unknown as UnknownAction)
      if ((outcome as LoadFailure).error) {
        // Logged here, because many callers ignore failures.
        console.log(`A request for ${meta.schema} failed:`, kindOf(outcome))
        throw outcome
      }
      return outcome
    }
    return next => action => {
      if (hasType<typeof invalidateAllExcept>(action, INVALIDATE) && action.except) lastOutdated = lastRequest
      if (!isResourceCall(action)) {
        const result = next(action)
        if (hasType<typeof invalidate>(action, INVALIDATE) && action.schema) {
          for (const tell of invalidateListeners) tell(action.schema)
        }
        return result
      }
      const result = perform(action)
      // Many callers ignore the promise and read the failure from the store. This prevents "unhandled rejection" errors.
      result.catch(() => {})
      return result
    }
  }
