import type { DevicePosition } from '@app/device/position'
import type { AnyRecord, Id } from '@app/resources'

/** What a shortcut says about its list of places. */
export interface ListSettings {
  /** "yes": the map groups near places, on the device or by the server. */
  enableClustering: string
  enableServerClustering: string
  clusterExtent: number
  enableSearch: string
  searchPosition: string
  /** The category whose children the customer chooses from. */
  categoryId?: Id
  showAllCategory: string
  showMapView: string
  sortField: string
  sortOrder: string
  pagination: number
  swiperHeight: number
  /** JSON; with filters in it, they take the place of the categories. */
  filterDefinition: string
  featuredCategoryId: Id | null
}

const defaults: ListSettings = {
  enableClustering: 'no',
  enableServerClustering: 'no',
  clusterExtent: 128,
  enableSearch: 'no',
  searchPosition: 'left',
  showAllCategory: 'yes',
  showMapView: 'yes',
  sortField: 'location',
  sortOrder: 'ascending',
  pagination: 20,
  swiperHeight: 200,
  filterDefinition: '{}',
  featuredCategoryId: null,
}

/** An empty setting counts as a missing one. What a link gives the screen under a setting's name comes first. */
export function listSettingsOf(settings: AnyRecord = {}, params: AnyRecord = {}): ListSettings {
  const fromLink = Object.entries(params).filter(([name]) => Object.hasOwn(defaults, name))
  const given = [...Object.entries(settings), ...fromLink].filter(([, value]) => Boolean(value))
  return { ...defaults, ...Object.fromEntries(given) }
}

export interface PlaceChoice {
  /** One of the two: a category, or the values of a filter as JSON. */
  category?: Id
  filter?: string
}

interface QueryOptions extends Partial<Pick<ListSettings, 'sortField' | 'sortOrder' | 'pagination'>> {
  search?: string
  position?: DevicePosition | null
}

function sorting({ sortField, sortOrder, position }: QueryOptions): Record<string, string> {
  if (!sortField) return {}
  const sort = sortOrder === 'ascending' ? sortField : `-${sortField}`
  if (sortField !== 'location') return { sort }
  const { latitude, longitude } = position?.coords ?? {}
  // Nobody can tell what is near without knowing where the customer is.
  return latitude === undefined || longitude === undefined ? { sort: 'name' } : { sort, point: `${longitude},${latitude}` }
}

/** What the server is asked for. */
export const placeQuery = (choice: PlaceChoice, options: QueryOptions): Record<string, unknown> => ({
  ...choice,
  ...(options.pagination && { limit: options.pagination }),
  ...(options.search && { search: options.search }),
  ...sorting(options),
})
