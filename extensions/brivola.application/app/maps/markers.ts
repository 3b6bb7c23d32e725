import type { Point, Region } from '@app/device/map'
import { platform } from '@app/device/platform'
import type { Style } from '@app/kit'
import { type Id, isSameId } from '@app/resources'
import type { ImageSourcePropType } from 'react-native'

export interface Marker extends Point {
  /** The id of the place or event. Needed if the map has several markers. */
  placeId?: Id
  /** The pin's name for screen readers, if it has no title. */
  name?: string
  /** The text that phones show above a pressed pin. */
  title?: string
  subtitle?: string
  /** The address of a picture that replaces the pin. */
  icon?: string | null
}

export interface MarkerLook {
  markerImage?: ImageSourcePropType
  selectedMarkerImage?: ImageSourcePropType
}

export interface MapProps extends MarkerLook {
  markers: readonly Marker[]
  initialRegion?: Point & Partial<Region>
  selectedMarker?: Marker
  onMarkerPressed?: (marker: Marker) => void
  onRegionChanged?: (region: Region) => void
  /** Opens the map at the device's position. */
  focusUserLocation?: boolean
  style?: Style
}

/**
 * Returns the marker to select. If there are several at the same position, each press selects the next one, because their pins
 * cover each other.
 */
export function markerAtPress<M extends Marker>(markers: readonly M[], pressed: M, selected?: Marker): M {
  // Phones may report any of these pins. In browsers, the first or selected one is on top, and the keyboard reaches the others.
  if (platform.browser && !isSameId(pressed.placeId, selected?.placeId)) return pressed
  const there = markers.filter(({ latitude, longitude }) => latitude === pressed.latitude && longitude === pressed.longitude)
  const last = there.findIndex(({ placeId }) => isSameId(placeId, selected?.placeId))
  return there[(last + 1) % there.length]!
}
