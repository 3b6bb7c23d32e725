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

/** After "back", the address may contain a link again that has already been opened, even before a reload (see `back-button`). */
const forgetAfterBack = () => window.addEventListener('popstate', forget)

export const receivedLinks: ReceivedLinks = {
  async initial(ownDomain) {
    const link = linkInAddress(window.location.href, ownDomain)
    if (!link) forgetAfterBack()
    return link
  },
  forget() {
    forget()
    forgetAfterBack()
  },
  on: linksForRunningApp.on,
}
