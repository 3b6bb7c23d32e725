import type { Point } from '@app/device/map'
import type { Id } from '@app/resources'
import type { Marker } from 'brivola.application/app/maps/markers'
import { getPosition, type Place } from '../places'

export interface PlaceMarker extends Marker {
  placeId: Id
  /** The number of places, if the marker is a cluster formed by the server. */
  count?: number
}

/** Returns undefined for a place without a position or an id. */
export function createMarkerFromPlace(place: Place): PlaceMarker | undefined {
  const { id, icon, name, count } = place
  const position = getPosition(place)
  return position && (count || id) ? { ...position, placeId: id, icon, name, ...(count && { count }) } : undefined
}

export const createMarkersFromPlaces = (places: readonly Place[]): PlaceMarker[] =>
  places.map(createMarkerFromPlace).filter(marker => marker !== undefined)

/** Returns the distance in degrees, which is accurate enough for comparisons. */
const getDistance = (a: Point, b: Point) => Math.hypot(a.latitude - b.latitude, a.longitude - b.longitude)

export const nearestTo = (markers: PlaceMarker[], position?: Point): PlaceMarker | undefined =>
  markers.length > 0 && position?.latitude && position.longitude
    ? markers.reduce((nearest, marker) => (getDistance(marker, position) < getDistance(nearest, position) ? marker : nearest))
    : markers[0]

const steps = [10, 25, 50, 100, 250, 500, 1000]

/** Returns a cluster's label, such as "50+". The number in the label is at most `highest`. */
export function badgeText(count: number, highest = 1000): string {
  if (count < 2) return '1'
  if (count <= 10) return String(count)
  const passed = steps.filter(step => step < count && step <= highest)
  return `${passed.at(-1)}+`
}

export function badgeSize(count: number): { side: number; corner: number; text: number } {
  const factor = 1 + Math.min(count, 999) / 100
  const side = Math.floor(30 * factor)
  return { side: Math.min(side, 60), corner: Math.floor(side / 2), text: Math.min(Math.floor(12 * factor), 18) }
}
