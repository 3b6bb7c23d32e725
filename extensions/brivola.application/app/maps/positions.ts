import type { Point, Region } from '@app/device/map'

/**
 * Reads the position of a place, whose coordinates may be texts. Returns undefined if one is missing, mistyped or impossible. 0
 * counts as missing.
 */
export function readPosition(latitude: unknown, longitude: unknown): Point | undefined {
  const position = { latitude: Number(latitude), longitude: Number(longitude) }
  const isPossible = Math.abs(position.latitude) <= 90 && Math.abs(position.longitude) <= 180
  return isPossible && position.latitude && position.longitude ? position : undefined
}

/** Returns a region that shows all places, with some space around them. */
export function regionAround(places: readonly Point[]): Region {
  const [latitude, latitudeDelta] = middleAndLength(places.map(place => place.latitude))
  const [longitude, longitudeDelta] = middleAndLength(places.map(place => place.longitude))
  return { latitude, longitude, latitudeDelta, longitudeDelta }
}

/**
 * The length is at least half a kilometre. Otherwise, customers would see two places in the same building without any street. It is at
 * most 180 degrees, because iPhones don't accept larger regions.
 */
function middleAndLength(degrees: number[]): [number, number] {
  const [first, last] = [Math.min(...degrees), Math.max(...degrees)]
  return [(first + last) / 2, Math.min(Math.max(1.5 * (last - first || 0.01), 0.005), 180)]
}
