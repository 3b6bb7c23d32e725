import { showAlert } from '@app/device/alert'
import { isOutdated } from '@app/device/restart'
import { restartApp } from '../restart/restartApp'
import { t } from '../texts'

/** For what a press opens and whose code is loaded only then: when that fails, the customer reads why nothing opens. */
export async function orTell(open: () => Promise<unknown>): Promise<void> {
  try {
    await open()
  } catch {
    const close = { text: t('closeButton'), style: 'cancel' as const }
    if (await isOutdated()) showAlert(t('newVersionMessage'), '', [close, { text: t('restartButton'), onPress: restartApp }])
    else showAlert(t('networkErrorTitle'), t('networkErrorMessage'), [close])
  }
}
