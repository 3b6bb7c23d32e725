import { chromium } from '@playwright/test'
import { findChromium, howToGetChromium } from '../scripts/chromium.mjs'

/** Runs in the page from its first moment: notes when there is text to be painted, and what lies inside `content`. */
function watch(content) {
  // The browser's elements refuse style rules meant for others. While it is watched, as here, each refusal makes it read
  // the whole bundle again, which it does for no customer.
  const insertRule = CSSStyleSheet.prototype.insertRule
  CSSStyleSheet.prototype.insertRule = function (rule, ...place) {
    return insertRule.call(this, /::-(moz|webkit-search)/.test(rule) ? 'unknown{}' : rule, ...place)
  }
  const times = {}
  const hasText = selector => document.querySelector(selector)?.textContent.trim()
  const look = () => {
    if (!times.text && hasText('#root')) {
      const scripts = performance.getEntriesByType('resource').filter(({ name }) => new URL(name).pathname.endsWith('.js'))
      times.text = performance.now()
      times.kib = scripts.reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0) / 1024
    }
    if (!hasText(content)) return requestAnimationFrame(look)
    times.content = performance.now()
    window.startTimes = times
  }
  requestAnimationFrame(look)
}

/** As after a login: the sample customer's session lies where the app keeps it. */
const signIn = () => localStorage.setItem('app-20417:tarvik.auth.session', JSON.stringify({ access_token: 'tok-mila' }))

/** Every measurement opens a page of its own, with nothing in its cache, at a quarter of the processor's speed. */
export async function openBrowser() {
  const executablePath = findChromium()
  if (!executablePath) throw new Error(howToGetChromium)
  const browser = await chromium.launch({ executablePath })

  async function inNewPage(url, use, { isCustomer = false, content = '#root' } = {}) {
    const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'en-GB' })
    const page = await context.newPage()
    const session = await context.newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
    // Processor time, so that whatever else the machine does leaves it as it is.
    await session.send('Performance.enable', { timeDomain: 'threadTicks' })
    await page.addInitScript(watch, content)
    if (isCustomer) await page.addInitScript(signIn)
    await page.goto(url)
    const numbers = await use(page, session)
    await context.close()
    return numbers
  }

  const startTimes = async page => (await page.waitForFunction(() => window.startTimes)).jsonValue()
  const settle = page => page.waitForTimeout(1500)

  /** Presses what is named, and gives the time that scripts run until all that follows is done, in ms. */
  async function press(page, session, testId) {
    const target = page.getByTestId(testId).filter({ visible: true }).first()
    await target.scrollIntoViewIfNeeded()
    await settle(page)
    const { x, y, width, height } = await target.boundingBox()
    const read = async () =>
      (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration').value
    const before = await read()
    await page.mouse.click(x + width / 2, y + height / 2)
    await settle(page)
    return ((await read()) - before) * 1000
  }

  /** The longest that the page keeps the customer waiting while something happens, in ms. */
  async function longestTask(page, act) {
    await browser.startTracing(page, { categories: ['disabled-by-default-devtools.timeline'] })
    await act()
    const { traceEvents } = JSON.parse(await browser.stopTracing())
    const times = traceEvents.filter(({ name, tdur }) => name === 'RunTask' && tdur).map(({ tdur }) => tdur / 1000)
    return times.reduce((longest, time) => Math.max(longest, time), 0)
  }

  return {
    /** For a customer also the time when his loyalty home shows his points. */
    startUp: url => inNewPage(url, startTimes),
    customerStart: url => inNewPage(url, startTimes, { isCustomer: true, content: '[data-testid="profile.points"]' }),

    /** Changes the tab and opens a reward, each for the second time: by then their code is loaded. */
    moveAround: url =>
      inNewPage(
        url,
        async (page, session) => {
          const times = {}
          await startTimes(page)
          for (let time = 0; time < 2; time++) {
            times.tab = await press(page, session, 'tabBarItem.Menu')
            await press(page, session, 'tabBarItem.Loyalty club')
            times.screen = await press(page, session, 'reward.item.103')
            await page.goBack()
          }
          return times
        },
        { isCustomer: true, content: '[data-testid="reward.item.103"]' },
      ),

    /** Calls one of the functions that bench/page offers. */
    inPage: (url, name, ...args) =>
      inNewPage(url, page => page.evaluate(([name, args]) => window.bench[name](...args), [name, args])),

    /** Scrolls through one of the lists of bench/page. */
    scroll: (url, list) =>
      inNewPage(url, async page => {
        await page.evaluate(list => window.bench.openList(list), list)
        await page.waitForTimeout(3000)
        return { longest: await longestTask(page, () => page.evaluate(() => window.bench.scroll())) }
      }),
    close: () => browser.close(),
  }
}
