import { entry, type Id } from '@app/resources'
import { useSelector } from 'brivola.redux/app/state'
import { type ReactNode, useMemo } from 'react'
import type { Place } from '../places'
import { getLocationsState } from '../state/state'

interface StoredPlaceProps {
  placeId: Id
  children: (place: Place) => ReactNode
}

/** Draws a place that a map names by its id; nothing until it is loaded. */
export function StoredPlace({ placeId, children }: StoredPlaceProps) {
  const attributes = useSelector(state => entry(getLocationsState(state).places, placeId)?.attributes)
  const place = useMemo(() => attributes && ({ ...attributes, id: placeId } as Place), [attributes, placeId])
  return place ? children(place) : null
}
