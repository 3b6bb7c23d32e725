import { createElement, type ReactElement, useSyncExternalStore } from 'react'
import { AlertDialog } from './AlertDialog'
import { alertQueue } from './queue'
import type { ShowAlert } from './types'

export type { AlertButton, AlertOptions } from './types'

export const showAlert: ShowAlert = alertQueue.add

/** Does nothing in browsers, where no alert gets lost. */
export const showLostAlert = () => {}

/** Shows the alerts. Mount it once, beside the root component. */
export function AlertHost(): ReactElement | null {
  const alert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current)
  if (!alert) return null
  return createElement(AlertDialog, { key: alert.id, alert, onClose: button => alertQueue.close(alert.id, button) })
}
