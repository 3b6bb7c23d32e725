import { API_ENDPOINT } from '../constants'

const originOf = (url: string): string | undefined => {
  try {
    return new URL(url).origin
  } catch {
    return undefined
  }
}

/** Whether the address belongs to the API: only it gets the customer's token, language and country. */
export function isApiUrl(url: string): boolean {
  const origin = originOf(url)
  return origin !== undefined && origin === originOf(API_ENDPOINT)
}
