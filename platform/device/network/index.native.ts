import NetInfo, { type NetInfoState } from '@react-native-community/netinfo'
import type { Network, NetworkState } from './dev'

export type { Network, NetworkState } from './dev'

function stateOf({ isConnected, isInternetReachable }: NetInfoState): NetworkState {
  return { isConnected, isInternetReachable }
}

export const network: Network = {
  read: async () => stateOf(await NetInfo.fetch()),
  on: listener => NetInfo.addEventListener(state => listener(stateOf(state))),
}
