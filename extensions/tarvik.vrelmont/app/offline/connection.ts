import { showAlert } from '@app/device/alert'
import { appState } from '@app/device/app-state'
import { type NetworkState, network } from '@app/device/network'
import { isOnline } from '@app/device/network/reconnect'
import { restartApp } from 'brivola.application/app/state/actions'
import { getStore } from 'brivola.redux/app/store'
import { setNetInfoStatus } from '../state/actions'
import { getIsInternetAvailable, getNetInfoStatus } from '../state/selectors'
import { t } from '../texts'

/**
 * How long the customer must be away before the app assumes that the connection may have changed. Customers who only lock their
 * phone in a queue aren't asked while they show their card.
 */
const AWAY_MS = 60_000

/** Stores whether the app is online. If startup has taken too long, the app counts as offline until it is restarted. */
export async function fetchNetInfoStatus(timedOut: boolean | null = null) {
  const { dispatch, getState } = getStore()
  const appStartTimedOut = getNetInfoStatus(getState())?.appStartTimedOut ?? timedOut
  const { isConnected, isInternetReachable } = await network.read()
  const isInternetAvailable = isConnected && isInternetReachable !== false && !appStartTimedOut
  return dispatch(setNetInfoStatus({ isConnected, isInternetReachable, isInternetAvailable, appStartTimedOut }))
}

/**
 * If the app was started offline, offers to restart it once there is a connection. Returns a function that cancels this. Call it
 * when the start has ended: until then, the connection may come back in time.
 */
export function offerRestartWhenOnline(): () => void {
  const { dispatch, getState } = getStore()
  if (getIsInternetAvailable(getState()) === true) return () => {}
  // If the start took too long despite a connection, that connection is too slow. Waits for another one, or until the customer
  // returns to the app after a while, because the same connection may be faster by then.
  let isWaiting = getNetInfoStatus(getState())?.appStartTimedOut === true
  let question: 'open' | 'declined' | undefined
  let leftAt = Number.POSITIVE_INFINITY
  function offerIfOnline(state: NetworkState) {
    if (!isOnline(state)) isWaiting = false
    if (!isOnline(state) || isWaiting || question) return
    question = 'open'
    showAlert(t('onlineAlert.title'), t('onlineAlert.message'), [
      {
        text: t('onlineAlert.noButtonLabel'),
        style: 'cancel',
        onPress: () => {
          question = 'declined'
        },
      },
      { text: t('onlineAlert.yesButtonLabel'), isPreferred: true, onPress: () => dispatch(restartApp()) },
    ])
  }
  const cleanUps = [
    network.on(offerIfOnline),
    appState.on(next => {
      if (next === 'background') leftAt = Date.now()
      if (next !== 'active') return
      if (Date.now() - leftAt >= AWAY_MS) {
        isWaiting = false
        // Customers who were busy at the till may want to use the whole app now.
        if (question === 'declined') question = undefined
        void network.read().then(offerIfOnline)
      }
      leftAt = Number.POSITIVE_INFINITY
    }),
  ]
  return () => {
    for (const cleanUp of cleanUps) cleanUp()
  }
}
