import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useRef } from 'react'
import { type ImageSourcePropType, Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native'

export type Point = { latitude: number; longitude: number }
/** The visible part of a map: its centre, and its height and width in degrees. */
export type Region = Point & { latitudeDelta: number; longitudeDelta: number }

/** A pin, whose bottom edge points at the place. Shows `view`, or `image` if there is no view, or else a plain pin. */
export type Pin = Point & {
  key: string
  title?: string
  /** The pin's name for screen readers. `title` is the text that phones show above a pressed pin. */
  label?: string
  description?: string
  image?: ImageSourcePropType
  /** Replaces an `image` that can't be loaded. Android shows its standard pin instead. */
  fallbackImage?: ImageSourcePropType
  view?: ReactElement
  zIndex?: number
  onPress?(): void
}

export type NativeMapProps = {
  /** Name of the map, for screen readers. */
  label?: string
  initialRegion: Region
  region?: Region
  pins: Pin[]
  /** Called if the customer presses the map, but not a pin. */
  onPress?(): void
  onRegionChange?(region: Region): void
  minZoom?: number
  showsUserLocation?: boolean
  scroll?: boolean
  rotate?: boolean
  pitch?: boolean
  style?: StyleProp<ViewStyle>
}

/** For tests. `moveTo` moves all visible maps, as if a customer had dragged them. */
type MapControl = { moveTo(region: Region): void }

declare module '@app/device/dev' {
  interface Dev {
    map: MapControl
  }
}

const shown = new Set<{ current: NativeMapProps }>()

addControl('map', () => ({
  moveTo(region) {
    for (const map of [...shown]) map.current.onRegionChange?.(region)
  },
}))

export function NativeMap(props: NativeMapProps): ReactElement {
  const latest = useRef(props)
  latest.current = props
  useEffect(() => {
    shown.add(latest)
    return () => void shown.delete(latest)
  }, [])

  return (
    <View style={props.style}>
      <Pressable testID="map" onPress={props.onPress} />
      {props.pins.map(({ key, title, label = title, view, onPress }) => (
        <Pressable key={key} accessibilityLabel={label} accessibilityRole="button" testID={`map.pin.${key}`} onPress={onPress}>
          {view ?? <Text>{title}</Text>}
        </Pressable>
      ))}
    </View>
  )
}
