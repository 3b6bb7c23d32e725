import { chromium } from '@playwright/test'
import { findChromium } from '../scripts/chromium.mjs'
import { provideChromium } from '../scripts/install.mjs'

/** Runs in the page before the app's scripts. Records when the first text appears, and when `content` contains text. */
function watch(content) {
  // Replaces style rules for other browsers, because they would slow this one down while devtools are attached.
  const insertRule = CSSStyleSheet.prototype.insertRule
  CSSStyleSheet.prototype.insertRule = function (rule, ...place) {
    return insertRule.call(this, /::-(moz|webkit-search)/.test(rule) ? 'unknown{}' : rule, ...place)
  }
  // Turns logging off, because sending the logs to devtools would take time.
  console.log = () => {}
  const times = {}
  const hasText = selector => document.querySelector(selector)?.textContent.trim()
  const look = () => {
    if (!times.text && hasText('#root')) {
      const scripts = performance.getEntriesByType('resource').filter(({ name }) => new URL(name).pathname.endsWith('.js'))
      times.text = performance.mark('text').startTime
      times.kib = scripts.reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0) / 1024
    }
    if (!hasText(content)) return requestAnimationFrame(look)
    times.content = performance.now()
    window.startTimes = times
  }
  performance.mark('start')
  requestAnimationFrame(look)
}

/** Stores the sample customer's session where the app expects it, as after a login. */
const signIn = () => localStorage.setItem('app-20417:tarvik.auth.session', JSON.stringify({ access_token: 'tok-mila' }))

/** Matches the old and the new design of the home screen, so that an older version can be measured too. */
const points = '[data-testid="genericProfile.points"], [data-testid="profile.points"]'

/** Each measurement opens a new page with an empty cache. The CPU is throttled to a quarter of its speed, unless `speed` is 1. */
export async function openBrowser() {
  provideChromium()
  const browser = await chromium.launch({ executablePath: findChromium() })
  const system = await browser.newBrowserCDPSession()

  async function inNewPage(use, { isCustomer = false, content = '#root', speed = 1 / 4, latency = 0 } = {}) {
    const context = await browser.newContext({ viewport: { width: 375, height: 812 }, locale: 'en-GB' })
    const page = await context.newPage()
    const session = await context.newCDPSession(page)
    await session.send('Emulation.setCPUThrottlingRate', { rate: 1 / speed })
    if (latency) {
      await session.send('Network.enable')
      const unlimited = { offline: false, downloadThroughput: -1, uploadThroughput: -1 }
      await session.send('Network.emulateNetworkConditions', { ...unlimited, latency })
    }
    await page.addInitScript(watch, content)
    if (isCustomer) await page.addInitScript(signIn)
    const numbers = await use(page, session)
    await context.close()
    return numbers
  }

  const startTimes = async page => (await page.waitForFunction(() => window.startTimes)).jsonValue()
  const settle = page => page.waitForTimeout(1500)

  async function trace(page, category, act) {
    await browser.startTracing(page, { categories: [category] })
    const result = await act()
    return { result, events: JSON.parse(await browser.stopTracing()).traceEvents }
  }

  /** Returns the CPU time of all pages, in ms. CPU throttling would increase the result. */
  async function workOfAllThreads() {
    const { processInfo } = await system.send('SystemInfo.getProcessInfo')
    const pages = processInfo.filter(({ type }) => type === 'renderer')
    return pages.reduce((sum, { cpuTime }) => sum + cpuTime * 1000, 0)
  }

  /**
   * `work` is the main thread's CPU time until the first text. `threads` is the CPU time of all threads until the content
   * appears: phones have few cores, so work on other threads also delays the app.
   */
  const startUp = (url, options) =>
    inNewPage(async page => {
      const before = await workOfAllThreads()
      const { result, events } = await trace(page, 'blink.user_timing', async () => {
        await page.goto(url)
        const times = await startTimes(page)
        return { ...times, threads: (await workOfAllThreads()) - before }
      })
      const cpuTime = mark => events.findLast(({ name }) => name === mark).tts / 1000
      return { ...result, work: cpuTime('text') - cpuTime('start') }
    }, options)

  /** Presses an element, and returns the CPU time of the scripts that run in response, in ms. */
  async function press(page, session, selector) {
    const target = page.locator(selector).filter({ visible: true }).first()
    await target.scrollIntoViewIfNeeded()
    await settle(page)
    const { x, y, width, height } = await target.boundingBox()
    const scriptTime = async () =>
      (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration').value * 1000
    const before = await scriptTime()
    await page.mouse.click(x + width / 2, y + height / 2)
    await settle(page)
    return (await scriptTime()) - before
  }

  return {
    startUp,
    /** Measures startup for a signed-in customer. `content` is the time until the home screen shows the customer's points. */
    customerStart: (url, speed, latency) => startUp(url, { isCustomer: true, content: points, speed, latency }),

    /**
     * Opens the messages, goes back, and opens a reward. Does this twice, and returns the times of the second round, when all
     * code is already loaded.
     */
    moveAround: (url, speed) =>
      inNewPage(
        async (page, session) => {
          await session.send('Performance.enable', { timeDomain: 'threadTicks' })
          await page.goto(url)
          await startTimes(page)
          const times = {}
          for (let time = 0; time < 2; time++) {
            times.tab = await press(page, session, '[data-testid="tabBarItem.Messages"], [data-testid="tabBarItem.Menu"]')
            times.home = await press(page, session, '[data-testid="tabBarItem.Loyalty club"]')
            times.screen = await press(page, session, '[data-testid="reward.item.103"]')
            await page.goBack()
          }
          return times
        },
        { isCustomer: true, content: points, speed },
      ),

    /** Calls a function that bench/page provides. */
    inPage: (url, name, ...args) =>
      inNewPage(async page => {
        await page.goto(url)
        return page.evaluate(([name, args]) => window.bench[name](...args), [name, args])
      }),

    /** Scrolls through a list in bench/page, and measures how long the page is blocked, in ms. */
    scroll: (url, list) =>
      inNewPage(async page => {
        await page.goto(url)
        await page.evaluate(list => window.bench.openList(list), list)
        await page.waitForFunction(() => window.bench.findList())
        await page.waitForTimeout(3000)
        const scroll = () => page.evaluate(() => window.bench.scroll())
        const { events } = await trace(page, 'disabled-by-default-devtools.timeline', scroll)
        const tasks = events.filter(({ name, tdur }) => name === 'RunTask' && tdur).map(({ tdur }) => tdur / 1000)
        return { longest: tasks.reduce((longest, time) => Math.max(longest, time), 0) }
      }),
    close: () => browser.close(),
  }
}
