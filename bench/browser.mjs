import { chromium } from '@playwright/test'
import { findChromium, howToGetChromium } from '../scripts/chromium.mjs'

/** Runs in the page from its first moment: notes when the first text is there to be painted. */
function watchForText() {
  const look = () => {
    if (!document.getElementById('root')?.textContent.trim()) return requestAnimationFrame(look)
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => new URL(name).pathname.endsWith('.js'))
    window.firstText = {
      text: performance.now(),
      kib: scripts.reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0) / 1024,
    }
  }
  requestAnimationFrame(look)
}

/** Every measurement opens a page of its own, with nothing in its cache, at a quarter of the processor's speed. */
export async function openBrowser() {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(howToGetChromium)
  const browser = await chromium.launch({ executablePath })

  async function inNewPage(url, use) {
    const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'en-GB' })
    const page = await context.newPage()
    const session = await context.newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    await page.addInitScript(watchForText)
    await page.goto(url)
    const numbers = await use(page)
    await context.close()
    return numbers
  }

  return {
    startUp: url => inNewPage(url, async page => (await page.waitForFunction(() => window.firstText)).jsonValue()),
    /** Calls one of the functions that bench/page offers. */
    inPage: (url, name, ...args) =>
      inNewPage(url, page => page.evaluate(([name, args]) => window.bench[name](...args), [name, args])),
    close: () => browser.close(),
  }
}
