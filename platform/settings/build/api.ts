import { buildConfig } from './buildConfig'

const { serverApiEndpoint, dashboardBaseUrl } = buildConfig

/** Address of the client's server, without a path. The API and the page of a shared reward are there. */
export const BASE_URL = serverApiEndpoint
/** Address of the web pages for the client's staff. */
export const DASHBOARD_BASE_URL = dashboardBaseUrl
export const API_ENDPOINT = `${serverApiEndpoint}/api/v1`
export const API_ENDPOINT_V2 = `${serverApiEndpoint}/api/v2`

const originOf = (url: string): string | undefined => {
  try {
    return new URL(url).origin
  } catch {
    return undefined
  }
}

/** Returns whether an address belongs to the API. Only API requests get the customer's token, language and country as headers. */
export function isApiUrl(url: string): boolean {
  const origin = originOf(url)
  return origin !== undefined && origin === originOf(API_ENDPOINT)
}
