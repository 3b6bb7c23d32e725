import { ageOf } from '@app/device/clock'
import { getAndroidUserAgent, shouldAddCustomUserAgent } from '@app/device/user-agent'
import { type AnyRecord, readFailure, requestJson } from '@app/resources'
import { API_ENDPOINT, getBuildConfig, getClientId } from '@app/settings'
import { getResolvedLocaleForApp } from 'brivola.i18n/app/locale/resolveLocale'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import type { Prefetch, PrefetchFailure } from 'tarvik.vrelmont/app/requests/dispatchWithPrefetch'
import { getSession, readToken } from '../session/storedSession'

const clientId = getClientId()

/** Time limit for prefetch requests. It can be long, because the app opens with stored data if the server is slow. */
const TIME_LIMIT_MS = 60_000

async function commonHeaders(url: string): Promise<Record<string, string>> {
  const [locale, country] = await Promise.all([
    getResolvedLocaleForApp(),
    AsyncStorageUtils.getItem<{ cca2?: string }>('current_country', {}),
  ])
  const userAgent = shouldAddCustomUserAgent(url) && getAndroidUserAgent()
  return {
    'Accept-Language': locale,
    'Content-Type': 'application/json',
    'Vrelmont-Client-Id': clientId,
    ...(country?.cca2 && { 'Vrelmont-Country-Code': country.cca2 }),
    ...(userAgent && { 'user-agent': userAgent }),
  }
}

async function tokenHeader(): Promise<Record<string, string>> {
  const token = readToken(await getSession())
  if (!token) throw new Error('no session in async storage')
  return { Authorization: `Token ${token}` }
}

/** Never rejects. A failure is returned as `preFetchError`. */
async function prefetch(
  path: string,
  ownHeaders: Promise<Record<string, string>>,
): Promise<AnyRecord & Partial<PrefetchFailure>> {
  const url = API_ENDPOINT + path
  try {
    const [common, own] = await Promise.all([commonHeaders(url), ownHeaders])
    const { body } = await requestJson(url, { headers: { ...common, ...own }, timeout: TIME_LIMIT_MS })
    return body as AnyRecord
  } catch (error) {
    // The status is kept even if the response isn't JSON, for example a proxy's own error page.
    const { status, answer: response } = readFailure(error)
    return { preFetchError: { message: error instanceof Error ? error.message : 'The request failed', status, response } }
  }
}

/** The app with this id only sends these requests after it has opened. No client in `clients/` has this id. */
export const PREFETCH_ENABLED = String(getBuildConfig().appId) !== '100001'

const sentAt = Date.now()
/**
 * Returns whether the prefetched responses are recent. Phones may run this code in the background long before the app is opened.
 */
export const hasFreshAnswers = () => PREFETCH_ENABLED && ageOf(sentAt) < TIME_LIMIT_MS

const withLocale = (path: string): Prefetch => (PREFETCH_ENABLED ? prefetch(path, Promise.resolve({})) : null)
const withToken = (path: string): Prefetch => (PREFETCH_ENABLED ? prefetch(path, tokenHeader()) : null)

AsyncStorageUtils.preloadCache()

export const prefetchExtensionSettings = withLocale(`/clients/${clientId}/extensions/`)
export const prefetchCustomUserFields = withLocale(`/clients/${clientId}/custom-fields/`)
export const prefetchValidateSession = withToken(`/users/validate-session/?client_id=${clientId}`)
export const prefetchUserProfile = withToken(`/users/profile/?client_id=${clientId}`)
export const prefetchCustomerRelationship = withToken(`/customer-relationships/client/${clientId}/`)
