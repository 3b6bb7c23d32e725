import type { request } from '../http/request'
import { requestJson } from '../http/requestJson'
import type { LoadFailure, LoadSuccess, Meta, RequestFailure, ResourceCall } from '../types'
import { SUCCESS } from './actions'
import { failure, failureOf } from './failure'

const originOf = (url: string) => /^[a-z]+:\/\/[^/?#]+/i.exec(url)?.[0]

/** A hotspot's page or a half-made answer must not count as "the customer has nothing". */
function isExpected(body: any, { resourceType, isList = false, isNeeded }: NonNullable<ResourceCall['request']>): boolean {
  // `data` may be null: then there is no such record.
  const hasData = typeof body === 'object' && body !== null && 'data' in body
  if (resourceType !== 'JSON') return hasData
  return body === null ? !isNeeded : hasData || (typeof body === 'object' && Array.isArray(body) === isList)
}

/** Sends the call and tells what became of it. A JSON:API record or list stands in `data`. */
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
