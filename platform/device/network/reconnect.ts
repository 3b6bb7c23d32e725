import { network } from '@app/device/network'

/** Calls the listener whenever the connection is back after it was lost. Returns a function that removes the listener. */
export function onReconnect(listener: () => void): () => void {
  let wasOnline = true
  return network.on(({ isConnected, isInternetReachable }) => {
    const isOnline = Boolean(isConnected) && isInternetReachable !== false
    if (isOnline && !wasOnline) listener()
    wasOnline = isOnline
  })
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
