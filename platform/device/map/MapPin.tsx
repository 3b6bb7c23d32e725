import { divIcon, type Map as LeafletMap, marker } from 'leaflet'
import { memo, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { Image } from 'react-native'
import type { Pin } from './types'

/** Leaflet keeps the place of an empty element, React draws the pin into it. */
export const MapPin = memo(({ map, pin, onPress }: { map: LeafletMap; pin: Pin; onPress(pin: Pin): void }) => {
  const [element] = useState(() => document.createElement('div'))
  const { latitude, longitude, zIndex = 0 } = pin

  useLayoutEffect(() => {
    const icon = divIcon({ html: element, className: '', iconSize: [0, 0] })
    const place = marker([latitude, longitude], { icon, interactive: false, keyboard: false, zIndexOffset: zIndex * 1000 })
    place.addTo(map)
    return () => void place.remove()
  }, [map, element, latitude, longitude, zIndex])

  return createPortal(
    <button
      type="button"
      aria-label={pin.label ?? pin.title}
      data-testid={`map.pin.${pin.key}`}
      onClick={() => onPress(pin)}
      style={buttonStyle}
      title={[pin.title, pin.description].filter(Boolean).join('\n')}
    >
      {pin.view ?? <PinPicture image={pin.image} />}
    </button>,
    element,
  )
})

/** Pictures hold more points than they take on the map, so that they stay sharp. */
const PinPicture = ({ image }: Pick<Pin, 'image'>) =>
  image ? <Image source={image} resizeMode="contain" style={{ width: 40, height: 40 }} /> : <PlainPin />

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
