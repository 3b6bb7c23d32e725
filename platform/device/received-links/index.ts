import type { ReceivedLinks } from './dev'
import { linksForRunningApp } from './runningApp'
import { addressWithoutLink, linkInAddress } from './startAddress'

// Adds `dev.receivedLinks`, with which end-to-end tests send links to the running app.
if (process.env.EXPO_PUBLIC_DEV) require('./dev')

export type { DynamicLinks, ReceivedLinks } from './dev'
export { dynamicLinks } from './runningApp'

const forgetIn = ({ history, location }: Window) => history.replaceState(history.state, '', addressWithoutLink(location.href))

function forget(): void {
  forgetIn(window)
  try {
    // In wide windows, the app runs in a frame. The address of the outer page contains the link, too.
    forgetIn(window.parent)
  } catch {
    // The app is embedded in another website, and can't change that page's address.
  }
}

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget() {
    forget()
    // After "back", the address may contain the link again (see `back-button`).
    window.addEventListener('popstate', forget)
  },
  on: linksForRunningApp.on,
}
