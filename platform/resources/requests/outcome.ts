import type { request } from '../http/request'
import { requestJson } from '../http/requestJson'
import type { LoadFailure, LoadSuccess, Meta, RequestFailure, ResourceCall } from '../types'
import { SUCCESS } from './actions'
import { failure, failureOf } from './failure'

const originOf = (url: string) => /^[a-z]+:\/\/[^/?#]+/i.exec(url)?.[0]

/** Sends the call and tells what became of it. A JSON:API record or list stands in `data`. */
export async function send(http: typeof request, call: ResourceCall, meta: Meta): Promise<LoadSuccess | LoadFailure> {
  const { endpoint, resourceType, ...options } = call.request!
  try {
    const { status, body } = await requestJson(endpoint, options, http)
    const needsData = meta.operation === 'find' && resourceType !== 'JSON'
    if (needsData && (body as { data?: unknown } | null)?.data === undefined) return failure(meta, 'unreadable', status, body)
    return { type: SUCCESS, payload: body, meta: { ...meta, origin: originOf(endpoint), response: { status } } }
  } catch (error) {
    return failureOf(meta, error as RequestFailure)
  }
}
