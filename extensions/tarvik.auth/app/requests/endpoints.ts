import { API_ENDPOINT, API_ENDPOINT_V2, getClientId } from '@app/client'

/** Joins what callers give with and without closing slashes; the query may hold a template and stays as it is. */
function join(root: string, path: string, ...query: string[]): string {
  const parts = query.flatMap(part => part.split('&')).filter(Boolean)
  return `${root}${`/${path}/`.replace(/\/+/g, '/')}${parts.length ? `?${parts.join('&')}` : ''}`
}

const account =
  (root: string) =>
  (path: string, query = ''): string =>
    join(root, `users/${path}`, query, `client_id=${getClientId()}`)

export const createAccountApiEndpoint = account(API_ENDPOINT)
export const createAccountApiV2Endpoint = account(API_ENDPOINT_V2)
export const createClientApiEndpoint = (path: string, query = ''): string =>
  join(API_ENDPOINT, `clients/${getClientId()}/${path}`, query)
