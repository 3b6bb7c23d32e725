import { getAppInitQueueComplete } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'

/** Runs the task once session, client settings and theme are available. */
export function whenReady(task: () => void): void {
  const { getState, subscribe } = getStore()
  if (getAppInitQueueComplete(getState())) {
    task()
    return
  }
  let isWaiting = true
  const stop = subscribe(() => {
    if (!isWaiting || !getAppInitQueueComplete(getState())) return
    // Makes sure that the task runs only once: the store may still call this listener after `stop`.
    isWaiting = false
    stop()
    task()
  })
}
