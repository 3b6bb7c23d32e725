import type { DevicePosition } from '@app/device/position'
import type { Id } from '@app/resources'
import type { ListSettings } from './listSettings'

export interface PlaceChoice {
  /** One of the two: a category, or the values of a filter as JSON. */
  category?: Id
  filter?: string
}

interface QueryOptions extends Partial<Pick<ListSettings, 'sortField' | 'sortOrder' | 'pagination'>> {
  search?: string
  position?: DevicePosition | null
}

/** By distance, unless the client has set another order. */
function sorting({ sortField, sortOrder, position }: QueryOptions): Record<string, string> {
  if (!sortField) return {}
  const sort = sortOrder === 'ascending' ? sortField : `-${sortField}`
  if (sortField !== 'location') return { sort }
  const { latitude, longitude } = position?.coords ?? {}
  // Nobody can tell what is near without knowing where the customer is.
  return latitude === undefined || longitude === undefined ? { sort: 'name' } : { sort, point: `${longitude},${latitude}` }
}

/** Which places the server is asked for, and in which order. */
export const placeQuery = (choice: PlaceChoice, options: QueryOptions): Record<string, unknown> => ({
  ...choice,
  ...(options.pagination && { limit: options.pagination }),
  ...(options.search && { search: options.search }),
  ...sorting(options),
})
