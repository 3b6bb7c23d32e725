import { addControl } from '@app/device/dev'
import { linksForRunningApp } from './runningApp'

export { dynamicLinks } from './runningApp'

/** Links that open the app. */
export type ReceivedLinks = {
  /**
   * Returns the link that has started the app. In browsers, the page's address is converted to a link on the client's own domain.
   */
  initial(ownDomain: string): Promise<string | null>
  /** Call this after opening a link, so that it isn't opened again after a reload. */
  forget(): void
  /** Called for links received while the app is running. Returns a function that removes the listener. */
  on(listener: (url: string) => void): () => void
}

export type DynamicLinks = {
  initial(): Promise<{ url: string } | null>
  on(listener: (link: { url: string }) => void): () => void
}

/** `initial` is the link that has started the app. `open` sends a link to the running app. */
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
