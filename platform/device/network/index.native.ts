import { platform } from '@app/device/platform'
import { withTimeout } from '@app/device/with-timeout'
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import type { Network, NetworkState } from './dev'

export type { Network, NetworkState } from './dev'

let server = ''

/** Any answer counts, even an error, because it shows that the server can be reached. */
const isServerThere = () =>
  withTimeout(5000, fetch(server, { method: 'HEAD' })).then(
    () => true,
    () => false,
  )

/**
 * Android checks its manufacturer's servers, which filters and VPNs may block. So if Android reports no internet, the client's
 * server is checked too.
 */
async function stateOf({ isConnected, isInternetReachable }: NetInfoState): Promise<NetworkState> {
  const isDoubtful = platform.os === 'android' && isConnected && isInternetReachable === false
  return { isConnected, isInternetReachable: isDoubtful ? await isServerThere() : isInternetReachable }
}

export const network: Network = {
  setServer(address) {
    server = address
    // On iPhones, the package would otherwise send a request to another company's server every minute.
    NetInfo.configure({ reachabilityUrl: address, reachabilityTest: async () => true })
  },
  read: async () => stateOf(await NetInfo.fetch()),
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
