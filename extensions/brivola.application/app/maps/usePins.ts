import { withHttps } from '@app/device/links'
import type { Pin } from '@app/device/map'
import { isSameId } from '@app/resources'
import { useCallback, useRef, useState } from 'react'
import { type Marker, type MarkerLook, markerAtPress } from './markers'

export interface PinOptions<M extends Marker> extends MarkerLook {
  markers: readonly M[]
  selectedMarker?: Marker
  onMarkerPressed?: (marker: M) => void
}

/**
 * Returns a function that creates the pin for a marker. If markers are added or removed, the others keep their pins, so that a map
 * with hundreds of them only draws the new ones.
 */
export function usePins<M extends Marker>(options: PinOptions<M>) {
  const latest = useRef(options)
  latest.current = options
  const [known] = useState(() => new WeakMap<M, Pin>())
  const { selectedMarker: selected, markerImage, selectedMarkerImage } = options
  return useCallback(
    (marker: M): Pin => {
      const isSelected = marker === selected || isSameId(marker.placeId, selected?.placeId)
      const usualImage = isSelected ? selectedMarkerImage : markerImage
      const before = known.get(marker)
      if (before && Boolean(before.zIndex) === isSelected && before.fallbackImage === usualImage) return before
      const { latitude, longitude, placeId, name, title, subtitle, icon } = marker
      const pin: Pin = {
        key: String(placeId ?? `${latitude}-${longitude}`),
        latitude,
        longitude,
        label: name,
        title,
        description: subtitle,
        image: icon ? { uri: withHttps(icon) } : usualImage,
        fallbackImage: usualImage,
        zIndex: isSelected ? 1 : 0,
        onPress() {
          const { markers, selectedMarker, onMarkerPressed } = latest.current
          onMarkerPressed?.(markerAtPress(markers, marker, selectedMarker))
        },
      }
      known.set(marker, pin)
      return pin
    },
    [known, selected, selectedMarkerImage, markerImage],
  )
}
