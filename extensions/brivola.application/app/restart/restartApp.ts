import { showAlert } from '@app/device/alert'
import { canRestart, restart } from '@app/device/restart'
import { flushStore } from 'brivola.persist/app/persistence'
import { t } from '../texts'

const TASKS_LIMIT_MS = 1000

const tellOffline = () =>
  new Promise<void>(onPress =>
    showAlert(t('networkErrorTitle'), t('networkErrorMessage'), [{ text: t('tryAgainButton'), onPress }], { cancelable: false }),
  )

const tasks = [() => flushStore().catch(() => console.warn('The state could not be stored before the restart.'))]

/** Adds a task for each restart. Use it to undo changes to the phone, because a restart ends the code without cleaning up. */
export function beforeRestart(task: () => Promise<void>): void {
  tasks.push(task)
}

/** Restarts the app's JavaScript code. Stores the state first, unless that takes too long. */
export async function restartApp(): Promise<void> {
  const limit = new Promise(resolve => setTimeout(resolve, TASKS_LIMIT_MS))
  await Promise.race([Promise.all(tasks.map(task => task())), limit])
  while (!(await canRestart())) await tellOffline()
  restart()
}
