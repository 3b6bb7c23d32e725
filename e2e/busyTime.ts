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
