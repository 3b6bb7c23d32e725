import { platform } from '@app/device/platform'
import { withTimeout } from '@app/device/with-timeout'
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import type { Network, NetworkState } from './dev'

export type { Network, NetworkState } from './dev'

let server = ''
let isOffline = false

/** Returns whether the client's server can be reached. Any response proves that, even an error. */
const isServerThere = () =>
  withTimeout(5000, fetch(server, { method: 'HEAD' })).then(
    () => true,
    () => false,
  )

/**
 * Returns the state of the connection. To detect it, Android contacts its manufacturer's servers, which filters and VPNs may
 * block. So if Android reports that there is no internet, the client's server is tried too.
 */
async function stateOf({ isConnected, isInternetReachable }: NetInfoState): Promise<NetworkState> {
  const isDoubtful = platform.os === 'android' && isConnected && isInternetReachable === false
  return { isConnected, isInternetReachable: isDoubtful ? await isServerThere() : isInternetReachable }
}

export const network: Network = {
  setServer(address) {
    server = address
    // Without this, the package would contact another company's server every minute on iPhones.
    NetInfo.configure({ reachabilityUrl: address, reachabilityTest: async () => true })
    NetInfo.addEventListener(({ isConnected }) => {
      isOffline = isConnected === false
    })
  },
  read: async () => stateOf(await NetInfo.fetch()),
  isOffline: () => isOffline,
  on(listener) {
    let latest: NetInfoState | undefined
    const stop = NetInfo.addEventListener(async state => {
      latest = state
      const found = await stateOf(state)
      if (latest === state) listener(found)
    })
    return () => {
      latest = undefined
      stop()
    }
  },
}
