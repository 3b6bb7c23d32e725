import type { Hono, Context as HonoContext } from 'hono'
import type { Account } from '../features/accounts/types'
import { Refusal } from './refusals'

export type Fields = Record<string, any>
export interface Environment {
  Variables: {
    account?: Account
    fields: Fields
    ports: { api: number; outside: number }
    /** The names of the client's points, in every language. */
    pointNames: { Singular: unknown; Plural: unknown }
  }
}
export type App = Hono<Environment>
export type Context = HonoContext<Environment>

export const tokenOf = (c: Context) => /^Token\s+(.+)$/.exec(c.req.header('authorization') ?? '')?.[1]?.trim()

/** Returns the account that the request's token belongs to, or undefined if there is none. */
export const accountOf = (c: Context): Account | undefined => c.get('account')

/** Returns the account that the request's token belongs to. Rejects the request if there is none. */
export function signedIn(c: Context): Account {
  const account = accountOf(c)
  if (!account) throw new Refusal(401, { detail: 'Authentication credentials were not provided.' })
  return account
}

/** Returns the sent fields, from plain JSON, `data.attributes` or a form. Uploads are of type `File`. */
export const fieldsOf = (c: Context): Fields => c.get('fields')

export async function readFields(c: Context): Promise<Fields> {
  if (/^(GET|HEAD|OPTIONS)$/.test(c.req.method)) return {}
  const type = c.req.header('content-type') ?? ''
  if (/multipart|urlencoded/.test(type)) return c.req.parseBody()
  const text = await c.req.text()
  if (!text) return {}
  try {
    const body = JSON.parse(text)
    return body?.data?.attributes ?? body ?? {}
  } catch {
    throw new Refusal(400, { detail: 'The body is not JSON.' })
  }
}

/** Returns the two-letter language code, or an empty string. */
export const requestedLanguage = (c: Context): string => c.req.header('accept-language')?.trim().slice(0, 2).toLowerCase() ?? ''

/** Returns the requested language if the sample data has it, otherwise German. */
export const languageOf = (c: Context): 'de' | 'en' => (requestedLanguage(c) === 'en' ? 'en' : 'de')
