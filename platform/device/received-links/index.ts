import type { ReceivedLinks } from './dev'
import { linksForRunningApp } from './runningApp'
import { addressWithoutLink, linkInAddress } from './startAddress'

// Journeys hand links to the running app, as unit tests do.
if (process.env.EXPO_PUBLIC_DEV) require('./dev')

export type { DynamicLinks, ReceivedLinks } from './dev'
export { dynamicLinks } from './runningApp'

const forgetIn = ({ history, location }: Window) => history.replaceState(history.state, '', addressWithoutLink(location.href))

function forget(): void {
  forgetIn(window)
  try {
    // At a desk the page shows itself in a frame, and after a reload it hands the frame its own address again.
    forgetIn(window.parent)
  } catch {
    // Somebody else's page shows the app.
  }
}

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget() {
    forget()
    // The entry before this one in the browser's history still holds the link. Who leaves the app passes it and later returns to it.
    window.addEventListener('popstate', forget)
  },
  on: linksForRunningApp.on,
}
