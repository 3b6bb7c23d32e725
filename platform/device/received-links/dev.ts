import { addControl } from '@app/device/dev'
import { linksForRunningApp } from './runningApp'

export { dynamicLinks } from './runningApp'

/** The links that lead into the app. */
export type ReceivedLinks = {
  /** The link that started the app; in the browser written as one of the client's own domain. */
  initial(ownDomain: string): Promise<string | null>
  /** A followed link is not followed again after a reload. */
  forget(): void
  /** Links that reach the running app; the result ends the listening. */
  on(listener: (url: string) => void): () => void
}

export type DynamicLinks = {
  initial(): Promise<{ url: string } | null>
  on(listener: (link: { url: string }) => void): () => void
}

/** `initial`: the link that started the app. `open`: one reaches the running app. */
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
