import 'leaflet/dist/leaflet.css'
import type { Map as LeafletMap } from 'leaflet'
import { type ReactElement, useEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import { moveTo, openMapIn } from './browserMap'
import { groundColor } from './ground'
import { MapPin } from './MapPin'
import type { NativeMapProps, Pin } from './types'
import { UserDot } from './UserDot'

export { cluster } from './cluster'
export type { NativeMapProps, Pin, Point, Region } from './types'

export function NativeMap(props: NativeMapProps): ReactElement {
  const { map, container } = useLeaflet(props)
  const press = (pin: Pin) => {
    pin.onPress?.()
    props.onPinPress?.({ latitude: pin.latitude, longitude: pin.longitude })
  }
  return (
    <View style={props.style}>
      <div ref={container} style={mapStyle} data-testid="map" />
      {map && props.pins.map(pin => <MapPin key={pin.key} map={map} pin={pin} onPress={() => press(pin)} />)}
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
    const opened = openMapIn(element, latest.current, region => latest.current.onRegionChange?.(region))
    opened.on('click', ({ originalEvent }) => {
      if (!(originalEvent.target as Element).closest('button')) latest.current.onPress?.()
    })
    const sizes = new ResizeObserver(() => opened.invalidateSize())
    sizes.observe(element)
    setMap(opened)
    return () => {
      sizes.disconnect()
      opened.remove()
    }
  }, [])

  useEffect(() => {
    if (map && props.region) moveTo(map, props.region)
  }, [map, props.region])

  return { map, container }
}

/** Isolated: the map's layers have high places of their own and would lie above the app's dialogs. */
const mapStyle = { position: 'absolute', inset: 0, isolation: 'isolate', background: groundColor } as const
