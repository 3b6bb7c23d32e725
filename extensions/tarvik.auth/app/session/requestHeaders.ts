import { randomId } from '@app/device/crypto'
import { getAndroidUserAgent, shouldAddCustomUserAgent } from '@app/device/user-agent'
import { before, priorities, setPriority } from '@app/framework'
import { addRequestHook, isResourceCall } from '@app/resources'
import { getClientId, isApiUrl } from '@app/settings'
import { getAuthHeader } from 'brivola.application/app/customer/apiRequest'
import { getStoredCountry } from 'brivola.application/app/customer/currentCountry'
import { selectors } from 'brivola.i18n/app/state'
import { getStore } from 'brivola.redux/app/store'
import type { Middleware } from 'redux'

const COUNTRY = 'Vrelmont-Country-Code'
const CLIENT = 'Vrelmont-Client-Id'
const IDEMPOTENCY_KEY = 'Idempotency-Key'

const countryHeader = (): Record<string, string> => {
  const code = getStoredCountry()?.cca2
  return code ? { [COUNTRY]: code } : {}
}

/**
 * Adds client, country and language to all API requests. A country or language set by the caller takes precedence.
 *
 * If the connection breaks, most browsers send a request again by themselves. The random key tells the server that it's the same
 * request, so that customers don't pay twice.
 */
export function installRequestHeaders(): () => void {
  const userAgent = getAndroidUserAgent()
  return addRequestHook((url, options) => {
    if (!isApiUrl(url)) return options
    const locale = selectors.getSelectedLocale(getStore().getState())
    const headers = {
      ...countryHeader(),
      ...(locale && { 'Accept-Language': locale }),
      ...options.headers,
      [CLIENT]: getClientId(),
      ...(options.method && options.method !== 'GET' && { [IDEMPOTENCY_KEY]: randomId() }),
      ...(userAgent && shouldAddCustomUserAgent(url) && { 'user-agent': userAgent }),
    }
    return { ...options, headers }
  })
}

/**
 * Adds client, country, language and the customer's token to requests of the resource layer, even before
 * `installRequestHeaders` was called.
 */
export const apiRequestHeadersMiddleware: Middleware =
  ({ getState }) =>
  next =>
  action => {
    if (!isResourceCall(action) || !action.request || !isApiUrl(action.request.endpoint)) return next(action)
    const state = getState()
    const given = action.request.headers
    const language = given['Accept-Language'] || selectors.getSelectedLocale(state)
    const headers = {
      ...given,
      ...(language && { 'Accept-Language': language }),
      Authorization: getAuthHeader(state, action.token),
      [CLIENT]: getClientId(),
      ...countryHeader(),
    }
    return next({ ...action, request: { ...action.request, headers } })
  }
setPriority(apiRequestHeadersMiddleware, before(priorities.NETWORKING))
