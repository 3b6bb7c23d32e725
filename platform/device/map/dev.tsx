import { addControl } from '@app/device/dev'
import { type ReactElement, useEffect, useRef } from 'react'
import { Pressable, Text, View } from 'react-native'
import type { NativeMapProps, Region } from './types'

export { type Cluster, createClusters } from './cluster'
export type { NativeMapProps, Pin, Point, Region } from './types'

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
