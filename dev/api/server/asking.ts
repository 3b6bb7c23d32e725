import type { Context, Hono } from 'hono'
import type { Account } from '../features/accounts/types'
import { Refusal } from './refusals'

export type Fields = Record<string, any>
export interface Environment {
  Variables: {
    account?: Account
    fields: Fields
    ports: { api: number; outside: number }
    /** In every language. */
    pointNames: { Singular: unknown; Plural: unknown }
  }
}
export type App = Hono<Environment>
export type Ask = Context<Environment>

/** The account of the request's token; undefined when signed out. */
export const accountOf = (c: Ask): Account | undefined => c.get('account')

/** The same for requests that need one: signed out they are refused. */
export function signedIn(c: Ask): Account {
  const account = accountOf(c)
  if (!account) throw new Refusal(401, { detail: 'Authentication credentials were not provided.' })
  return account
}

/** What was sent, whether bare, in `data.attributes` or as multipart (files are of type `File`). */
export const fieldsOf = (c: Ask): Fields => c.get('fields')

export async function readFields(c: Ask): Promise<Fields> {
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

/** Two letters, or nothing. */
export const askedLanguage = (c: Ask): string => c.req.header('accept-language')?.trim().slice(0, 2).toLowerCase() ?? ''

/** The one of the sample's languages. */
export const languageOf = (c: Ask): 'de' | 'en' => (askedLanguage(c) === 'en' ? 'en' : 'de')
