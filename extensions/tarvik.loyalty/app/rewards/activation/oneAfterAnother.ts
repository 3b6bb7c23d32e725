import { withTimeout } from '@app/device/with-timeout'
import { kindOf, timeLimitOf } from '@app/resources'

interface Entry<Result> {
  job: () => Promise<Result>
  notifier: (outcome: { success: true; data: Result } | { success: false; error: unknown }) => void
}

let last = Promise.resolve()

/** Sends requests that activate or deactivate rewards to the server, one at a time and in their order. */
export function runViaPriorityQueue<Result>(entry?: Entry<Result>): void {
  if (!entry) return
  last = last
    // With a time limit, because a request that never ends would block all later ones.
    .then(() => withTimeout(timeLimitOf(), entry.job()))
    .then(
      data => void entry.notifier({ success: true, data }),
      error => void entry.notifier({ success: false, error }),
    )
    .catch(error => console.warn('The result of activating or deactivating a reward could not be shown', kindOf(error)))
}
