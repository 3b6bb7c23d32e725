import { showAlert } from '@app/device/alert'
import { canRestart, restart } from '@app/device/restart'
import { flushStore } from 'brivola.persist/app/persistence'
import { t } from '../texts'

const WRITE_LIMIT_MS = 1000

const tellOffline = () =>
  new Promise<void>(onPress =>
    showAlert(t('networkErrorTitle'), t('networkErrorMessage'), [{ text: t('tryAgainButton'), onPress }], { cancelable: false }),
  )

/** Restarts the app's JavaScript code. Stores the state first, unless that takes too long. */
export async function restartApp(): Promise<void> {
  const limit = new Promise(resolve => setTimeout(resolve, WRITE_LIMIT_MS))
  await Promise.race([flushStore().catch(() => console.warn('The state could not be stored before the restart.')), limit])
  while (!(await canRestart())) await tellOffline()
  restart()
}
