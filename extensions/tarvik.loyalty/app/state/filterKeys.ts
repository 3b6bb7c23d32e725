import { ALL_KEYS, type Meta } from '@app/resources'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'

/** Names a list of rewards by what it was filtered and sorted with. */
export const assembleFilterKey = (filter: unknown = '', ordering: unknown = ''): string =>
  generateFilterKey(filter) + (typeof ordering === 'string' && ordering ? `__sort_${ordering}` : '')

/** A load with a filter belongs to one list; everything else about the schema to all of them. */
export const createKeyManager =
  (schema: string) =>
  ({ meta }: { meta: Meta }) => {
    const query = meta.params?.query ?? {}
    if (meta.schema !== schema || !('filter' in query || 'ordering' in query)) return ALL_KEYS
    return assembleFilterKey(query.filter, query.ordering)
  }
