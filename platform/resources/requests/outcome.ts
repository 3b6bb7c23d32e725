import type { request } from '../http/request'
import { requestJson } from '../http/requestJson'
import type { LoadFailure, LoadSuccess, Meta, RequestFailure, ResourceCall } from '../types'
import { SUCCESS } from './actions'
import { failure, failureOf } from './failure'

const originOf = (url: string) => /^[a-z]+:\/\/[^/?#]+/i.exec(url)?.[0]

/** Returns whether a response is the requested data, and not, for example, a hotspot's login page. */
function isExpected(body: any, { resourceType, isList = false, isNeeded }: NonNullable<ResourceCall['request']>): boolean {
  // `data` is null if the record doesn't exist.
  const hasData = typeof body === 'object' && body !== null && 'data' in body
  if (resourceType !== 'JSON') return hasData
  return body === null ? !isNeeded : hasData || (typeof body === 'object' && Array.isArray(body) === isList)
}

/** Sends a request. Returns the action that stores the response or the error. */
export async function send(http: typeof request, call: ResourceCall, meta: Meta): Promise<LoadSuccess | LoadFailure> {
  const { endpoint, resourceType, isList, isNeeded, ...options } = call.request!
  try {
    const { status, body } = await requestJson(endpoint, options, http)
    if (meta.operation === 'find' && !isExpected(body, call.request!)) return failure(meta, 'unreadable', status, body)
    return { type: SUCCESS, payload: body, meta: { ...meta, origin: originOf(endpoint), response: { status } } }
  } catch (error) {
    return failureOf(meta, error as RequestFailure)
  }
}
