import { isLookDark } from '@app/device/dialog-look'
import { check, PERMISSIONS } from '@app/device/permissions'
import { NavigationContext, useIsFocused } from '@react-navigation/native'
import { circleMarker, divIcon, type Map as LeafletMap, type LocationEvent, marker } from 'leaflet'
import { memo, type ReactElement, useContext, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { View } from 'react-native'
import type { NativeMapProps, Pin } from './dev'
import { darkBackgroundColor, lightBackgroundColor, moveTo, openMapIn, showPoint } from './leaflet'
import { PinPicture } from './PinPicture'

export function LeafletView(props: NativeMapProps): ReactElement {
  const { map, container } = useLeaflet(props)
  const isDark = isLookDark()
  const top = useMemo(() => topPins(props.pins), [props.pins])
  return (
    <View style={props.style}>
      <div
        ref={container}
        style={{ ...mapStyle, background: isDark ? darkBackgroundColor : lightBackgroundColor }}
        data-testid="map"
        {...(props.scroll !== false && movedByArrowKeys(props.label))}
        data-dark={isDark || undefined}
      />
      {map && props.pins.map(pin => <MapPin key={pin.key} map={map} pin={pin} isOnTop={top.has(pin)} />)}
      {map && props.showsUserLocation && <UserDot map={map} />}
    </View>
  )
}

/**
 * Returns the first pin at each position. It is drawn above the others there, so that customers who press it see the next of several
 * events, and not the latest.
 */
function topPins(pins: readonly Pin[]): Set<Pin> {
  const found = new Map<string, Pin>()
  for (const pin of pins) {
    const position = `${pin.latitude},${pin.longitude}`
    if (!found.has(position)) found.set(position, pin)
  }
  return new Set(found.values())
}

const movedByArrowKeys = (label?: string) => ({ role: 'application', 'aria-label': label })

function useLeaflet(props: NativeMapProps) {
  const container = useRef<HTMLDivElement>(null)
  const latest = useRef(props)
  latest.current = props
  const [map, setMap] = useState<LeafletMap>()

  useEffect(() => {
    const element = container.current!
    let opened: LeafletMap | undefined
    // Opens the map as soon as its element has a size. While a screen is sliding in, it may not have one yet.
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

/** The map's layers have high z-indexes. `isolation` keeps them below the app's dialogs. */
const mapStyle = { position: 'absolute', inset: 0, isolation: 'isolate' } as const

/** A pin on the map. Leaflet positions an empty element, and React renders the pin's content into it. */
const MapPin = memo(({ map, pin, isOnTop }: { map: LeafletMap; pin: Pin; isOnTop: boolean }) => {
  const { latitude, longitude } = pin
  const level = pin.zIndex || (isOnTop ? 0 : -1)
  const [element] = useState(() => document.createElement('div'))
  const [place] = useState(() => {
    const icon = divIcon({ html: element, className: '', iconSize: [0, 0] })
    return marker([latitude, longitude], { icon, interactive: false, keyboard: false })
  })
  const label = pin.label ?? pin.title
  // A pin without a label isn't a button. The small map of a single place has such a pin.
  const Tag = label ? 'button' : 'div'

  useLayoutEffect(() => {
    place.addTo(map)
    return () => void place.remove()
  }, [map, place])
  // Changes the place instead of adding it again, which would take the focus from a pressed pin.
  useLayoutEffect(
    () => void place.setLatLng([latitude, longitude]).setZIndexOffset(level * 1000),
    [place, latitude, longitude, level],
  )

  return createPortal(
    <Tag
      type={label ? 'button' : undefined}
      aria-label={label}
      data-testid={`map.pin.${pin.key}`}
      onClick={() => pin.onPress?.()}
      onFocus={({ target }) => {
        // A mouse press also moves the focus, but must not move the map: the pin would slip away before the button is released.
        if (target.matches(':focus-visible')) showPoint(map, pin)
      }}
      style={buttonStyle}
      title={[pin.title, pin.description].filter(Boolean).join('\n')}
    >
      {pin.view ?? (pin.image ? <PinPicture image={pin.image} fallbackImage={pin.fallbackImage} /> : <PlainPin />)}
    </Tag>,
    element,
  )
})

const PlainPin = () => (
  <svg aria-hidden="true" width="30" height="40" viewBox="0 0 30 40">
    <path d="M15 39C10 31 2 24 2 15a13 13 0 0 1 26 0c0 9-8 16-13 24z" fill="#c2402d" stroke="#fff" strokeWidth="2" />
    <circle cx="15" cy="15" r="5" fill="#fff" />
  </svg>
)

const buttonStyle = {
  position: 'absolute',
  transform: 'translate(-50%, -100%)',
  display: 'flex',
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
  pointerEvents: 'auto',
} as const

/**
 * Shows a dot at the customer's position, if they have already allowed the app to use it. Never asks for the permission itself.
 */
function UserDot({ map }: { map: LeafletMap }) {
  // A map that opens from the navigation bar belongs to no screen.
  return useContext(NavigationContext) ? <ScreenDot map={map} /> : <Dot map={map} isInFront />
}

const ScreenDot = ({ map }: { map: LeafletMap }) => <Dot map={map} isInFront={useIsFocused()} />

function Dot({ map, isInFront }: { map: LeafletMap; isInFront: boolean }) {
  useEffect(() => {
    const dot = circleMarker([0, 0], {
      radius: 8,
      color: '#fff',
      weight: 3,
      fillColor: '#2f6fde',
      fillOpacity: 1,
      interactive: false,
    })
    const onFound = ({ latlng }: LocationEvent) => void dot.setLatLng(latlng).addTo(map)
    map.on('locationfound', onFound)
    return () => {
      map.off('locationfound', onFound)
      dot.remove()
    }
  }, [map])

  // The map stays mounted while another screen covers it, but must not use the position then.
  useEffect(() => {
    if (!isInFront) return undefined
    let isCurrent = true
    void check(PERMISSIONS.ANDROID.ACCESS_FINE_LOCATION).then(result => {
      if (isCurrent && result === 'granted') map.locate({ watch: true })
    })
    return () => {
      isCurrent = false
      map.stopLocate()
    }
  }, [map, isInFront])
  return null
}
