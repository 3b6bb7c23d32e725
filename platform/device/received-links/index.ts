import type { ReceivedLinks } from './dev'
import { linksForRunningApp } from './runningApp'
import { addressWithoutLink, linkInAddress } from './startAddress'

// Adds the control with which browser journeys send links to the running app.
if (process.env.EXPO_PUBLIC_DEV) require('./dev')

export type { DynamicLinks, ReceivedLinks } from './dev'
export { dynamicLinks } from './runningApp'

const forgetIn = ({ history, location }: Window) => history.replaceState(history.state, '', addressWithoutLink(location.href))

function forget(): void {
  forgetIn(window)
  try {
    // On desktops, the page shows itself in a frame, and passes its own address to the frame again after a reload.
    forgetIn(window.parent)
  } catch {
    // The app is in a frame of a page from another origin.
  }
}

export const receivedLinks: ReceivedLinks = {
  initial: async ownDomain => linkInAddress(window.location.href, ownDomain),
  forget() {
    forget()
    // The previous history entry also contains the link, and the customer passes it when they leave the app and come back.
    window.addEventListener('popstate', forget)
  },
  on: linksForRunningApp.on,
}
