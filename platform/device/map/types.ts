import type { ReactElement } from 'react'
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native'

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
