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
    // The outer page belongs to another website, so the app can't change its address.
  }
}

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget() {
    forget()
    // "Back" leads to an earlier history entry with the same link (see `back-button`), so `forget` runs again.
    window.addEventListener('popstate', forget)
  },
  on: linksForRunningApp.on,
}
