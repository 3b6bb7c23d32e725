import { showAlert } from '@app/device/alert'
import { clipboard } from '@app/device/clipboard'
import { platform } from '@app/device/platform'
import { notice } from '@app/device/toast'
import { t } from '../texts'

/** Copies a text, such as an invite code, and tells the customer so. */
export async function copyToClipboard(text: string): Promise<void> {
  await clipboard.set(text)
  if (platform.os === 'ios') showAlert(t('copyToClipboard.copiedText'))
  else notice(t('copyToClipboard.copiedText'))
}
