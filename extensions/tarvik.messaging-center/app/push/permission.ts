import { showAlert } from '@app/device/alert'
import { openSettings, requestNotifications } from '@app/device/permissions'
import { push } from '@app/device/push'
import { t } from '../texts'

/** Nothing while the customer has not been asked. */
export async function hasPushPermission(): Promise<boolean | undefined> {
  const state = await push.permission()
  return state === 'other' ? undefined : state === 'authorized'
}

/** Asks for push messages; who refused them once can only change that in the device's settings. */
export const requestPushPermissionManually =
  (onCancel: () => void = () => undefined) =>
  async (): Promise<void> => {
    if ((await hasPushPermission()) !== false) {
      await requestNotifications(['alert', 'badge', 'sound'])
      return
    }
    showAlert(
      t('manualPushAlertTitle'),
      t('manualPushAlertMessage'),
      [
        { text: t('manualPushAlertCancleText'), style: 'cancel', onPress: onCancel },
        { text: t('manualPushAlertSettingsText'), onPress: openSettings },
      ],
      { cancelable: false },
    )
  }
