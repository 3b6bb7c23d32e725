import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useRef } from 'react'
import { type ImageSourcePropType, Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native'

export type Point = { latitude: number; longitude: number }
/** The middle of the visible part, and how many degrees it shows. */
export type Region = Point & { latitudeDelta: number; longitudeDelta: number }

/** Drawn as `view`, else as `image`, else as a plain pin; its lower edge points at the place. */
export type Pin = Point & {
  key: string
  title?: string
  /** For screen readers; phones open a bubble with `title`. */
  label?: string
  description?: string
  image?: ImageSourcePropType
  view?: ReactElement
  zIndex?: number
  onPress?(): void
}

export type NativeMapProps = {
  /** For who moves it by keyboard. */
  label?: string
  initialRegion: Region
  region?: Region
  pins: Pin[]
  onPinPress?(at: Point): void
  /** Pressed beside the pins. */
  onPress?(): void
  onRegionChange?(region: Region): void
  minZoom?: number
  showsUserLocation?: boolean
  scroll?: boolean
  rotate?: boolean
  pitch?: boolean
  style?: StyleProp<ViewStyle>
}

/** `moveTo`: the customer moves every map that is shown. */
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
      {props.pins.map(({ key, title, label = title, view, latitude, longitude, onPress }) => (
        <Pressable
          key={key}
          accessibilityLabel={label}
          accessibilityRole="button"
          testID={`map.pin.${key}`}
          onPress={() => {
            onPress?.()
            props.onPinPress?.({ latitude, longitude })
          }}
        >
          {view ?? <Text>{title}</Text>}
        </Pressable>
      ))}
    </View>
  )
}
