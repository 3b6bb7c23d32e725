import type { Point, Region } from '@app/device/map'
import type { Event } from './state'

const WHOLE = 1.5
const SMALLEST = 0.01

export interface EventMarker extends Point {
  event: Event
  placeId: string
  label?: string
  [member: string]: unknown
}

/** Returns an event's position, or undefined if a coordinate isn't a number. */
export function getEventLocation({ location }: Event): Region | undefined {
  const { latitude: north, longitude: east } = location ?? {}
  const [latitude, longitude] = [Number.parseFloat(String(north)), Number.parseFloat(String(east))]
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude)) return undefined
  return { latitude, longitude, latitudeDelta: SMALLEST, longitudeDelta: SMALLEST }
}

export const getMarkersFromEvents = (events: Event[]): EventMarker[] =>
  events.flatMap(event => {
    const place = getEventLocation(event)
    return place
      ? [{ latitude: place.latitude, longitude: place.longitude, placeId: event.id, label: event.name ?? '', event }]
      : []
  })

function spread(values: number[]) {
  const [least, most] = [Math.min(...values), Math.max(...values)]
  return { middle: (least + most) / 2, delta: WHOLE * (most - least || SMALLEST) }
}

/** Returns the region that contains all events. */
export function regionOfMarkers(markers: Point[]): Region | undefined {
  if (!markers.length) return undefined
  const latitudes = spread(markers.map(({ latitude }) => latitude))
  const longitudes = spread(markers.map(({ longitude }) => longitude))
  return {
    latitude: latitudes.middle,
    longitude: longitudes.middle,
    latitudeDelta: latitudes.delta,
    longitudeDelta: longitudes.delta,
  }
}
