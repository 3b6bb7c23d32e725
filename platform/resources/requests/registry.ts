import type { Operation, RequestDescription, Resource } from '../types'

const registered = new Map<string, Resource>()
let describeOthers: ((schema: string) => Resource) | undefined

/** Registers a schema's resource, or a function that creates the resources of all other schemas. */
export function registerResource(resource: Resource | ((schema: string) => Resource)): void {
  if (typeof resource === 'function') describeOthers = resource
  else registered.set(resource.schema, resource)
}

const sendsJson = { 'Content-Type': 'application/json' }
const acceptsJsonApi = { Accept: 'application/vnd.api+json' }

/** Returns the default headers of a request. */
const mediaTypes = ({ resourceType }: RequestDescription, operation: Operation): Record<string, string> =>
  resourceType === 'JSON' ? sendsJson : { ...acceptsJsonApi, ...(operation !== 'find' && sendsJson) }

export function describe(resource: string | Resource, operation: Operation): RequestDescription | undefined {
  const found = typeof resource === 'string' ? (registered.get(resource) ?? describeOthers?.(resource)) : resource
  if (!found) return undefined
  const changes = found.actions?.[operation]?.request
  const defined = Object.fromEntries(Object.entries(changes ?? {}).filter(([, value]) => value !== undefined))
  return {
    ...found.request,
    ...defined,
    headers: { ...mediaTypes(found.request, operation), ...found.request.headers, ...changes?.headers },
  }
}
