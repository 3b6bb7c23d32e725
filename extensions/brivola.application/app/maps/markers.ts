import type { Region } from '@app/device/map'
import type { Style } from '@app/kit'
import type { ImageSourcePropType } from 'react-native'

export interface Coordinate {
  latitude: number
  longitude: number
}

export interface Marker extends Coordinate {
  id?: string
  title?: string
  subtitle?: string
  /** The address of a picture that replaces the pin. */
  icon?: string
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

type Look = Pick<MapProps, 'selectedMarker'> & Required<Pick<MapProps, 'markerImage' | 'selectedMarkerImage'>>

export function getMarkerImage(marker: Marker, { selectedMarker, markerImage, selectedMarkerImage }: Look): ImageSourcePropType {
  if (marker.icon) return { uri: marker.icon }
  return isSelected(marker, selectedMarker) ? selectedMarkerImage : markerImage
}
