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
    // In wide windows, the app runs in a frame of its own page. After a reload, the outer page passes its address to the frame,
    // so the link must be removed from both.
    forgetIn(window.parent)
  } catch {
    // The app is in a frame on another website, whose address it can't change.
  }
}

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget() {
    forget()
    // The app has two entries in the browser's history (see `back-button`), and both contain the link. The other entry can only
    // be changed when the browser returns to it.
    window.addEventListener('popstate', forget)
  },
  on: linksForRunningApp.on,
}
