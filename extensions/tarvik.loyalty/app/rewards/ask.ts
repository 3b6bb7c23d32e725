import { showAlert } from '@app/device/alert'

export interface Question {
  title: string
  text: string
  cancel: string
  confirm: string
}

let isAsking = false

/**
 * Asks the customer for confirmation, for example before they spend points. If another question is already open, doesn't ask and
 * calls `onCancel`. Otherwise a double tap would open two alerts, and the second one would appear after the first payment.
 */
export function ask({ title, text, cancel, confirm }: Question, onConfirm: () => void, onCancel?: () => void): void {
  if (isAsking) {
    onCancel?.()
    return
  }
  isAsking = true
  const answer = (next?: () => void) => () => {
    isAsking = false
    next?.()
  }
  showAlert(title, text, [
    { text: cancel, style: 'cancel', onPress: answer(onCancel) },
    { text: confirm, onPress: answer(onConfirm) },
  ])
}
