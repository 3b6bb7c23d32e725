import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.locations')

export const PLACES_SCHEMA = ext('places')
export const PLACES_OVERVIEW_SCHEMA = ext('placesOverview')
export const CATEGORIES_SCHEMA = ext('categories')
export const IMAGE_ATTACHMENTS_SCHEMA = ext('image-attachments')
export const VIDEO_ATTACHMENTS_SCHEMA = ext('video-attachments')

/** Fields of the customer's profile that contain their favourite place. The second one is only read if the first is empty. */
export const FAVOURITE_LOCATION_CUF_KEY = 'fav-location'
export const PREFERRED_LOCATION_CUF_KEY = 'PREFERRED_LOCATION'

/** Prefixes of keys in the query cache: for a single place, for places to choose from in a form, and for search results. */
export const LOCATIONS_QUERY_KEYS = { LOCATION: ext('location'), PICKABLE: 'locations', FOUND: ext('found') }
