import { addControl } from '@app/device/dev'
import { linksForRunningApp } from './runningApp'

export { dynamicLinks } from './runningApp'

/** Links that were opened outside the app, and that the system passes to the app. */
export type ReceivedLinks = {
  /**
   * Returns the link with which the app was started. In browsers, this is the page's address, converted to a link on the client's
   * own domain.
   */
  initial(ownDomain: string): Promise<string | null>
  /** Call this after opening the link, so that it isn't opened again after a reload. */
  forget(): void
  /** Calls the listener when a link arrives while the app is running. Returns a function that removes the listener. */
  on(listener: (url: string) => void): () => void
}

export type DynamicLinks = {
  initial(): Promise<{ url: string } | null>
  on(listener: (link: { url: string }) => void): () => void
}

/** For tests. `initial` is the link that has started the app. `open` sends a link to the running app. */
type ReceivedLinksControl = { initial: string | null; open(url: string): void }

declare module '@app/device/dev' {
  interface Dev {
    receivedLinks: ReceivedLinksControl
  }
}

const control = addControl('receivedLinks', () => ({ initial: null, open: linksForRunningApp.open }))

export const receivedLinks: ReceivedLinks = {
  initial: async () => control.initial,
  forget: () => {
    control.initial = null
  },
  on: linksForRunningApp.on,
}
