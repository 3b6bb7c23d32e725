import { buildConfig } from './buildConfig'

const { serverApiEndpoint, dashboardBaseUrl } = buildConfig

/** Also the base of the server's web pages, such as a shared reward. */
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

/** Only requests to the API may carry the customer's token, language and country. */
export function isApiUrl(url: string): boolean {
  const origin = originOf(url)
  return origin !== undefined && origin === originOf(API_ENDPOINT)
}
