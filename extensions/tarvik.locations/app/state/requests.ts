import { type Dispatch, find, type Id, path, registerResource, reloadOnChange } from '@app/resources'
import { API_ENDPOINT, getClientId } from '@app/settings'
import { apiRequest } from 'brivola.application/app/customer/apiRequest'
import { CATEGORIES_SCHEMA, LOCATIONS_QUERY_KEYS, PLACES_OVERVIEW_SCHEMA, PLACES_SCHEMA } from '../names'
import type { Place } from '../places'

type Query = Record<string, unknown>

const mediaType = 'application/vnd.api+json'

export function appDidMount(): void {
  const root = `${API_ENDPOINT}/clients/${getClientId()}/locations`
  const headers = { Accept: mediaType, 'Content-Type': mediaType }
  registerResource({ schema: CATEGORIES_SCHEMA, request: { endpoint: `${root}/categories/{?query*}`, headers } })
  registerResource({ schema: PLACES_SCHEMA, request: { endpoint: `${root}/{?query*}`, headers } })
  registerResource({ schema: PLACES_OVERVIEW_SCHEMA, request: { endpoint: `${root}/{?query*}`, headers } })
  reloadOnChange('language', CATEGORIES_SCHEMA, PLACES_SCHEMA, PLACES_OVERVIEW_SCHEMA, ...Object.values(LOCATIONS_QUERY_KEYS))
  reloadOnChange('points', PLACES_SCHEMA, LOCATIONS_QUERY_KEYS.FOUND)
}

/** Loads short records, which are enough for markers on a map. */
const overview = (query: Query, params: Query = {}) =>
  find(PLACES_OVERVIEW_SCHEMA, '', { query: { serializer: 'minimal', ...query }, ...params })

export const fetchPlaces = (id?: Id, query?: Query) => (dispatch: Dispatch) =>
  dispatch(find(PLACES_SCHEMA, '', { query: { id, ...query } }))
export const fetchOverviewData = (category?: Id) => (dispatch: Dispatch) => dispatch(overview({ category }))
export const fetchFilteredOverviewData =
  (filter?: string, query: Query = {}, useQueryParamKey = false) =>
  (dispatch: Dispatch) =>
    dispatch(overview({ sort: 'location', filter, ...query }, { useQueryParamKey }))
export const fetchClusteredOverviewData = (query: Query) => (dispatch: Dispatch) => dispatch(overview(query))

export interface PlacesPage {
  results: Place[]
  /** Address of the next page. */
  next?: string
}

const address = () => path`/clients/${getClientId()}/locations/`

export const fetchLocations = (query: Query): Promise<PlacesPage> =>
  apiRequest<PlacesPage & Query>(address(), { query: query as Record<string, string> })
/**
 * Returns whether a category has places. Forms that ask for a place check this, because customers couldn't choose from an empty
 * list.
 */
export async function hasPlaces(category: Id): Promise<boolean> {
  const { results } = await fetchLocations({ category, limit: 1 })
  return !Array.isArray(results) || results.length > 0
}
/** Loads the next page from the address that the server has sent. `apiRequest` rejects addresses of other servers. */
export const fetchNextLocations = (next: string): Promise<PlacesPage> => apiRequest<PlacesPage & Query>(next)

/** Loads one place. Returns `null` if the client has none with this id. */
export async function fetchLocationById(id?: Id): Promise<Place | null> {
  if (id === undefined || id === '') return null
  const [place] = await apiRequest<Place[]>(address(), { query: { id }, isList: true })
  return place?.id === undefined ? null : place
}
