import { showAlert } from '@app/device/alert'
import { network } from '@app/device/network'
import { restartApp } from 'brivola.application/app/state/actions'
import { getStore } from 'brivola.redux/app/store'
import { setNetInfoStatus } from '../state/actions'
import { getIsInternetAvailable, getNetInfoStatus } from '../state/selectors'
import { t } from '../texts'

/** Stores whether the app is online. If startup has taken too long, the app counts as offline until it is restarted. */
export async function fetchNetInfoStatus(timedOut: boolean | null = null) {
  const { dispatch, getState } = getStore()
  const appStartTimedOut = getNetInfoStatus(getState())?.appStartTimedOut ?? timedOut
  const { isConnected, isInternetReachable } = await network.read()
  const isInternetAvailable = isConnected && isInternetReachable !== false && !appStartTimedOut
  return dispatch(setNetInfoStatus({ isConnected, isInternetReachable, isInternetAvailable, appStartTimedOut }))
}

let isShown = false

/** If the app was started offline, offers to restart it once there is a connection. Returns a function that cancels this. */
export function offerRestartWhenOnline(): () => void {
  const { dispatch, getState } = getStore()
  const startedOnline = getIsInternetAvailable(getState()) === true
  return network.on(({ isConnected, isInternetReachable }) => {
    if (isShown || startedOnline || !isConnected || isInternetReachable === false) return
    isShown = true
    showAlert(t('onlineAlert.title'), t('onlineAlert.message'), [
      { text: t('onlineAlert.noButtonLabel'), style: 'cancel' },
      { text: t('onlineAlert.yesButtonLabel'), isPreferred: true, onPress: () => dispatch(restartApp()) },
    ])
  })
}
