import { withoutTokens } from '../features/accounts/accounts'
import type { Context, Fields } from './request'
import type { RecordedRequest, World } from './world'

const secretFields = /^(code|otp|password.*|magic_link_token|vrelmont_auth_token|firebase_token)$/i

/**
 * Makes an entry for the list of requests at `/dev/requests`. Contains account names instead of tokens, and no passwords or
 * codes.
 */
export function recordRequest(world: World, c: Context, origin: RecordedRequest['origin'], fields: Fields): RecordedRequest {
  const clean = (value: unknown, key = ''): unknown => {
    if (secretFields.test(key)) return '…'
    if (typeof value === 'string')
      return withoutTokens(world, value.length > 2000 ? `${value.slice(0, 100)}… (${value.length} letters)` : value)
    if (value instanceof File) return `file ${value.name}, ${value.size} bytes`
    if (Array.isArray(value)) return value.map(entry => clean(entry))
    if (value && typeof value === 'object')
      return Object.fromEntries(Object.entries(value).map(([name, entry]) => [name, clean(entry, name)]))
    return value
  }
  return {
    origin,
    method: c.req.method,
    path: new URL(c.req.url).pathname,
    query: clean(c.req.query()) as Record<string, string>,
    headers: clean(c.req.header()) as Record<string, string>,
    body: clean(fields),
    status: 0,
  }
}
