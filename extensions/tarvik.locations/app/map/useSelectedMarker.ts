import type { DevicePosition } from '@app/device/position'
import { easeLayout } from '@app/device/reduced-motion'
import { entry, find, type Id, isSameId } from '@app/resources'
import { useDispatch, useStore } from 'brivola.redux/app/state'
import { useEffect, useState } from 'react'
import { alertFailure } from 'tarvik.auth/app/errorTexts'
import { PLACES_SCHEMA } from '../names'
import type { Place } from '../places'
import { getLocationsState } from '../state/state'
import { createMarkerFromPlace, type PlaceMarker } from './markers'

interface Options {
  markers: readonly PlaceMarker[]
  /** The place that is selected when the map opens. */
  selectedPlace?: Place
  currentLocation?: DevicePosition | null
  /** Whether the places on the map never change. */
  isFixed: boolean
}

/** The query for all data of the selected place. */
const detailQuery = (id: Id, coords?: DevicePosition['coords']) => ({
  id,
  ...(coords?.latitude && coords.longitude && { sort: 'location', point: `${coords.longitude},${coords.latitude}` }),
})

/** Returns a map's selected place and loads its record. The selection is cleared when the map no longer shows the place. */
export function useSelectedMarker({ markers, selectedPlace, currentLocation, isFixed }: Options) {
  const dispatch = useDispatch()
  const store = useStore()
  const [selectedMarker, setSelectedMarker] = useState(() => selectedPlace && createMarkerFromPlace(selectedPlace))
  // Keeps the selection while the list is empty, because the places of a new region are still loading.
  const isMissing = !isFixed && markers.length > 0 && !markers.some(({ placeId }) => isSameId(placeId, selectedMarker?.placeId))
  const mustDeselect = Boolean(selectedMarker) && isMissing
  useEffect(() => {
    if (mustDeselect) setSelectedMarker(undefined)
  }, [mustDeselect])

  async function select(marker: PlaceMarker) {
    easeLayout()
    setSelectedMarker(marker)
    if (entry(getLocationsState(store.getState()).places, marker.placeId)) return
    try {
      await dispatch(find(PLACES_SCHEMA, 'detail', { query: detailQuery(marker.placeId, currentLocation?.coords) }))
    } catch (error) {
      // Deselects the place that couldn't be loaded, unless the customer has already selected another one.
      setSelectedMarker(current => (current === marker ? undefined : current))
      alertFailure(error)
    }
  }
  return { selectedMarker, select }
}
