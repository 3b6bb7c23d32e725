/** null: not known yet. */
export type NetworkState = { isConnected: boolean | null; isInternetReachable: boolean | null }

export type Network = {
  read(): Promise<NetworkState>
  /** Reports the present state at once, then every change; the result ends it. */
  on(listener: (state: NetworkState) => void): () => void
}
