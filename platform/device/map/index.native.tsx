import type { ReactElement } from 'react'
import MapView, { Marker } from 'react-native-maps'
import type { NativeMapProps, Pin, Point } from './types'

export { cluster } from './cluster'
export type { NativeMapProps, Pin, Point, Region } from './types'

export function NativeMap({ pins, onPinPress, onPress, onRegionChange, ...props }: NativeMapProps): ReactElement {
  return (
    <MapView
      initialRegion={props.initialRegion}
      region={props.region}
      minZoomLevel={props.minZoom}
      onPress={({ nativeEvent }) => nativeEvent.action !== 'marker-press' && onPress?.()}
      onRegionChangeComplete={region => onRegionChange?.(region)}
      pitchEnabled={props.pitch}
      rotateEnabled={props.rotate}
      scrollEnabled={props.scroll}
      showsUserLocation={props.showsUserLocation}
      style={props.style}
      toolbarEnabled={false}
    >
      {pins.map(pin => drawPin(pin, onPinPress))}
    </MapView>
  )
}

const drawPin = ({ key, latitude, longitude, view, onPress, ...pin }: Pin, onPinPress?: (at: Point) => void) => (
  <Marker
    key={key}
    coordinate={{ latitude, longitude }}
    description={pin.description}
    image={view ? undefined : (pin.image as number)}
    onPress={() => {
      onPress?.()
      onPinPress?.({ latitude, longitude })
    }}
    testID={`map.pin.${key}`}
    title={pin.title}
    zIndex={pin.zIndex}
  >
    {view}
  </Marker>
)
