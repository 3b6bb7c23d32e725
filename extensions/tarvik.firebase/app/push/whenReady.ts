import { getAppInitQueueComplete } from 'brivola.application/app/state/selectors'
import { getStore } from 'brivola.redux/app/store'

/** Runs the task once the session, the client's settings and the navigation are there. */
export function whenReady(task: () => void): void {
  const { getState, subscribe } = getStore()
  if (getAppInitQueueComplete(getState())) {
    task()
    return
  }
  let isWaiting = true
  const stop = subscribe(() => {
    if (!isWaiting || !getAppInitQueueComplete(getState())) return
    // An action that follows from another's announcement reaches the same listeners twice.
    isWaiting = false
    stop()
    task()
  })
}
