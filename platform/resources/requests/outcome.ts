import type { request } from '../http/request'
import type { LoadFailure, LoadSuccess, Meta, ResourceCall } from '../types'
import { SUCCESS } from './actions'
import { failure } from './failure'

const originOf = (url: string) => /^[a-z]+:\/\/[^/?#]+/i.exec(url)?.[0]

/** Nothing when the text can't be read; an empty one is `null`. */
function parse(text: string): any {
  try {
    return text ? JSON.parse(text) : null
  } catch {
    return undefined
  }
}

/** Only a 2xx status with a readable body is an answer. */
export async function send(http: typeof request, call: ResourceCall, meta: Meta): Promise<LoadSuccess | LoadFailure> {
  const { endpoint, resourceType, ...options } = call.request!
  let status: number
  let text: string
  try {
    const response = await http(endpoint, options)
    status = response.status
    text = await response.text()
  } catch (error) {
    return failure(meta, (error as Error)?.name === 'AbortError' ? 'timeout' : 'network')
  }
  const body = parse(text)
  if (status < 200 || status > 299) return failure(meta, 'refused', status, body)
  const needsData = meta.operation === 'find' && resourceType !== 'JSON'
  if (body === undefined || (needsData && body?.data === undefined)) return failure(meta, 'unreadable', status, body)
  return { type: SUCCESS, payload: body, meta: { ...meta, origin: originOf(endpoint), response: { status } } }
}
