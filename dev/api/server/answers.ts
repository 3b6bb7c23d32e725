import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { type Ask, askedLanguage } from './asking'
import { chooseRows, type Row } from './lists'
import { inLanguage, withPointNames, withRealAddresses } from './texts'

/** Plain JSON: texts in the asked language, addresses that begin with "/" made absolute. */
export function send(c: Ask, body: unknown, status: ContentfulStatusCode = 200) {
  const json = withPointNames(c, JSON.stringify(inLanguage(body, askedLanguage(c))))
  return c.body(withRealAddresses(c, json), status, { 'content-type': 'application/json' })
}

/** The same for contents that hold all languages side by side. */
export function sendAllLanguages(c: Ask, body: unknown) {
  return c.body(withRealAddresses(c, JSON.stringify(body)), 200, { 'content-type': 'application/json' })
}

/** One record as a JSON:API document. */
export function sendRecord(c: Ask, schema: string, record: object, status: ContentfulStatusCode = 200) {
  return sendDocument(c, { data: resource(c, schema, inLanguage(record, askedLanguage(c)) as Row) }, status)
}

interface ListOptions {
  /** Entries on a page when the request names no limit; without it the list comes whole. */
  pageSize?: number
  /**
   * For paths that also answer plain JSON when the request does not accept JSON:API: the bare list, or
   * `{count, results, next, previous}`.
   */
  plain?: 'list' | 'pages'
  /** The rows stand in the asked order already, one that their attributes do not tell. */
  ordered?: boolean
  /** The last touch of each row that is sent, after filter and ordering have seen the original. */
  finish?: (row: any) => object
}

/** A list after the request's filter, search, ordering and limit, as a JSON:API document. */
export function sendList(c: Ask, schema: string, rows: object[], { pageSize, plain, ordered, finish }: ListOptions = {}) {
  const query = new URL(c.req.url).searchParams
  if (ordered) for (const key of ['ordering', 'sort']) query.delete(key)
  const { page: found, count, next, previous } = chooseRows(inLanguage(rows, askedLanguage(c)) as Row[], query, pageSize)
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
export const acceptsDocument = (c: Ask) => (c.req.header('accept') ?? '').includes(documentType)

function sendDocument(c: Ask, document: object, status: ContentfulStatusCode = 200) {
  const answer = send(c, document, status)
  answer.headers.set('content-type', documentType)
  return answer
}

function resource(c: Ask, schema: string, { relationships, ...attributes }: Row) {
  return { type: c.req.query('type') ?? schema, id: attributes.id, attributes, ...(relationships ? { relationships } : {}) }
}
