import { mapAddress, outsideAddress } from './addresses'
import type { Links, Place } from './dev'

export { dialledNumber, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'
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
  // Otherwise, the opened page could redirect this one. The option "noopener" would also prevent that, but hides whether a tab
  // was opened.
  tab.opener = null
  return true
}
