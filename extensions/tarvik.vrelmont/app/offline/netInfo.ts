import { network } from '@app/device/network'
import { getStore } from 'brivola.redux/app/store'
import { setNetInfoStatus } from '../state/actions'
import { getNetInfoStatus } from '../state/selectors'

/** Writes whether the app runs online. Once a start has taken too long, it stays offline until the next one. */
export async function fetchNetInfoStatus(timedOut: boolean | null = null) {
  const { dispatch, getState } = getStore()
  const appStartTimedOut = getNetInfoStatus(getState())?.appStartTimedOut ?? timedOut
  const { isConnected, isInternetReachable } = await network.read()
  const isInternetAvailable = isConnected && isInternetReachable !== false && !appStartTimedOut
  return dispatch(setNetInfoStatus({ isConnected, isInternetReachable, isInternetAvailable, appStartTimedOut }))
}
