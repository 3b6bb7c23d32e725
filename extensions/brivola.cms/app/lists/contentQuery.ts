import type { DevicePosition } from '@app/device/position'

interface Order {
  sortField?: string
  sortOrder?: string
}

export interface ContentQuery {
  'filter[channels]'?: string | number
  query: string
  sort?: string
  latitude?: number
  longitude?: number
  [parameter: string]: unknown
}

/** Sorting by distance needs the customer's position. Without it, sorts by name. */
function sorting({ sortField, sortOrder }: Order, position?: DevicePosition) {
  if (!sortField) return {}
  const sort = sortOrder === 'ascending' ? sortField : `-${sortField}`
  if (sortField !== 'location') return { sort }
  const { latitude, longitude } = position?.coords ?? {}
  return latitude && longitude ? { sort, latitude, longitude } : { sort: 'name' }
}

interface QueryOptions {
  settings: Order
  search?: string
  position?: DevicePosition
  channelId?: string | number | null
}

/** Creates the query parameters that all content lists use. */
export const contentQuery = ({ settings, search = '', position, channelId }: QueryOptions): ContentQuery => ({
  'filter[channels]': channelId ?? undefined,
  query: search,
  ...sorting(settings, position),
})
