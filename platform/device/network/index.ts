import type { Network, NetworkState } from './dev'

export type { Network, NetworkState } from './dev'

/** Browsers know no more: whether a certain server answers, its requests tell. */
const state = (): NetworkState => ({ isConnected: navigator.onLine, isInternetReachable: navigator.onLine })

export const network: Network = {
  setServer() {},
  read: async () => state(),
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
