import { showAlert } from '@app/device/alert'
import { isOutdated } from '@app/device/restart'
import { restartApp } from '../restart/restartApp'
import { t } from '../texts'

/** Runs an action whose code is loaded on demand. If loading fails, shows the customer a message. */
export async function orTell(open: () => Promise<unknown>): Promise<void> {
  try {
    await open()
  } catch {
    const close = { text: t('closeButton'), style: 'cancel' as const }
    if (await isOutdated()) showAlert(t('newVersionMessage'), '', [close, { text: t('restartButton'), onPress: restartApp }])
    else showAlert(t('networkErrorTitle'), t('networkErrorMessage'), [close])
  }
}
