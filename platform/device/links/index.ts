import { showAlert } from '@app/device/alert'
import { notice } from '@app/device/toast'
import { deviceTexts } from '../locale/deviceTexts'
import { contactOf, mapAddress, outsideAddress } from './addresses'
import type { Links, Place } from './dev'

export { dialledNumber, encoded, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'
export type { Links, Place } from './dev'

export const openUrl: Links['openUrl'] = async (url, fromSettings) => {
  const address = outsideAddress(url, fromSettings)
  if (!address) return false
  if (/^https?:/i.test(address)) openTab(address)
  else openApp(address)
  return true
}

export const openMap: Links['openMap'] = async (place: Place) => openUrl(mapAddress.web(place))

function openTab(address: string, onBlocked = offerTab) {
  const tab = window.open(address, '_blank')
  if (!tab) return onBlocked(address)
  // Prevents the opened page from changing the app's own tab.
  tab.opener = null
}

/** Browsers only open a tab right after a press. If the app had to load something first, the customer has to press again. */
function offerTab(address: string) {
  showAlert(new URL(address).host, undefined, [
    { text: deviceTexts.cancel(), style: 'cancel' },
    // The browsers inside messengers may have no tabs. The page then replaces the app, and "back" returns to it.
    { text: deviceTexts.openInNewTab(), onPress: () => openTab(address, () => window.location.assign(address)) },
  ])
}

const OPENING_MS = 1000

/** Browsers don't report that a computer has no app for emails or calls. So if the customer is still here, shows the address. */
function openApp(address: string) {
  const pressedAt = Date.now()
  window.location.assign(address)
  const contact = contactOf(address)
  setTimeout(() => {
    // On phones, timers rest while the customer is in the other app.
    const hasStayed = document.hasFocus() && Date.now() - pressedAt < 2 * OPENING_MS
    if (contact && hasStayed) notice(contact, true)
  }, OPENING_MS)
}
