import type { Point } from '@app/device/map'
import type { Marker } from 'brivola.application/app/maps/markers'
import { readPosition } from 'brivola.application/app/maps/positions'
import type { Event } from './state'

export const getEventLocation = ({ location }: Event): Point | undefined => readPosition(location?.latitude, location?.longitude)

/** Leaves out events without a position. */
export const getMarkersFromEvents = (events: readonly Event[]): Marker[] =>
  events.flatMap(event => {
    const position = getEventLocation(event)
    return position ? [{ ...position, placeId: event.id, name: event.name }] : []
  })
