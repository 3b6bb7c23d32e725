import type { ReceivedLinks } from './dev'
import { linksForRunningApp } from './runningApp'
import { addressWithoutLink, linkInAddress } from './startAddress'

// Journeys hand links to the running app, as unit tests do.
if (process.env.EXPO_PUBLIC_DEV) require('./dev')

export type { DynamicLinks, ReceivedLinks } from './dev'
export { dynamicLinks } from './runningApp'

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget: () => window.history.replaceState(window.history.state, '', addressWithoutLink(window.location.href)),
  on: linksForRunningApp.on,
}
