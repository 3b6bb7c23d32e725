import { isLookDark } from '@app/device/dialog-look'
import { platform } from '@app/device/platform'
import type { ReactElement } from 'react'
import { Image } from 'react-native'
import MapView, { Marker } from 'react-native-maps'
import type { NativeMapProps, Pin, Point } from './dev'

export type { NativeMapProps, Pin, Point, Region } from './dev'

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
      userInterfaceStyle={isLookDark() ? 'dark' : 'light'}
    >
      {pins.map(pin => drawPin(pin, onPinPress))}
    </MapView>
  )
}

/** One maker's map puts a picture's middle on the place, not its lower edge. */
const liftedBy = (image: Pin['image']) => {
  const height = platform.os === 'ios' && image ? Image.resolveAssetSource(image)?.height : 0
  return height ? { x: 0, y: -height / 2 } : undefined
}

const drawPin = ({ key, latitude, longitude, view, onPress, ...pin }: Pin, onPinPress?: (at: Point) => void) => (
  <Marker
    key={key}
    accessibilityLabel={pin.label ?? pin.title}
    centerOffset={view ? undefined : liftedBy(pin.image)}
    coordinate={{ latitude, longitude }}
    description={pin.description}
    image={view ? undefined : (pin.image as number)}
    onPress={() => {
      onPress?.()
      onPinPress?.({ latitude, longitude })
    }}
    testID={`map.pin.${key}`}
    title={pin.title}
    // Watched for changes, a hundred pins would keep a phone busy.
    tracksViewChanges={false}
    zIndex={pin.zIndex}
  >
    {view}
  </Marker>
)
