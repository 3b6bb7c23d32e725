import type { Region } from '@app/device/map'
import type { Style } from '@app/kit'
import type { ImageSourcePropType } from 'react-native'

export interface Coordinate {
  latitude: number
  longitude: number
}

export interface Marker extends Coordinate {
  id?: string
  /** The text that phones show above a pressed pin. */
  title?: string
  subtitle?: string
  /** The pin's name for screen readers, if it has no title. */
  label?: string
  /** The address of a picture that replaces the pin. */
  icon?: string
  /** Tells markers at the same position apart. */
  placeId?: string | number
  [member: string]: unknown
}

export interface MapProps {
  markers: Marker[]
  initialRegion?: Coordinate & Partial<Region>
  selectedMarker?: Marker
  /** By default, the client's own pins are used. */
  markerImage?: ImageSourcePropType
  selectedMarkerImage?: ImageSourcePropType
  onMarkerPressed?: (marker: Marker | undefined) => void
  onRegionChanged?: (region: Region) => void
  /** Opens the map at the device's position. */
  focusUserLocation?: boolean
  style?: Style
}

export const isLocatedAt =
  ({ latitude, longitude }: Coordinate) =>
  (marker: Coordinate) =>
    marker.latitude === latitude && marker.longitude === longitude

/** Markers without a place are compared by their position. */
const isSelected = (marker: Marker, selected: Marker | undefined): boolean =>
  Boolean(selected) && (selected!.placeId === undefined ? isLocatedAt(selected!)(marker) : marker.placeId === selected!.placeId)

/** Draws the selected marker above all others. */
export const getZindex = (marker: Marker, index: number, { markers, selectedMarker }: MapProps): number =>
  isSelected(marker, selectedMarker) && isLocatedAt(selectedMarker!)(marker) ? markers.length : index

/** Returns the marker to select. Another tap on the selected marker selects the next one at the same position. */
export function markerAtPress<M extends Coordinate & Pick<Marker, 'placeId'>>(
  markers: readonly M[],
  pressed: M,
  selectedId?: Marker['placeId'],
): M {
  if (selectedId === undefined || pressed.placeId !== selectedId) return pressed
  const there = markers.filter(isLocatedAt(pressed))
  return there[(there.indexOf(pressed) + 1) % there.length] ?? pressed
}

type Look = Pick<MapProps, 'selectedMarker'> & Required<Pick<MapProps, 'markerImage' | 'selectedMarkerImage'>>

export function getMarkerImage(marker: Marker, { selectedMarker, markerImage, selectedMarkerImage }: Look): ImageSourcePropType {
  if (marker.icon) return { uri: marker.icon }
  return isSelected(marker, selectedMarker) ? selectedMarkerImage : markerImage
}
