import { network } from '@app/device/network'
import { isRecord, requestFailure } from '../requests/failure'
import { readJson } from './readJson'
import { type RequestOptions, request } from './request'

/** Parses the text of a response. Returns `undefined` if it isn't JSON, and `null` if it is empty. */
function parse(text: string): unknown {
  try {
    return text ? readJson(text) : null
  } catch {
    return undefined
  }
}

/** Returns whether a response contains an error. Some servers send errors with a success status such as 200. */
const isErrorResponse = (body: unknown): boolean =>
  isRecord(body) &&
  (body.success === false ||
    body.error === true ||
    (typeof body.error === 'string' && body.error !== '') ||
    (Array.isArray(body.errors) && body.errors.length > 0))

/** Requests JSON. Rejects with a `RequestFailure` if there is no response, if it is an error, or if it isn't JSON. */
export async function requestJson(
  url: string,
  options?: RequestOptions,
  http = request,
): Promise<{ status: number; body: unknown }> {
  // If the connection breaks during the request, the server may have received it.
  const wasOffline = network.isOffline()
  let status: number
  let text: string
  try {
    const response = await http(url, options)
    status = response.status
    text = await response.text()
  } catch (error) {
    if ((error as Error)?.name === 'AbortError') throw requestFailure('timeout')
    throw requestFailure(wasOffline && network.isOffline() ? 'offline' : 'network')
  }
  const body = parse(text)
  if (status < 200 || status > 299 || isErrorResponse(body)) throw requestFailure('refused', status, body)
  if (body === undefined) throw requestFailure('unreadable', status)
  return { status, body }
}
