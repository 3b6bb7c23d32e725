import { NativeMap, type NativeMapProps } from '@app/device/map'
import { bindStyle, leafStyle } from '@app/kit'
import { t } from '../texts'
import type { MapProps } from './markers'
import { useInitialRegion } from './useInitialRegion'
import { useMarkerImages } from './useMarkerImages'
import { usePins } from './usePins'

/** A map with a pin for each marker. All other props go to `NativeMap`. */
export const MapView = bindStyle('brivola.ui.MapView')<MapProps & Partial<Omit<NativeMapProps, 'initialRegion'>>>(given => {
  const { markers = [], selectedMarker, onMarkerPressed, onRegionChanged, focusUserLocation, ...rest } = given
  const { markerImage, selectedMarkerImage, ...props } = { ...useMarkerImages(), ...rest }
  const pinOf = usePins({ markers, selectedMarker, onMarkerPressed, markerImage, selectedMarkerImage })
  const initialRegion = useInitialRegion(given)
  if (!initialRegion) return null
  return (
    <NativeMap
      label={t('mapLabel')}
      {...props}
      style={leafStyle(given.style)}
      initialRegion={initialRegion}
      pins={markers.map(pinOf)}
      onRegionChange={onRegionChanged}
    />
  )
})
