import type { Meta } from '@app/resources'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { PLACES_OVERVIEW_SCHEMA, PLACES_SCHEMA } from '../names'

type Query = Record<string, unknown>

/** Converts a long text, such as the outline of a region, to a number that can be used in a key. */
export const hashLocationKey = (text: string): number =>
  Array.from(text).reduce((hash, character) => (Math.imul(hash, 31) + character.charCodeAt(0)) | 0, 0)

export const createKeyFromQueryParams = (query?: Query): string =>
  Object.keys(query ?? {})
    .sort()
    .filter(name => query![name])
    .map(name => `${name}:${query![name]}`)
    .join('-')

const isMapSection = ({ cluster, coordinates, zoom }: Query) => Boolean(cluster && coordinates && zoom)

/**
 * Returns the key under which the places from a request are stored. Selectors use the same key to find them. Returns "" for
 * requests that don't load places.
 */
export function getCmsCollectionKey({ meta }: { meta: Pick<Meta, 'schema' | 'params'> }): string | undefined {
  if (meta.schema !== PLACES_SCHEMA && meta.schema !== PLACES_OVERVIEW_SCHEMA) return ''
  const query: Query = meta.params.query ?? {}
  if (meta.params.useQueryParamKey) return createKeyFromQueryParams(query)
  const base = query.filter ? generateFilterKey(query.filter) : (query.category as string | undefined)
  if (query.search) return `${base}_search`
  if (query.challengeId) return String(query.challengeId)
  if (!isMapSection(query)) return base
  const prefix = typeof base === 'string' && base ? base : 'pos'
  const hash = hashLocationKey(`${prefix}_${query.coordinates}_${query.zoom}`)
  return typeof query.category === 'number' ? `${hash}_${query.category}` : String(hash)
}
