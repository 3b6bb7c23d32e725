import {
  isLost,
  isThrottled,
  type RequestFailure,
  type RequestOptions,
  readFailure,
  requestFailure,
  requestJson,
  type State,
} from '@app/resources'
import { API_ENDPOINT, isApiUrl } from '@app/settings'
import { getStore } from 'brivola.redux/app/store'
import { sessionRefused } from './events'
import { getAccessToken } from './selectors'

/** Returns an empty string while nobody is signed in. */
export const getAuthHeader = (state: State, token = getAccessToken(state)): string => (token ? `Token ${token}` : '')

interface ApiRequestOptions extends Pick<RequestOptions, 'method' | 'timeout' | 'signal'> {
  /** Values that are null or undefined are left out. */
  query?: Record<string, string | number | boolean | null | undefined>
  /** Plain objects are sent as JSON. */
  body?: object | FormData
  /** Replaces the signed-in customer's token; `null` sends none. */
  token?: string | null
  /** Set if the response is a list instead of a record. */
  isList?: boolean
}

function addressOf(address: string, query: ApiRequestOptions['query'] = {}): string {
  const parameters = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value!)}`)
  const whole = address.startsWith('/') ? API_ENDPOINT + address : address
  return parameters.length ? `${whole}${whole.includes('?') ? '&' : '?'}${parameters.join('&')}` : whole
}

const authorization = (token?: string | null) =>
  token === undefined ? getAuthHeader(getStore().getState()) : token && `Token ${token}`

/** These statuses mean success, even if the response can't be read. */
const isDone = (status?: number) => status === 201 || status === 204

/** Like `apiRequest`, but also returns the response's status. */
export async function apiAnswer<Answer extends object = Record<string, unknown>>(
  address: string,
  { query, body, token, isList = false, ...options }: ApiRequestOptions = {},
): Promise<{ status: number; content: Answer }> {
  const url = addressOf(address, query)
  if (!isApiUrl(url)) throw requestFailure('unregistered')
  const header = authorization(token)
  const isForm = body instanceof FormData
  const sent = requestJson(url, {
    ...options,
    headers: {
      Accept: 'application/json',
      ...(!isForm && { 'Content-Type': 'application/json' }),
      ...(header && { Authorization: header }),
    },
    body: isForm ? body : body && JSON.stringify(body),
  })
  const answer = await sent.catch((failure: RequestFailure) => {
    if (header && failure.status === 401) getStore().dispatch(sessionRefused())
    if (failure.payload.reason === 'unreadable' && isDone(failure.status)) return { status: failure.status!, body: null }
    throw failure
  })
  // Some successful responses have an empty body. It counts as an empty record or list.
  const content = answer.body ?? (isList ? [] : {})
  if (typeof content !== 'object' || Array.isArray(content) !== isList) throw requestFailure('unreadable', answer.status)
  return { status: answer.status, content: content as Answer }
}

/**
 * Sends a request with the customer's token and returns the response's body. For data that belongs in the store, use resources
 * instead. `address` is a path below the API's root, or a full address from a response, such as the address of the next page.
 * Rejects with a `RequestFailure` if the address is on another server, or if the body is not a record or list as expected.
 */
export const apiRequest = async <Answer extends object = Record<string, unknown>>(
  address: string,
  options?: ApiRequestOptions,
): Promise<Answer> => (await apiAnswer<Answer>(address, options)).content

/**
 * If the server refuses the request, returns the response's body and status instead of rejecting. Without an error code, the body
 * may not say what has happened. So this still rejects if the server is faulty, or has received too many requests.
 */
export async function apiOutcome<Answer extends { success?: boolean }>(request: Promise<Answer>): Promise<Answer> {
  try {
    return await request
  } catch (error) {
    const { reason, status = 0, answer, code } = readFailure<Answer>(error)
    if (reason !== 'refused' || !answer || (!code && (isLost(error) || isThrottled(error)))) throw error
    // With status 200, an error can also be a warning: the request may have succeeded.
    const isRefused = answer.success === false || status >= 400
    return { ...answer, status, success: isRefused ? false : undefined } as unknown as Answer
  }
}

/** For requests that may safely be sent twice. Retries once if it is unclear whether the first request has succeeded. */
export const apiRepeated = <Answer>(request: () => Promise<Answer>): Promise<Answer> =>
  request().catch(error => {
    if (!isLost(error)) throw error
    return request()
  })

/** Deletes something on the server. "Not found" counts as success, because it has already been deleted. */
export async function apiRemoval(request: () => Promise<unknown>): Promise<void> {
  try {
    await apiRepeated(request)
  } catch (error) {
    if (readFailure(error).status !== 404) throw error
  }
}
