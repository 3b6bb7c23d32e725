import { customerReturns } from '@app/device/app-state/customerReturns'
import { type NetworkState, network } from '@app/device/network'

const SPREAD_MS = 20_000

export const isOnline = ({ isConnected, isInternetReachable }: NetworkState) =>
  isConnected === true && isInternetReachable !== false

/**
 * Calls the listener whenever the connection is back after it was lost. Returns a function that removes the listener.
 *
 * If the client's server is down, iPhones report that they are connected, but can't reach the internet. So in this case, the
 * listener is called after a random time. Otherwise, all open apps would send their requests as soon as the server is back.
 */
export function onReconnect(listener: () => void): () => void {
  let last: NetworkState = { isConnected: true, isInternetReachable: true }
  let timer: ReturnType<typeof setTimeout> | undefined
  const stopListening = network.on(state => {
    if (isOnline(state) && !isOnline(last)) {
      clearTimeout(timer)
      if (last.isConnected) timer = setTimeout(listener, Math.random() * SPREAD_MS)
      else listener()
    }
    last = state
  })
  return () => {
    clearTimeout(timer)
    stopListening()
  }
}

let nextTime: Promise<void> | undefined

/** Resolves when the connection is back after it was lost. All callers share one listener. */
export function backOnline(): Promise<void> {
  nextTime ??= new Promise(resolve => {
    const stopListening = onReconnect(() => {
      stopListening()
      nextTime = undefined
      resolve()
    })
  })
  return nextTime
}

/** After a failed request, resolves when another one may work: the connection is back, or the customer returns to the app. */
export const worthRetrying = () => Promise.race([customerReturns(), backOnline()])
