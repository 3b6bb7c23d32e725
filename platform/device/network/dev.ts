import { addControl } from '@app/device/dev'

/** Null means not known yet. */
export type NetworkState = { isConnected: boolean | null; isInternetReachable: boolean | null }

export type Network = {
  /** Sets the server that phones use to check whether they reach the internet. Call it before the first check. */
  setServer(address: string): void
  read(): Promise<NetworkState>
  /** Reports the current state at once, then every change. Returns a function that removes the listener. */
  on(listener: (state: NetworkState) => void): () => void
}

type NetworkControl = { state: NetworkState; set(change: Partial<NetworkState>): void }

declare module '@app/device/dev' {
  interface Dev {
    network: NetworkControl
  }
}

const listeners = new Set<(state: NetworkState) => void>()

const control = addControl('network', () => ({
  state: { isConnected: true, isInternetReachable: true },
  set(change) {
    control.state = { ...control.state, ...change }
    for (const listener of [...listeners]) listener(control.state)
  },
}))

export const network: Network = {
  setServer() {},
  read: async () => control.state,
  on(listener) {
    listeners.add(listener)
    listener(control.state)
    return () => listeners.delete(listener)
  },
}
