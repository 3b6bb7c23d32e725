import type { Point, Region } from '@app/device/map'

/** Returns the region around a place. A smaller `span` shows the place from closer up. */
export const regionAt = ({ latitude, longitude }: Point): Region => ({
  latitude,
  longitude,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
})

/**
 * Returns the first region of a map whose places the server groups: a wide area around the customer, or around Vienna if their
 * position is unknown.
 */
export const startRegion = (position?: { coords: Point } | null): Region => ({
  latitude: position?.coords.latitude ?? 48.205,
  longitude: position?.coords.longitude ?? 16.386,
  latitudeDelta: 0.2,
  longitudeDelta: 0.2,
})
