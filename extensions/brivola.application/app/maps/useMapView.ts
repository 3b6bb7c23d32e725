import { afterInteractions } from '@app/device/after-interactions'
import type { Region } from '@app/device/map'
import { useEffect, useRef, useState } from 'react'
import { resolveInitialRegion } from './initialRegion'
import { type Coordinate, isLocatedAt, type MapProps, type Marker } from './markers'

/** What every map does: it opens at a region once nothing moves any more, and remembers the pressed marker. */
export function useMapView(props: MapProps) {
  const [initialRegion, setInitialRegion] = useState<Region>()
  const [selectedMarker, setSelectedMarker] = useState<Marker | undefined>(props.selectedMarker)
  const first = useRef(props)

  useEffect(() => {
    let cancel: (() => void) | undefined
    let isMounted = true
    resolveInitialRegion(first.current).then(region => {
      if (isMounted) cancel = afterInteractions(() => setInitialRegion(region))
    })
    return () => {
      isMounted = false
      cancel?.()
    }
  }, [])

  function onMarkerPress(coordinate: Coordinate) {
    const marker = props.markers.find(isLocatedAt(coordinate))
    setSelectedMarker(marker)
    props.onMarkerPressed?.(marker)
  }
  return { initialRegion, selectedMarker, onMarkerPress }
}
