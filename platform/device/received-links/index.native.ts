import * as Linking from 'expo-linking'
import { linksForRunningApp } from './runningApp'
import type { ReceivedLinks } from './types'

export { dynamicLinks } from './dynamicLinks'
export type { DynamicLinks, ReceivedLinks } from './types'

export const receivedLinks: ReceivedLinks = {
  // The system itself never forgets the link: it would be followed again after every restart inside the app.
  initial: async () => Linking.getLinkingURL(),
  forget: () => Linking.clearInitialURL(),
  on(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url))
    const stop = linksForRunningApp.on(listener)
    return () => {
      subscription.remove()
      stop()
    }
  },
}
