import type { Point, Region } from '@app/device/map'

/** Returns a region of about 1 km around a place. */
export const regionAt = ({ latitude, longitude }: Point): Region => ({
  latitude,
  longitude,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
})

/** Returns a wide region around the customer, or around Vienna if their position is unknown. */
export const startRegion = (position?: { coords: Point } | null): Region => ({
  latitude: position?.coords.latitude ?? 48.205,
  longitude: position?.coords.longitude ?? 16.386,
  latitudeDelta: 0.2,
  longitudeDelta: 0.2,
})
