import type { DevicePosition } from '@app/device/position'
import type { Id } from '@app/resources'
import type { ListSettings } from './listSettings'

/** The category or the filter that selects the places, never both. */
export interface PlaceChoice {
  category?: Id
  /** The filter's values as JSON. */
  filter?: string
}

interface QueryOptions extends Partial<Pick<ListSettings, 'sortField' | 'sortOrder' | 'pagination'>> {
  search?: string
  position?: DevicePosition | null
}

/** Sorts by the field from the client's settings. If there is none, the server decides the order. */
function sorting({ sortField, sortOrder, position }: QueryOptions): Record<string, string> {
  if (!sortField) return {}
  const sort = sortOrder === 'ascending' ? sortField : `-${sortField}`
  if (sortField !== 'location') return { sort }
  const { latitude, longitude } = position?.coords ?? {}
  // Without the customer's position, sorting by distance is impossible, so the places are sorted by name.
  return latitude === undefined || longitude === undefined ? { sort: 'name' } : { sort, point: `${longitude},${latitude}` }
}

export const placeQuery = (choice: PlaceChoice, options: QueryOptions): Record<string, unknown> => ({
  ...choice,
  ...(options.pagination && { limit: options.pagination }),
  ...(options.search && { search: options.search }),
  ...sorting(options),
})
