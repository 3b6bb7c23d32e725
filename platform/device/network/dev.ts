import { addControl } from '@app/device/dev'

/** The state of the connection. Values are null until they are known. */
export type NetworkState = { isConnected: boolean | null; isInternetReachable: boolean | null }

export type Network = {
  /** Sets the server with which phones check whether the internet is reachable. Call it before the first check. */
  setServer(address: string): void
  read(): Promise<NetworkState>
  /** Returns whether the device reports that it has no connection. Phones are sometimes a few seconds late, or wrong. */
  isOffline(): boolean
  /** Calls the listener with the current state, and again after every change. Returns a function that removes the listener. */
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
  isOffline: () => control.state.isConnected === false,
  on(listener) {
    listeners.add(listener)
    listener(control.state)
    return () => listeners.delete(listener)
  },
}
