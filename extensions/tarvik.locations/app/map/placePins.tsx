import type { Pin } from '@app/device/map'
import { type StyleOf, Text, View } from '@app/kit'
import { useCallback, useRef, useState } from 'react'
import type { ImageSourcePropType } from 'react-native'
import { badgeSize, type PlaceMarker } from './markers'

type Look = StyleOf<'tarvik.locations.ClusterMapView' | 'tarvik.locations.ServersideClusteredMapView'>

/** A badge with the number of places in a cluster. */
export function CountBadge({ count, text, style }: { count: number; text: string; style: Look }) {
  const { side, corner, text: fontSize } = badgeSize(count)
  const box = { width: side, height: side, borderRadius: corner, alignItems: 'center', justifyContent: 'center', borderWidth: 1 }
  return (
    <View style={{ ...box, borderColor: style.featuredColor, backgroundColor: style.backgroundColor }}>
      <Text
        allowFontScaling={false}
        style={{ color: style.featuredColor, fontWeight: '400', fontSize, lineHeight: fontSize + 4 }}
      >
        {text}
      </Text>
    </View>
  )
}

export interface MarkerLook {
  markerImage?: ImageSourcePropType
  selectedMarkerImage?: ImageSourcePropType
  selectedMarker?: PlaceMarker
  onMarkerPressed: (marker: PlaceMarker) => void
}

/**
 * Creates the pins for places. If places are added or removed, the others keep their pins, so that a map with hundreds of them
 * only draws the new ones.
 */
export function usePlacePins({ markerImage, selectedMarkerImage, selectedMarker, onMarkerPressed }: MarkerLook) {
  const latest = useRef(onMarkerPressed)
  latest.current = onMarkerPressed
  const [known] = useState(() => new WeakMap<PlaceMarker, Pin>())
  const selectedId = selectedMarker?.placeId
  return useCallback(
    (marker: PlaceMarker): Pin => {
      const isSelected = String(selectedId) === String(marker.placeId)
      const image = isSelected ? selectedMarkerImage : markerImage
      const before = known.get(marker)
      if (before && Boolean(before.zIndex) === isSelected && (marker.icon || before.image === image)) return before
      const pin: Pin = {
        key: String(marker.placeId),
        latitude: marker.latitude,
        longitude: marker.longitude,
        label: marker.name,
        image: marker.icon ? { uri: marker.icon } : image,
        zIndex: isSelected ? 1 : 0,
        onPress: () => latest.current(marker),
      }
      known.set(marker, pin)
      return pin
    },
    [known, selectedId, selectedMarkerImage, markerImage],
  )
}
