import { showAlert } from '@app/device/alert'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { t } from '../texts'

const SENDING = 'sending_receipt'

export const markSending = (isSending: boolean) =>
  isSending ? AsyncStorageUtils.setItem(SENDING, true) : AsyncStorageUtils.removeItem(SENDING)

/** Phones may close the app while it sends a receipt. At the next start, this asks the customer to check whether it has arrived. */
export async function appDidFinishLaunching(): Promise<void> {
  if (!(await AsyncStorageUtils.getItem(SENDING))) return
  await markSending(false)
  showAlert(t('unconfirmedReceiptTitle'), t('unconfirmedReceiptText'))
}
