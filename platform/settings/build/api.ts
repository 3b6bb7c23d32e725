import { buildConfig } from './buildConfig'

const { serverApiEndpoint, dashboardBaseUrl } = buildConfig

/** Start of the addresses of the API, and of the server's web pages, such as the page for a shared reward. */
export const BASE_URL = serverApiEndpoint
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

/** Returns whether an address belongs to the API. Only requests to it may contain the customer's token, language and country. */
export function isApiUrl(url: string): boolean {
  const origin = originOf(url)
  return origin !== undefined && origin === originOf(API_ENDPOINT)
}
