import { getAppInitQueueComplete } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'

/** Runs the task once session, client settings and navigation are available. */
export function whenReady(task: () => void): void {
  const { getState, subscribe } = getStore()
  if (getAppInitQueueComplete(getState())) {
    task()
    return
  }
  let isWaiting = true
  const stop = subscribe(() => {
    if (!isWaiting || !getAppInitQueueComplete(getState())) return
    // The flag is needed because an action dispatched by a subscriber notifies the same subscribers again.
    isWaiting = false
    stop()
    task()
  })
}
