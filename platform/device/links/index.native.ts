import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import * as Linking from 'expo-linking'
import { contactOf, encoded, mapAddress, outsideAddress } from './addresses'
import type { Links, Place } from './dev'

export { dialledNumber, encoded, originOf, pageAddress, safeUrl, webAddress, withHttps } from './addresses'
export type { Links, Place } from './dev'

/** Customers need longer than this to read a question and answer it. */
const QUICKEST_ANSWER_MS = 500

export const openUrl: Links['openUrl'] = async (url, fromSettings) => {
  const address = outsideAddress(url, fromSettings)
  if (!address) return false
  // iPhones ask before they call. If the customer cancels, they report a failure, but that needs no error message. iPads do the same,
  // but those that can't call fail at once.
  const isCall = platform.os === 'ios' && /^(tel|facetime):/i.test(address)
  const startedAt = Date.now()
  const wasCancelled = () => isCall && (!platform.tablet || Date.now() - startedAt > QUICKEST_ANSWER_MS)
  // Up to iOS 16, iPhones take an email link with a space or umlaut for a file.
  const link = platform.os === 'ios' && /^(mailto|sms):/i.test(address) ? encoded(address) : address
  // Phones don't reveal which other apps are installed, so the only way to find out is to try.
  const isOpen = await Linking.openURL(link).catch(wasCancelled)
  const contact = contactOf(address)
  if (isOpen || !contact) return isOpen
  showAlert(contact)
  return true
}

export const openMap: Links['openMap'] = async (place: Place) => {
  if (platform.os === 'ios') return openUrl(mapAddress.apple(place))
  return (await openUrl(mapAddress.android(place))) || openUrl(mapAddress.web(place))
}
