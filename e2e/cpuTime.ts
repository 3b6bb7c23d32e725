import type { Page } from '@playwright/test'

/**
 * Starts measuring. The returned function returns how many milliseconds of CPU time the page has used since. Unlike the time on a
 * clock, this doesn't depend on how busy the machine is.
 */
export async function measureCpuTime(page: Page): Promise<() => Promise<number>> {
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
  /** CPU time in microseconds. */
  tdur?: number
}

/** Starts recording. The returned function stops it, and returns the CPU time of the page's longest task in milliseconds. */
export async function measureLongestTask(page: Page): Promise<() => Promise<number>> {
  const browser = page.context().browser()!
  await browser.startTracing(page, { categories: ['-*', 'disabled-by-default-devtools.timeline'] })
  return async () => {
    const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] }
    const tasks = traceEvents.filter(({ name }) => name === 'RunTask')
    return Math.max(...tasks.map(({ tdur = 0 }) => tdur / 1000))
  }
}
