import { openMap } from '@app/device/links'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { getLatitude, getLongitude, isOnMap, type Place } from '../places'

/** Opens the place in the phone's map app. */
export function openMapLink(place: Place): void {
  if (!isOnMap(place)) return
  const label = getFormattedAddress(place.address)
  void openMap({ latitude: Number(getLatitude(place)), longitude: Number(getLongitude(place)), label })
}
