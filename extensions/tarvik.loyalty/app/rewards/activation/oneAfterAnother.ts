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
    console.warn('The outcome of a change could not be handled', kindOf(error))
  }
}

/** Sends changes of rewards to the server one at a time, in the order in which they were made. */
export async function runViaPriorityQueue<Result>(entry?: Entry<Result>): Promise<void> {
  if (entry) waiting.push(entry)
  const next = !isRunning && waiting.shift()
  if (!next) return
  isRunning = true
  try {
    // A request that never ends must not block the others forever.
    notify(next, { success: true, data: await withTimeout(timeLimitOf(), next.job()) })
  } catch (error) {
    notify(next, { success: false, error })
  }
  isRunning = false
  runViaPriorityQueue()
}
