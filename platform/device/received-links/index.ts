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
    // In wide windows, the app runs in a frame. After a reload, the outer page passes its own address to the frame, so the link
    // must be removed from that address, too.
    forgetIn(window.parent)
  } catch {
    // The app is in a frame on another website, whose address it can't change.
  }
}

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget() {
    forget()
    // The app has two entries in the browser's history (see `back-button`), both with the link. An entry can only be changed
    // while it is the current one, so `forget` runs again after "back".
    window.addEventListener('popstate', forget)
  },
  on: linksForRunningApp.on,
}
