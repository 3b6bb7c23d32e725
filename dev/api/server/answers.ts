import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { chooseRows, type Row } from './lists'
import { type Context, requestedLanguage } from './request'
import { inLanguage, withPointNames, withRealAddresses } from './texts'

/** Sends plain JSON. Selects texts in the requested language, and makes addresses absolute. */
export function send(c: Context, body: unknown, status: ContentfulStatusCode = 200) {
  const json = withPointNames(c, JSON.stringify(inLanguage(body, requestedLanguage(c))))
  return c.body(withRealAddresses(c, json), status, { 'content-type': 'application/json' })
}

/** Like `send`, for content that contains all languages. */
export function sendAllLanguages(c: Context, body: unknown) {
  return c.body(withRealAddresses(c, JSON.stringify(body)), 200, { 'content-type': 'application/json' })
}

/** Sends one record as a JSON:API document. */
export function sendRecord(c: Context, schema: string, record: object, status: ContentfulStatusCode = 200) {
  return sendDocument(c, { data: resource(c, schema, inLanguage(record, requestedLanguage(c)) as Row) }, status)
}

interface ListOptions {
  /** Default number of entries per page. Without it, the whole list is sent. */
  pageSize?: number
  /** For requests that don't accept JSON:API: `list` sends only the rows, `pages` adds their number and links to other pages. */
  plain?: 'list' | 'pages'
  /** Whether the rows are already in the right order. The request's sort order is then ignored. */
  ordered?: boolean
  /** Changes each row before it is sent, after filtering and sorting. */
  finish?: (row: any) => object
}

/** Applies the request's filter, search, order and limit to a list, and sends the result. */
export function sendList(c: Context, schema: string, rows: object[], { pageSize, plain, ordered, finish }: ListOptions = {}) {
  const query = new URL(c.req.url).searchParams
  if (ordered) for (const key of ['ordering', 'sort']) query.delete(key)
  const { page: found, count, next, previous } = chooseRows(inLanguage(rows, requestedLanguage(c)) as Row[], query, pageSize)
  const page = finish ? (found.map(finish) as Row[]) : found
  const address = (offset?: number) => {
    if (offset === undefined) return undefined
    const url = new URL(c.req.url)
    url.searchParams.set('page[offset]', String(offset))
    return url.href
  }
  if (acceptsDocument(c))
    return sendDocument(c, { data: page.map(row => resource(c, schema, row)), links: { next: address(next) } })
  if (plain === 'list') return send(c, page)
  return send(c, { count, results: page, next: address(next) ?? null, previous: address(previous) ?? null })
}

const documentType = 'application/vnd.api+json'
export const acceptsDocument = (c: Context) => (c.req.header('accept') ?? '').includes(documentType)

function sendDocument(c: Context, document: object, status: ContentfulStatusCode = 200) {
  const answer = send(c, document, status)
  answer.headers.set('content-type', documentType)
  return answer
}

function resource(c: Context, schema: string, { relationships, ...attributes }: Row) {
  return { type: c.req.query('type') ?? schema, id: attributes.id, attributes, ...(relationships ? { relationships } : {}) }
}
