import { showAlert } from '@app/device/alert'
import { platform } from '@app/device/platform'

const MODAL_CLOSES_MS = 500

/** iOS drops an alert that comes while a modal is still closing. */
export function delayedAlert(...alert: Parameters<typeof showAlert>): void {
  if (platform.os === 'ios') setTimeout(() => showAlert(...alert), MODAL_CLOSES_MS)
  else showAlert(...alert)
}
