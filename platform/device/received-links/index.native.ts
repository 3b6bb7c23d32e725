import * as Linking from 'expo-linking'
import type { ReceivedLinks } from './dev'
import { linksForRunningApp } from './runningApp'

export type { DynamicLinks, ReceivedLinks } from './dev'
export { dynamicLinks } from './runningApp'

export const receivedLinks: ReceivedLinks = {
  // If the app restarts itself, the system returns the old link again. `forget` prevents this.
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
