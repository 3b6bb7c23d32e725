import { type AnyRecord, isBusy, isError, isInitialized, kindOf, request } from '@app/resources'
import { delay } from '../device/timing'

export const isSuccessful = ({ status }: { status: number }): boolean => status >= 200 && status <= 299

interface ResolvedResponse {
  response: Response
  responseJson: AnyRecord
}

/** The answer with its JSON. Rejects with the response when it is no JSON, and on a refusal when `rejectOnError` is set. */
export async function resolveResponse(response: Response, rejectOnError = false): Promise<ResolvedResponse> {
  const isJson = response.headers.get('content-type')?.includes('application/json') ?? false
  if (!isJson) throw response
  const resolved = { response, responseJson: await response.json() }
  if (rejectOnError && !isSuccessful(response)) throw resolved
  return resolved
}

/** Tries again after a pause. Never rejects: the last failure is the result. */
export async function fetchWithRetry(
  url: string,
  options?: Parameters<typeof request>[1],
  retries = 1,
  pauseMs = 300,
  handle?: (response: Response) => unknown,
): Promise<unknown> {
  try {
    const response = await request(url, options)
    if (handle) return await handle(response)
    if (isSuccessful(response)) return response
    throw response
  } catch (failure) {
    console.warn('fetchWithRetry -> Error occurred while fetching resource', kindOf(failure))
    if (retries <= 0) return failure
    await delay(pauseMs / 1000)
    return fetchWithRetry(url, options, retries - 1, pauseMs, handle)
  }
}

/** "page=2&size=10", in the order of the record; empty for what is no record. */
export function getQueryParams(params: unknown = {}): string {
  if (typeof params !== 'object' || params === null) return ''
  return Object.entries(params)
    .map(pair => pair.map(part => encodeURIComponent(String(part))).join('='))
    .join('&')
}

/** False only once it is known that there is nothing to show. */
export const isCollectionValid = (collection: readonly unknown[]): boolean =>
  isBusy(collection) || !(isInitialized(collection) || isError(collection)) || collection.length > 0
