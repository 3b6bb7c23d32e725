import { request } from '@app/resources'
import { isSuccessful } from '../responses/resolveResponse'
import { delay } from '../timing/delay'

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
    console.warn('fetchWithRetry -> Error occurred while fetching resource', (failure as Error)?.name ?? '')
    if (retries <= 0) return failure
    await delay(pauseMs / 1000)
    return fetchWithRetry(url, options, retries - 1, pauseMs, handle)
  }
}
