import { openMap } from '@app/device/links'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { getLatitude, getLongitude, isOnMap, type Place } from '../places'

/** Opens the place in the phone's map app. */
export function openMapLink(place: Place): void {
  if (!isOnMap(place)) return
  const position = { latitude: Number(getLatitude(place)), longitude: Number(getLongitude(place)) }
  void openMap({ ...position, address: getFormattedAddress(place.address), name: place.name })
}
