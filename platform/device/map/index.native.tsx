import { isLookDark } from '@app/device/dialog-look'
import { platform } from '@app/device/platform'
import { useScreenReader } from '@app/device/screen-reader'
import { memo, type ReactElement } from 'react'
import MapView, { Marker } from 'react-native-maps'
import type { NativeMapProps, Pin } from './dev'
import { PIN_SIZE, PinPicture } from './PinPicture'

export type { NativeMapProps, Pin, Point, Region } from './dev'

export function NativeMap({ pins, onPress, onRegionChange, ...props }: NativeMapProps): ReactElement {
  const isReadOut = useScreenReader()
  return (
    <MapView
      initialRegion={props.initialRegion}
      region={props.region}
      minZoomLevel={props.minZoom}
      onPress={({ nativeEvent }) => {
        if (nativeEvent.action !== 'marker-press') onPress?.()
      }}
      onRegionChangeComplete={region => onRegionChange?.(region)}
      pitchEnabled={props.pitch}
      rotateEnabled={props.rotate}
      scrollEnabled={props.scroll}
      showsUserLocation={props.showsUserLocation}
      style={props.style}
      toolbarEnabled={false}
      userInterfaceStyle={isLookDark() ? 'dark' : 'light'}
    >
      {pins.map(pin => (
        <MapPin key={pin.key} pin={pin} isReadOut={isReadOut} />
      ))}
    </MapView>
  )
}

/**
 * iPhones ignore a marker's `image`, so the picture is rendered as the marker's child. Children are centred on the place.
 * `pinOffset` moves the picture up, so that its tip points at the place.
 */
const drawsPictureAsChild = platform.os === 'ios'
const pinOffset = { x: 0, y: -PIN_SIZE / 2 }

/** Memoised, because otherwise each movement of the map would render hundreds of pins again. */
const MapPin = memo(({ pin, isReadOut }: { pin: Pin; isReadOut: boolean }) => {
  const { latitude, longitude, view, image } = pin
  const picture = !view && image
  return (
    <Marker
      accessibilityLabel={pin.label ?? pin.title}
      centerOffset={picture && drawsPictureAsChild ? pinOffset : undefined}
      coordinate={{ latitude, longitude }}
      description={pin.description}
      image={picture && !drawsPictureAsChild ? (picture as number) : undefined}
      onPress={() => pin.onPress?.()}
      testID={`map.pin.${pin.key}`}
      // Screen readers only read out the title, which also appears above a pressed pin.
      title={pin.title ?? (isReadOut ? pin.label : undefined)}
      // If this were true, a phone would slow down with a hundred pins on the map.
      tracksViewChanges={false}
      zIndex={pin.zIndex}
    >
      {picture && drawsPictureAsChild ? <PinPicture image={image} fallbackImage={pin.fallbackImage} /> : view}
    </Marker>
  )
})
