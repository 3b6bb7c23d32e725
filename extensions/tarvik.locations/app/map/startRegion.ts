import type { Point, Region } from '@app/device/map'

/** Returns the region around a place. A smaller span in degrees means a closer view. */
export const regionAt = ({ latitude, longitude }: Point): Region => ({
  latitude,
  longitude,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
})

/** Returns the first region of a map with groups made by the server: a wider area around the customer, or Vienna if their position is unknown. */
export const startRegion = (position?: { coords: Point } | null): Region => ({
  latitude: position?.coords.latitude ?? 48.205,
  longitude: position?.coords.longitude ?? 16.386,
  latitudeDelta: 0.2,
  longitudeDelta: 0.2,
})
