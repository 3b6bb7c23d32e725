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
    // The store may call this function once more after `stop`. `isWaiting` makes sure that the task runs only once.
    isWaiting = false
    stop()
    task()
  })
}
