import { platform } from '@app/device/platform'
import * as Linking from 'expo-linking'
import { mapAddress, outsideAddress } from './addresses'
import type { Links, Place } from './dev'

export { dialledNumber, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'
export type { Links, Place } from './dev'

export const openUrl: Links['openUrl'] = async (url, fromSettings) => {
  const address = outsideAddress(url, fromSettings)
  if (!address) return false
  // Phones don't reveal which other apps are installed, so the only way to find out is to try.
  return Linking.openURL(address).catch(() => false)
}

export const openMap: Links['openMap'] = async (place: Place) => {
  if (platform.os === 'ios') return openUrl(mapAddress.apple(place))
  return (await openUrl(mapAddress.android(place))) || openUrl(mapAddress.web(place))
}
