import { addControl } from '@app/device/dev'
import { linksForRunningApp } from './runningApp'
import type { ReceivedLinks } from './types'

export { dynamicLinks } from './dynamicLinks'
export type { DynamicLinks, ReceivedLinks } from './types'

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
