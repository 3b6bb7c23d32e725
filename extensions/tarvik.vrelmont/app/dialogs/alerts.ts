import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'
import { I18n } from 'brivola.i18n/app/I18n'

const DAY = 86_400
const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')

/** Splits a waiting time into whole days and the rest as "HH:mm:ss". */
export function splitWait(seconds: number): { count: number; waitTime: string } {
  const rest = seconds % DAY
  return {
    count: Math.floor(seconds / DAY),
    waitTime: [rest / 3600, (rest % 3600) / 60, rest % 60].map(twoDigits).join(':'),
  }
}

/** Tells the customer that a limit is reached and, if the server says so, how long to wait. */
export function showAlertWithTime(
  wait: unknown,
  titleKey: string,
  messageKeys: { noTimeWait: string; withTimeWait: string },
  onPress?: () => void,
): void {
  const message = typeof wait === 'number' ? I18n.t(messageKeys.withTimeWait, splitWait(wait)) : I18n.t(messageKeys.noTimeWait)
  delayedAlert(I18n.t(titleKey), message, [{ text: 'OK', onPress }])
}

const MODAL_CLOSES_MS = 500

/** Shows an alert. On iOS it waits first, because iOS drops an alert that is opened while a modal is closing. */
export function delayedAlert(...alert: Parameters<typeof showAlert>): void {
  if (platform.os === 'ios') setTimeout(() => showAlert(...alert), MODAL_CLOSES_MS)
  else showAlert(...alert)
}
