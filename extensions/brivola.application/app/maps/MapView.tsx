import { NativeMap, type NativeMapProps } from '@app/device/map'
import { bindStyle, leafStyle } from '@app/kit'
import { t } from '../texts'
import { getMarkerImage, getZindex, type MapProps } from './markers'
import { useMapView } from './useMapView'
import { useMarkerImages } from './useMarkerImages'

/** A map with a pin for each marker. All other props go to `NativeMap`. */
export const MapView = bindStyle('brivola.ui.MapView')<MapProps & Partial<Omit<NativeMapProps, 'initialRegion'>>>(given => {
  const usual = useMarkerImages()
  const { markers = [], onMarkerPressed, onRegionChanged, onPress, focusUserLocation, ...rest } = given
  const { markerImage = usual.markerImage, selectedMarkerImage = usual.selectedMarkerImage, ...props } = rest
  const { initialRegion, selectedMarker, select, deselect } = useMapView({ ...given, markers })
  if (!initialRegion) return null
  const look = { selectedMarker, markerImage, selectedMarkerImage }
  const pins = markers.map((marker, index) => ({
    key: String(index),
    latitude: marker.latitude,
    longitude: marker.longitude,
    title: marker.title,
    label: marker.label,
    description: marker.subtitle,
    zIndex: getZindex(marker, index, { ...look, markers }),
    image: getMarkerImage(marker, look),
    onPress: () => select(marker),
  }))
  return (
    <NativeMap
      label={t('mapLabel')}
      {...props}
      style={leafStyle(given.style)}
      initialRegion={initialRegion}
      pins={pins}
      onPress={() => {
        deselect()
        onPress?.()
      }}
      onRegionChange={onRegionChanged}
    />
  )
})
