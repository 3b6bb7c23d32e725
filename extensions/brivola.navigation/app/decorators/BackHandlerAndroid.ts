import { backButton } from '@app/device/back-button'
import { notice } from '@app/device/toast'
import { t } from '../texts'

const ALERT_MS = 3000
const listeners = new Map<() => boolean, () => void>()
let isDisplayed = false

/** Asks for a second press before the back button closes the app. */
export const BackHandlerAndroid = {
  displayAlert() {
    isDisplayed = true
    notice(t('androidExitMessage'), true)
    setTimeout(() => {
      isDisplayed = false
    }, ALERT_MS)
  },
  isAlertDisplayed: () => isDisplayed,
  exitApp: () => backButton.exitApp(),
  /** A handler answers true when it took the press. */
  addListener(handler: () => boolean) {
    if (!listeners.has(handler)) listeners.set(handler, backButton.on(handler))
  },
  removeListener(handler: () => boolean) {
    listeners.get(handler)?.()
    listeners.delete(handler)
  },
}
