import type { Middleware, UnknownAction } from 'redux'
import type { request } from '../http/request'
import type { LoadFailure, ResourceCall } from '../types'
import { isResourceCall, REQUEST } from './actions'
import { failure } from './failure'
import { send } from './outcome'

let lastRequest = 0

/** Sends resource calls. The result is dispatched through all middleware before the promise settles. */
export const resourceMiddleware =
  (http: typeof request): Middleware =>
  ({ dispatch }) => {
    async function perform(call: ResourceCall) {
      const meta = { ...call.meta, request: ++lastRequest }
      if (!call.request && meta.append) return undefined
      const isAside = call.token !== undefined
      if (!isAside) dispatch({ type: REQUEST, meta })
      const outcome = call.request ? await send(http, call, meta) : failure(meta, 'unregistered')
      if (!isAside) dispatch(outcome as unknown as UnknownAction)
      if ((outcome as LoadFailure).error) throw outcome
      return outcome
    }
    return next => action => {
      if (!isResourceCall(action)) return next(action)
      const result = perform(action)
      // Callers that don't await the promise see the failure in the state, so it must not count as unhandled.
      result.catch(() => {})
      return result
    }
  }
