import { appState } from '@app/device/app-state'
import { createElement, type ReactElement, useSyncExternalStore } from 'react'
import { Alert, Platform } from 'react-native'
import { AlertDialog } from './AlertDialog'
import { alertQueue, type OpenAlert } from './queue'
import type { AlertButton, ShowAlert } from './types'

export type { AlertButton, AlertOptions } from './types'

export const showAlert: ShowAlert = alertQueue.add

/** Returns whether the system's own alert can show all buttons. On Android, it would leave out all after the third. */
function fitsSystemAlert({ buttons }: OpenAlert): boolean {
  return Platform.OS === 'ios' || buttons.length <= 3
}

/** Time until a new alert covers the app. */
const APPEARED_AFTER_MS = 1000

let lastShown: { alert: OpenAlert; at: number } | undefined

/** Shows the next alert in the system's own dialog. In the background, phones would lose it, so it waits for the customer. */
function showNext() {
  const alert = alertQueue.current()
  if (!alert || alert === lastShown?.alert || !fitsSystemAlert(alert) || appState.current() !== 'active') return
  const shown = { alert, at: Date.now() }
  lastShown = shown
  const close = (button?: AlertButton) => {
    if (shown === lastShown) alertQueue.close(alert.id, button)
  }
  const onDismiss = () => {
    // Android closes an alert that isn't cancelable only together with the app's window. It isn't shown again, because the next
    // window restarts the JavaScript, and the alert's buttons would then do nothing.
    if (alert.cancelable) close()
  }
  const buttons = alert.buttons.map(button => ({ ...button, onPress: () => close(button) }))
  Alert.alert(alert.title, alert.message, buttons, { cancelable: alert.cancelable ?? false, onDismiss })
}

alertQueue.subscribe(showNext)
appState.on(showNext)

/**
 * Call this when the customer touches the app. An open alert would prevent that, so the phone must have lost it, for example
 * because the customer was just leaving. All later alerts would wait for it.
 */
export function showLostAlert(): void {
  if (!lastShown || Date.now() - lastShown.at < APPEARED_AFTER_MS) return
  lastShown = undefined
  showNext()
}

/** Shows the alerts that have too many buttons for the system's own alert. Mount it once, beside the root component. */
export function AlertHost(): ReactElement | null {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current)
  if (!alert || fitsSystemAlert(alert)) return null
  return createElement(AlertDialog, { key: alert.id, alert, onClose: button => alertQueue.close(alert.id, button) })
}
