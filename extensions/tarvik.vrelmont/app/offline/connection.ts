import { showAlert } from '@app/device/alert'
import { network } from '@app/device/network'
import { restartApp } from 'brivola.application/app/state/actions'
import { getStore } from 'brivola.redux/app/store'
import { setNetInfoStatus } from '../state/actions'
import { getIsInternetAvailable, getNetInfoStatus } from '../state/selectors'
import { t } from '../texts'

/** Writes whether the app runs online. Once a start has taken too long, it stays offline until the next one. */
export async function fetchNetInfoStatus(timedOut: boolean | null = null) {
  const { dispatch, getState } = getStore()
  const appStartTimedOut = getNetInfoStatus(getState())?.appStartTimedOut ?? timedOut
  const { isConnected, isInternetReachable } = await network.read()
  const isInternetAvailable = isConnected && isInternetReachable !== false && !appStartTimedOut
  return dispatch(setNetInfoStatus({ isConnected, isInternetReachable, isInternetAvailable, appStartTimedOut }))
}

let isShown = false

/** After a start without internet: offers a new start, once, when the connection is back. The result ends the listening. */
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
