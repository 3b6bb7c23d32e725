import { withTimeout } from '@app/device/with-timeout'
import { type AnyValue, kindOf, timeLimitOf } from '@app/resources'

type Outcome<Result> = { success: true; data: Result } | { success: false; error: unknown }

interface Entry<Result = AnyValue> {
  job: () => Promise<Result>
  notifier: (outcome: Outcome<Result>) => void
}

const waiting: Entry[] = []
let isRunning = false

function notify({ notifier }: Entry, outcome: Outcome<AnyValue>) {
  try {
    notifier(outcome)
  } catch (error) {
    console.warn('The result of activating or deactivating a reward could not be shown', kindOf(error))
  }
}

/** Sends requests that activate or deactivate rewards to the server, one at a time and in their order. */
export async function runViaPriorityQueue<Result>(entry?: Entry<Result>): Promise<void> {
  if (entry) waiting.push(entry)
  const next = !isRunning && waiting.shift()
  if (!next) return
  isRunning = true
  try {
    // With a time limit, because a request that never ends would block all later ones.
    notify(next, { success: true, data: await withTimeout(timeLimitOf(), next.job()) })
  } catch (error) {
    notify(next, { success: false, error })
  }
  isRunning = false
  runViaPriorityQueue()
}
