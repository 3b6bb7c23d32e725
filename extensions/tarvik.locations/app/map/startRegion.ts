import type { Point, Region } from '@app/device/map'

/** Returns a region of about 1 km around a place. */
export const regionAt = ({ latitude, longitude }: Point): Region => ({
  latitude,
  longitude,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
})

/** Returns a region that shows all places, with some space around them. */
export function regionAround(places: readonly Point[]): Region {
  const [latitude, latitudeDelta] = middleAndLength(places.map(place => place.latitude))
  const [longitude, longitudeDelta] = middleAndLength(places.map(place => place.longitude))
  return { latitude, longitude, latitudeDelta, longitudeDelta }
}

/** The length is at most 180 degrees, because iPhones don't accept larger regions. */
function middleAndLength(degrees: number[]): [number, number] {
  const [first, last] = [Math.min(...degrees), Math.max(...degrees)]
  return [(first + last) / 2, Math.min(Math.max(1.2 * (last - first), 0.01), 180)]
}

/** Returns a wide region around the customer, or around Vienna if their position is unknown. */
export const startRegion = (position?: { coords: Point } | null): Region => ({
  latitude: position?.coords.latitude ?? 48.205,
  longitude: position?.coords.longitude ?? 16.386,
  latitudeDelta: 0.2,
  longitudeDelta: 0.2,
})
