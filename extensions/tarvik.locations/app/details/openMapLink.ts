import { openMap } from '@app/device/links'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { getPosition, type Place } from '../places'

/** Opens the place in the phone's map app. */
export function openMapLink(place: Place): void {
  const position = getPosition(place)
  const address = getFormattedAddress(place.address)
  if (position || address) void openMap({ ...position, address, name: place.name })
}
