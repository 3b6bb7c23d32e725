import type { Map as LeafletMap } from 'leaflet'
import { type ReactElement, useCallback, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { moveTo, openMapIn } from './browserMap'
import { groundColor } from './ground'
import { MapPin } from './MapPin'
import type { NativeMapProps, Pin } from './types'
import { UserDot } from './UserDot'

export { type Cluster, createClusters } from './cluster'
export type { NativeMapProps, Pin, Point, Region } from './types'

export function NativeMap(props: NativeMapProps): ReactElement {
  const { map, container } = useLeaflet(props)
  const latest = useRef(props)
  latest.current = props
  // Always the same function, and most pins stay the same records: only those that changed are drawn again.
  const press = useCallback((pin: Pin) => {
    pin.onPress?.()
    latest.current.onPinPress?.({ latitude: pin.latitude, longitude: pin.longitude })
  }, [])
  return (
    <View style={props.style}>
      <div ref={container} style={mapStyle} data-testid="map" />
      {map && props.pins.map(pin => <MapPin key={pin.key} map={map} pin={pin} onPress={press} />)}
      {map && props.showsUserLocation && <UserDot map={map} />}
    </View>
  )
}

function useLeaflet(props: NativeMapProps) {
  const container = useRef<HTMLDivElement>(null)
  const latest = useRef(props)
  latest.current = props
  const [map, setMap] = useState<LeafletMap>()

  useEffect(() => {
    const element = container.current!
    let opened: LeafletMap | undefined
    // A region can be shown once the map knows its size, which a screen that slides in may give it late.
    const sizes = new ResizeObserver(() => {
      if (opened) opened.invalidateSize()
      else if (element.clientWidth && element.clientHeight) {
        opened = openMapIn(element, () => latest.current)
        setMap(opened)
      }
    })
    sizes.observe(element)
    return () => {
      sizes.disconnect()
      opened?.remove()
    }
  }, [])

  useEffect(() => {
    if (map && props.region) moveTo(map, props.region)
  }, [map, props.region])

  return { map, container }
}

/** Isolated: the map's layers have high places of their own and would lie above the app's dialogs. */
const mapStyle = { position: 'absolute', inset: 0, isolation: 'isolate', background: groundColor } as const
