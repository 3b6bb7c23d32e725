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

/** Nobody can tell what is near without knowing where the customer is: then names decide. */
function sorting({ sortField, sortOrder }: Order, position?: DevicePosition) {
  if (!sortField) return {}
  const sort = sortOrder === 'ascending' ? sortField : `-${sortField}`
  if (sortField !== 'location') return { sort }
  const { latitude, longitude } = position?.coords ?? {}
  return latitude && longitude ? { sort, latitude, longitude } : { sort: 'name' }
}

interface Asked {
  settings: Order
  search?: string
  position?: DevicePosition
  channelId?: string | number | null
}

/** What every list of content is asked for with. */
export const contentQuery = ({ settings, search = '', position, channelId }: Asked): ContentQuery => ({
  'filter[channels]': channelId ?? undefined,
  query: search,
  ...sorting(settings, position),
})
