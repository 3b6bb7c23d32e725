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
  categoryId: undefined,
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
