import type { Page } from '@playwright/test'

/**
 * From now on: how many milliseconds the page itself has kept a processor busy. What else the machine does, which makes every
 * clock run on, does not count.
 */
export async function busyTime(page: Page): Promise<() => Promise<number>> {
  const session = await page.context().newCDPSession(page)
  await session.send('Performance.enable', { timeDomain: 'threadTicks' })
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics')
    return metrics.find(({ name }) => name === 'TaskDuration')!.value * 1000
  }
  const before = await read()
  return async () => (await read()) - before
}

interface TraceEvent {
  name: string
  /** Processor time in microseconds. */
  tdur?: number
}

/** Starts recording. The result stops it, and returns the processor time of the page's longest single task in milliseconds. */
export async function longestTask(page: Page): Promise<() => Promise<number>> {
  const browser = page.context().browser()!
  await browser.startTracing(page, { categories: ['-*', 'disabled-by-default-devtools.timeline'] })
  return async () => {
    const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] }
    const tasks = traceEvents.filter(({ name }) => name === 'RunTask')
    return Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000))
  }
}
