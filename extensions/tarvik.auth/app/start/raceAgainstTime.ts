import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { type Dispatch, kindOf, type State } from '@app/resources'
import { getOfflineModeSettings } from '@app/settings/selectors'
import { isAuthenticated } from 'brivola.application/app/customer/selectors'
import { fetchNetInfoStatus } from 'tarvik.vrelmont/app/offline/connection'
import { offlineModeAlert } from 'tarvik.vrelmont/app/state/actions'
import { sessionCheck } from '../session/sessionCheck'
import { t } from '../texts'

const TIME_LIMIT_MS = platform.os === 'ios' && !platform.browser ? 13_000 : 30_000

const STEP_MS = 1000

/**
 * Calls `action` after this time, and returns a function that prevents that. Doesn't count the time that customers spend in other
 * apps: phones stop the app then, so no response can arrive. When they return, only one step has passed.
 */
function startTimer(action: () => void, ms: number): () => void {
  let left = ms
  const timer = setInterval(() => {
    left -= STEP_MS
    if (left > 0) return
    clearInterval(timer)
    action()
  }, STEP_MS)
  return () => clearInterval(timer)
}

/**
 * Resolves when the work is done or the time is up. After a time-out, the app runs offline until it restarts. Signed-in customers
 * may choose to go offline earlier, if the client offers that.
 */
export function raceAgainstTime(work: Promise<unknown>, dispatch: Dispatch, getState: () => State): Promise<void> {
  return new Promise(resolve => {
    let hasEnded = false
    async function end(isTimedOut: boolean) {
      if (hasEnded) return
      hasEnded = true
      stopTimer()
      await fetchNetInfoStatus(isTimedOut).catch(() => console.warn('The state of the connection could not be read'))
      resolve()
    }
    const stopTimer = startTimer(() => {
      console.warn('The start took too long, so the app is offline.')
      void end(true)
    }, TIME_LIMIT_MS)
    work.catch(error => console.warn('The start-up work failed', kindOf(error))).then(() => end(false))

    const { enabled, timeout } = getOfflineModeSettings(getState())
    if (enabled) startTimer(offerOffline, timeout)

    function offerOffline() {
      if (hasEnded || !isAuthenticated(getState())) return
      // The customer is already asked to sign in again, so there is nothing left to wait for.
      if (sessionCheck.isInvalid) return void end(false)
      const buttons = [
        { text: t('offlineAlert.confirmButtonText'), onPress: goOffline },
        { text: t('offlineAlert.cancelButtonText'), style: 'cancel' as const },
      ]
      showAlert(t('offlineAlert.title'), t('offlineAlert.message'), buttons, { cancelable: false })
    }
    async function goOffline() {
      await end(true)
      dispatch(offlineModeAlert())
    }
  })
}
