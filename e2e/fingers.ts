import type { Page } from '@playwright/test'

/** Where a finger touches the page, and where it is lifted. */
type Way = [fromX: number, fromY: number, toX: number, toY: number]

const STEPS = 12
const FRAME_MS = 16

/**
 * Moves one or more fingers over the page at the same time. `hold` runs before they are lifted. Needs a page with
 * `test.use({ hasTouch: true, isMobile: true })`.
 */
export async function moveFingers(page: Page, ways: Way[], hold?: () => Promise<unknown>) {
  const browser = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove', step: number) => {
    const along = (from: number, to: number) => from + ((to - from) * step) / STEPS
    const touchPoints = ways.map(([x, y, toX, toY], id) => ({ id, x: along(x, toX), y: along(y, toY) }))
    return browser.send('Input.dispatchTouchEvent', { type, touchPoints })
  }
  await touch('touchStart', 0)
  for (let step = 1; step <= STEPS; step++) {
    await touch('touchMove', step)
    await page.waitForTimeout(FRAME_MS)
  }
  await hold?.()
  await browser.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await browser.detach()
}
