import { addControl } from '@app/device/dev'
import { alertQueue, type OpenAlert } from './queue'
import type { ShowAlert } from './types'

export type { AlertButton, AlertOptions } from './types'

type AlertControl = {
  readonly shown: OpenAlert | null
  press(text: string): void
}

declare module '@app/device/dev' {
  interface Dev {
    alert: AlertControl
  }
}

function press(text: string): void {
  const alert = alertQueue.current()
  const button = alert?.buttons.find(candidate => candidate.text === text)
  if (!alert || !button) throw new Error(alert ? `The alert "${alert.title}" has no button "${text}"` : 'No alert is open')
  alertQueue.close(alert.id, button)
}

addControl('alert', () => {
  alertQueue.clear()
  return {
    get shown() {
      return alertQueue.current()
    },
    press,
  }
})

export const showAlert: ShowAlert = alertQueue.add
export const showLostAlert = () => {}
export const AlertHost = () => null
