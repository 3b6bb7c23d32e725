import { showAlert } from '@app/device/alert'
import { t } from './texts'

/** Shows a message in a dialog, for push messages that arrive while the app is open. */
export const displayLocalNotification = (title: string, message: string, onPress: () => void): void =>
  showAlert(title, message, [{ text: t('messageReceivedAlertDismiss') }, { text: t('messageReceivedAlertView'), onPress }])
