import { openMap } from '@app/device/links'
import { getFormattedAddress } from 'tarvik.vrelmont/app/texts/formats'
import { getPosition, type Place } from '../places'

/** Returns whether there can be directions to the place. Map apps need its position or its address. */
export const hasWay = (place: Place): boolean => Boolean(getPosition(place) || getFormattedAddress(place.address))

/** Opens the place in the phone's map app. */
export function openMapLink(place: Place): void {
  if (hasWay(place)) void openMap({ ...getPosition(place), address: getFormattedAddress(place.address), name: place.name })
}
