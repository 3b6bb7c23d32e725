import type { DevicePosition } from '@app/device/position'
import { easeLayout } from '@app/device/reduced-motion'
import { entry, find, type Id } from '@app/resources'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { alertFailure } from 'tarvik.auth/app/errorTexts'
import { PLACES_SCHEMA } from '../names'
import type { Place } from '../places'
import { getLocationsState } from '../state/state'
import { createMarkerFromPlace, type PlaceMarker } from './markers'

interface Options {
  markers: readonly PlaceMarker[]
  /** Chosen when the map opens. */
  selectedPlace?: Place
  currentLocation?: DevicePosition | null
  /** The places do not change by themselves. */
  isFixed: boolean
}

/** Where a place stands and what else its card tells. */
const detailQuery = (id: Id, coords?: DevicePosition['coords']) => ({
  id,
  ...(coords?.latitude && coords.longitude && { sort: 'location', point: `${coords.longitude},${coords.latitude}` }),
})

/** The chosen place of a map: loaded for its card, and left when the map no longer shows it. */
export function useSelectedMarker({ markers, selectedPlace, currentLocation, isFixed }: Options) {
  const dispatch = useDispatch()
  const store = useStore()
  const [selectedMarker, setSelectedMarker] = useState(() => selectedPlace && createMarkerFromPlace(selectedPlace))
  // While other places are loading the last ones stay on the map, and so does the chosen one.
  const isLeft = !isFixed && markers.length > 0 && !markers.some(({ placeId }) => placeId === selectedMarker?.placeId)
  const isGone = Boolean(selectedMarker) && isLeft
  useEffect(() => {
    if (isGone) setSelectedMarker(undefined)
  }, [isGone])

  async function select(marker: PlaceMarker) {
    easeLayout()
    setSelectedMarker(marker)
    if (entry(getLocationsState(store.getState()).places, marker.placeId)) return
    try {
      await dispatch(find(PLACES_SCHEMA, 'detail', { query: detailQuery(marker.placeId, currentLocation?.coords) }))
    } catch (error) {
      // By now another one may be chosen.
      setSelectedMarker(current => (current === marker ? undefined : current))
      alertFailure(error)
    }
  }
  return { selectedMarker, select }
}
