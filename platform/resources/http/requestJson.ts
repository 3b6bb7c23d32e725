import { isRecord, requestFailure } from '../requests/failure'
import { readJson } from './readJson'
import { type RequestOptions, request } from './request'

/** Returns `undefined` for a text that isn't JSON, and `null` for an empty one. */
function parse(text: string): unknown {
  try {
    return text ? readJson(text) : null
  } catch {
    return undefined
  }
}

/** Some servers refuse with a 2xx status and report the error only in the body. */
const isRefusal = (body: unknown): boolean =>
  isRecord(body) &&
  (body.success === false ||
    body.error === true ||
    (typeof body.error === 'string' && body.error !== '') ||
    (Array.isArray(body.errors) && body.errors.length > 0))

/** Requests JSON. Rejects with a `RequestFailure` if there is no answer, a refusal, or no JSON. */
export async function requestJson(
  url: string,
  options?: RequestOptions,
  http = request,
): Promise<{ status: number; body: unknown }> {
  let status: number
  let text: string
  try {
    const response = await http(url, options)
    status = response.status
    text = await response.text()
  } catch (error) {
    throw requestFailure((error as Error)?.name === 'AbortError' ? 'timeout' : 'network')
  }
  const body = parse(text)
  if (status < 200 || status > 299 || isRefusal(body)) throw requestFailure('refused', status, body)
  if (body === undefined) throw requestFailure('unreadable', status)
  return { status, body }
}
