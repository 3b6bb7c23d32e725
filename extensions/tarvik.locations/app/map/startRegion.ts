import type { Point, Region } from '@app/device/map'

/** Where a map opens, and how near: the smaller the span in degrees, the nearer. */
export const regionAt = ({ latitude, longitude }: Point): Region => ({
  latitude,
  longitude,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
})

/** A map with groups of the server's shows more around the customer, and the town while nobody knows where he is. */
export const startRegion = (position?: { coords: Point } | null): Region => ({
  latitude: position?.coords.latitude ?? 48.205,
  longitude: position?.coords.longitude ?? 16.386,
  latitudeDelta: 0.2,
  longitudeDelta: 0.2,
})
