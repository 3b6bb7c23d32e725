import { getUser, isAuthenticated, isDeviceLoginEnabled, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { isTosRequired } from '../state/selectors'
import { onLoginDone } from './loginDone'
import { closeModalShowing, isAuthScreen, showFlowScreen, showModalScreen, verificationParams } from './openGate'

const TERMS = 'device_login_verification_screen'

let isCompleted = false

const showTerms = () =>
  showFlowScreen(true, ext('GenericAuthScreen'), { ...verificationParams(TERMS), customRegisterScreenKeys: [TERMS] })

/**
 * With device login, customers needn't register. They only have to accept the terms. Opens the screen for that if they haven't
 * done so yet, and returns false. Otherwise returns true, and the app may open.
 */
export function handleDeviceLoginScreens(): boolean {
  if (isCompleted || !isDeviceLoginEnabled()) return true
  const state = getStore().getState()
  if (!isAuthenticated(state)) return !showModalScreen(ext('ConsentScreen'), { canGoBack: false })
  if (isDeviceUser(getUser(state))) {
    if (isTosRequired(state) && showTerms()) return false
    onLoginDone()
    closeModalShowing(isAuthScreen)
  }
  isCompleted = true
  return true
}
