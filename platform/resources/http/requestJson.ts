import { isRecord, requestFailure } from '../requests/failure'
import { readJson } from './readJson'
import { type RequestOptions, request } from './request'

/** Nothing when the text can't be read; an empty one is `null`. */
function parse(text: string): unknown {
  try {
    return text ? readJson(text) : null
  } catch {
    return undefined
  }
}

/** Some refusals come with a good status and tell of the error in their body only. */
const isRefusal = (body: unknown): boolean =>
  isRecord(body) &&
  (body.success === false ||
    body.error === true ||
    (typeof body.error === 'string' && body.error !== '') ||
    (Array.isArray(body.errors) && body.errors.length > 0))

/** The one way to read an answer of the server: its status and JSON. Everything else rejects with a `RequestFailure`. */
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
