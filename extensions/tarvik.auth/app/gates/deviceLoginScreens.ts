import { getUser, isAuthenticated, isDeviceLoginEnabled, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { getStore } from 'brivola.redux/app/store'
import { ext } from '../names'
import { isTosRequired } from '../state/selectors'
import { onLoginDone } from './loginDone'
import { closeModalShowing, isAuthScreen, showFlowScreen, showModalScreen, verificationParams } from './openGate'

/** The app's own step for the terms. */
export const TERMS = 'device_login_verification_screen'

let isCompleted = false

const showTerms = () =>
  showFlowScreen(true, ext('GenericAuthScreen'), { ...verificationParams(TERMS), customRegisterScreenKeys: [TERMS] })

/** With device login, customers only have to accept the terms. Shows the terms if necessary. Returns whether the app may open. */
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
