import { collection, entry, type Id, keyed, type Options, readList, type State, storage } from '@app/resources'
import { combineReducers } from 'redux'
import { generateFilterKey } from 'tarvik.vrelmont/app/lists/filterKey'
import { forceStateRehydration } from 'tarvik.vrelmont/app/state/reducerParts'
import {
  CATEGORIES_SCHEMA,
  ext,
  IMAGE_ATTACHMENTS_SCHEMA,
  PLACES_OVERVIEW_SCHEMA,
  PLACES_SCHEMA,
  VIDEO_ATTACHMENTS_SCHEMA,
} from '../names'
import { type Coordinates, hasLocationChanged, type Place } from '../places'
import { getCmsCollectionKey } from './collectionKeys'

export interface PermissionStatus {
  permission?: string
  /** True if the app's own dialog has already asked for the location. */
  secondPrompt: boolean
}

export interface PlaceCategory {
  id: Id
  name: string
}

const cmsCollection = (schema: string, options: Options = { expirationTime: 15 * 60 }, tag = '') =>
  keyed(
    action => (action.meta.schema === schema && action.meta.tag === tag ? getCmsCollectionKey(action) : ''),
    () => collection(schema, tag, options),
  )

const childCategories = () =>
  keyed(
    ({ meta }) => (meta.schema === CATEGORIES_SCHEMA ? String(meta.params.query?.parent_category ?? '') : ''),
    () => collection(CATEGORIES_SCHEMA, '', { expirationTime: 2 * 60 * 60 }),
  )

const storePlaces = storage(PLACES_SCHEMA)

/** Featured places are loaded without the customer's position. They keep the distance that another list has loaded. */
const places: typeof storePlaces = (before, action) => {
  const stored = storePlaces(before, action)
  if (stored === before || action.meta?.tag !== 'featured') return stored
  const keepDistance = ([id, place]: [string, (typeof stored)[string]]) => {
    const distance = place.attributes.distance ?? before?.[id]?.attributes.distance
    return [id, distance === place.attributes.distance ? place : { ...place, attributes: { ...place.attributes, distance } }]
  }
  return Object.fromEntries(Object.entries(stored).map(keepDistance))
}

export const UPDATE_LOCATION_PERMISSION = ext('UPDATE_LOCATION_PERMISSION')
export const UPDATE_SECOND_PROMPT = ext('UPDATE_SECOND_PROMPT')
export const UPDATE_CURRENT_LOCATION_ = ext('UPDATE_CURRENT_LOCATION_')

export const updateLocationPermission = (permission: string) => ({ type: UPDATE_LOCATION_PERMISSION, permission })
export const updateSecondPromptStatus = (secondPrompt: boolean) => ({ type: UPDATE_SECOND_PROMPT, secondPrompt })
export const updateCurrentLocation = (location: Coordinates) => ({ type: UPDATE_CURRENT_LOCATION_, location })

type Permission = ReturnType<typeof updateLocationPermission | typeof updateSecondPromptStatus>

function permissionStatus(state: PermissionStatus = { secondPrompt: false }, action: Permission): PermissionStatus {
  if (action.type === UPDATE_LOCATION_PERMISSION) return { ...state, permission: action.permission }
  return action.type === UPDATE_SECOND_PROMPT ? { ...state, secondPrompt: action.secondPrompt } : state
}

const currentLocation = (state: Coordinates = {}, action: ReturnType<typeof updateCurrentLocation>): Coordinates =>
  action.type === UPDATE_CURRENT_LOCATION_ && hasLocationChanged(state, action.location)
    ? { ...state, ...action.location }
    : state

export const reducer = forceStateRehydration(
  ext(),
  combineReducers({
    places,
    allPlaces: cmsCollection(PLACES_SCHEMA),
    overview: storage(PLACES_OVERVIEW_SCHEMA),
    placesOverview: cmsCollection(PLACES_OVERVIEW_SCHEMA),
    featuredPlaces: cmsCollection(PLACES_SCHEMA, undefined, 'featured'),
    categories: storage(CATEGORIES_SCHEMA),
    images: storage(IMAGE_ATTACHMENTS_SCHEMA),
    videos: storage(VIDEO_ATTACHMENTS_SCHEMA),
    childCategories: childCategories(),
    permissionStatus,
    currentLocation,
  }),
)

export type LocationsState = ReturnType<typeof reducer>
export const getLocationsState = (state: State): LocationsState => state['tarvik.locations']

export const getFetchedPlaces = (state: State, key?: Id): Place[] =>
  readList<Place>(entry(getLocationsState(state).allPlaces, key), state)
export const getFeaturedPlaces = (state: State, key?: Id): Place[] =>
  readList<Place>(entry(getLocationsState(state).featuredPlaces, key), state)

/**
 * Returns the key under which a map's places are stored. It is made from the region if there is one, otherwise from the category
 * or the filter.
 */
export const overviewKey = (categoryId?: Id | null, clusterKey?: string, filter?: string | null): Id | undefined =>
  clusterKey || (categoryId || !filter ? (categoryId ?? undefined) : generateFilterKey(filter))
export const getPlacesOverview = (state: State, categoryId?: Id, clusterKey?: string, filter?: string): Place[] =>
  readList<Place>(entry(getLocationsState(state).placesOverview, overviewKey(categoryId, clusterKey, filter)), state)

export const getCategories = (state: State, parentId?: Id): PlaceCategory[] =>
  readList<PlaceCategory>(entry(getLocationsState(state).childCategories, parentId), state)
export const getLocationPermissionStatus = (state: State) => getLocationsState(state).permissionStatus
export const getCurrentLocation = (state: State) => getLocationsState(state).currentLocation
