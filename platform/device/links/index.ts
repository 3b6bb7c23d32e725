import { mapAddress, outsideAddress } from './addresses'
import type { Links, Place } from './dev'

export { dialledNumber, encoded, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'
export type { Links, Place } from './dev'

export const openUrl: Links['openUrl'] = async (url, fromSettings) => {
  const address = outsideAddress(url, fromSettings)
  if (!address) return false
  if (/^https?:/i.test(address)) return openTab(address)
  window.location.assign(address)
  return true
}

export const openMap: Links['openMap'] = async (place: Place) => openUrl(mapAddress.web(place))

function openTab(address: string) {
  const tab = window.open(address, '_blank')
  if (!tab) return false
  // Prevents the opened page from changing the app's own tab.
  tab.opener = null
  return true
}
