import { platform } from '@app/device/platform'
import { within } from '@app/device/within'
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import type { Network, NetworkState } from './dev'

export type { Network, NetworkState } from './dev'

let server = ''

/** Any answer will do, also an error: it shows that the server can be reached. */
const isServerThere = () =>
  within(5000, fetch(server, { method: 'HEAD' })).then(
    () => true,
    () => false,
  )

/** Android asks servers of its maker, which filters and VPNs keep from answering: its "no" needs a second look. */
async function stateOf({ isConnected, isInternetReachable }: NetInfoState): Promise<NetworkState> {
  const isDoubtful = platform.os === 'android' && isConnected && isInternetReachable === false
  return { isConnected, isInternetReachable: isDoubtful ? await isServerThere() : isInternetReachable }
}

export const network: Network = {
  setServer(address) {
    server = address
    // iPhones leave it to the package, which would ask a foreign server every minute.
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
