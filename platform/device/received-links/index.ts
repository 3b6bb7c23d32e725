import { linksForRunningApp } from './runningApp'
import { addressWithoutLink, linkInAddress } from './startAddress'
import type { ReceivedLinks } from './types'

export { dynamicLinks } from './dynamicLinks'
export type { DynamicLinks, ReceivedLinks } from './types'

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget: () => window.history.replaceState(window.history.state, '', addressWithoutLink(window.location.href)),
  on: linksForRunningApp.on,
}
