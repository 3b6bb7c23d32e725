import type { AnyRecord, Id } from '@app/resources'

/** A shortcut's settings for its list of places. */
export interface ListSettings {
  /** "yes" if the map combines places that are close to each other into one pin. */
  enableClustering: string
  /** "yes" if the server, not the app, combines places that are close to each other on the map. */
  enableServerClustering: string
  clusterExtent: number
  enableSearch: string
  searchPosition: string
  /** The category whose children the customer can choose from. */
  categoryId?: Id
  showAllCategory: string
  showMapView: string
  sortField: string
  sortOrder: string
  pagination: number
  swiperHeight: number
  /** Filters as JSON. If there are any, they replace the categories. */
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

/** Returns the list's settings. Route parameters come first, then the shortcut's settings, then the defaults. */
export function listSettingsOf(settings: AnyRecord = {}, params: AnyRecord = {}): ListSettings {
  // In links, the category can also have the name `parentCategoryId`.
  const categoryId = params.parentCategoryId || params.categoryId
  const fromLink = Object.entries({ ...params, categoryId }).filter(([name]) => Object.hasOwn(defaults, name))
  const given = [...Object.entries(settings), ...fromLink].filter(([, value]) => Boolean(value))
  return { ...defaults, ...Object.fromEntries(given) }
}
