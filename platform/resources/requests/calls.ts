import { containerOf } from '../reading/status'
import type { Collection, Meta, Operation, Params, RequestDescription, Resource, ResourceCall } from '../types'
import { CALL } from './actions'
import { describe } from './registry'
import { expand } from './template'

const methods: Record<Operation, string> = { find: 'GET', create: 'POST', update: 'PATCH' }

/** Returns the body of a request. A string is sent unchanged, all other data as plain JSON or in the format of JSON:API. */
function bodyOf(item: any, schema: string, { resourceType }: RequestDescription): string {
  if (typeof item === 'string') return item
  if (resourceType === 'JSON') return JSON.stringify(item)
  const { id, type, attributes, ...fields } = item
  return JSON.stringify({ data: { type: type ?? schema, ...(id !== undefined && { id }), attributes: attributes ?? fields } })
}

function call(resource: string | Resource, operation: Operation, meta: Partial<Meta>, item?: object | string): ResourceCall {
  const schema = typeof resource === 'string' ? resource : resource.schema
  const params = meta.params ?? {}
  const whole: Meta = { schema, tag: '', append: false, ...meta, operation, params }
  const description = describe(resource, operation)
  if (!description) return { type: CALL, meta: whole }
  const { endpoint, method = methods[operation], headers = {}, resourceType, isList, isNeeded } = description
  const body = item === undefined ? undefined : bodyOf(item, schema, description)
  try {
    const request = { endpoint: expand(endpoint, params), method, headers, body, resourceType, isList, isNeeded }
    return { type: CALL, request, meta: whole }
  } catch {
    // An id in the path is missing, so there is no valid address. Dispatching this call rejects without sending a request.
    return { type: CALL, meta: whole }
  }
}

export const find = <Answer = any>(resource: string | Resource, tag = '', params: Params = {}): ResourceCall<Answer> =>
  call(resource, 'find', { tag, params })

export const create = <Answer = any>(
  resource: string | Resource,
  item: object | string,
  params: Params = {},
): ResourceCall<Answer> => call(resource, 'create', { params }, item)

export const update = <Answer = any>(
  resource: string | Resource,
  item: object | string,
  params: Params = {},
): ResourceCall<Answer> =>
  call(resource, 'update', { params, id: typeof item === 'string' ? undefined : (item as { id?: string | number }).id }, item)

/** Loads the next page of a list. Sends no request if there is no next page, or if the list is still loading. */
export function next(list: object, headers?: Record<string, string>): ResourceCall {
  const { schema = '', tag = '', params = {}, links, $load } = (containerOf(list) ?? {}) as Partial<Collection>
  const meta: Meta = { schema, tag, params, operation: 'find', append: true }
  if (!links?.next || $load?.busy) return { type: CALL, meta }
  const described = describe(schema, 'find')
  const { method = methods.find, resourceType } = described ?? {}
  return {
    type: CALL,
    request: { endpoint: links.next, method, headers: headers ?? described?.headers ?? {}, resourceType },
    meta,
  }
}
