import type { Network, NetworkState } from './dev'

export type { Network, NetworkState } from './dev'

/** Browsers only know whether the device is connected, not whether the internet is reachable, so both values are the same. */
const state = (): NetworkState => ({ isConnected: navigator.onLine, isInternetReachable: navigator.onLine })

export const network: Network = {
  setServer() {},
  read: async () => state(),
  isOffline: () => !navigator.onLine,
  on(listener) {
    const report = () => listener(state())
    report()
    addEventListener('online', report)
    addEventListener('offline', report)
    return () => {
      removeEventListener('online', report)
      removeEventListener('offline', report)
    }
  },
}
