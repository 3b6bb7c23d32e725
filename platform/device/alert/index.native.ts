import { createElement, type ReactElement, useSyncExternalStore } from 'react'
import { Alert, Platform } from 'react-native'
import { AlertDialog } from './AlertDialog'
import { alertQueue, type OpenAlert } from './queue'
import type { ShowAlert } from './types'

export type { AlertButton, AlertOptions } from './types'

export const showAlert: ShowAlert = alertQueue.add

/** Returns whether the system's own alert can show all buttons. On Android, it would leave out all after the third. */
function fitsSystemAlert({ buttons }: OpenAlert): boolean {
  return Platform.OS === 'ios' || buttons.length <= 3
}

let lastShown = 0

alertQueue.subscribe(() => {
  const alert = alertQueue.current()
  if (!alert || alert.id === lastShown || !fitsSystemAlert(alert)) return
  lastShown = alert.id
  const buttons = alert.buttons.map(button => ({ ...button, onPress: () => alertQueue.close(alert.id, button) }))
  Alert.alert(alert.title, alert.message, buttons, {
    cancelable: alert.cancelable ?? false,
    onDismiss: () => alertQueue.close(alert.id),
  })
})

/** Shows the alerts that have too many buttons for the system's own alert. Mount it once, beside the root component. */
export function AlertHost(): ReactElement | null {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current)
  if (!alert || fitsSystemAlert(alert)) return null
  return createElement(AlertDialog, { key: alert.id, alert, onClose: button => alertQueue.close(alert.id, button) })
}
