import type { request } from '../http/request'
import type { FailureReason, LoadFailure, LoadSuccess, Meta, ResourceCall } from '../types'
import { FAILURE, SUCCESS } from './actions'

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Readers look for the code and the data in either of two places: both are filled up. */
function fillUp(response: unknown) {
  if (!isRecord(response)) return response
  const data = response.data ?? response
  return { ...response, code: response.code ?? (isRecord(data) ? data.code : undefined), data }
}

export function failure(meta: Meta, reason: FailureReason, status?: number, response?: unknown): LoadFailure {
  const message = isRecord(response) && typeof response.message === 'string' ? response.message : undefined
  return {
    type: FAILURE,
    error: true,
    ...(status !== undefined && { status }),
    ...(message && { message }),
    payload: { reason, ...(status !== undefined && { status }), ...(response !== undefined && { response: fillUp(response) }) },
    meta,
  }
}

const originOf = (url: string) => /^[a-z]+:\/\/[^/?#]+/i.exec(url)?.[0]

async function readBody(response: Response): Promise<{ body?: any; unreadable?: boolean }> {
  try {
    const text = await response.text()
    return { body: text ? JSON.parse(text) : null }
  } catch {
    return { unreadable: true }
  }
}

/** Only a 2xx status with a readable body is an answer. */
export async function send(http: typeof request, call: ResourceCall, meta: Meta): Promise<LoadSuccess | LoadFailure> {
  const { endpoint, ...options } = call.request!
  let response: Response
  try {
    response = await http(endpoint, options)
  } catch (error) {
    return failure(meta, (error as Error)?.name === 'AbortError' ? 'timeout' : 'network')
  }
  const { status } = response
  const { body, unreadable } = await readBody(response)
  if (status < 200 || status > 299) return failure(meta, 'refused', status, body)
  const isJsonApiFind = meta.operation === 'find' && options.headers.Accept === 'application/vnd.api+json'
  if (unreadable || (isJsonApiFind && !body?.data)) return failure(meta, 'unreadable', status, body)
  return { type: SUCCESS, payload: body, meta: { ...meta, origin: originOf(endpoint), response: { status } } }
}
