import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { startServer } from '../dev/api/startServer'

type Server = Awaited<ReturnType<typeof startServer>>

interface Choices {
  /** Build values that differ from the sample client's. */
  build: Record<string, unknown>
  /** Initial values for the fake device services. */
  device: Record<string, unknown>
  serverOptions: Parameters<typeof startServer>[0]
}

interface Fixtures extends Choices {
  server: Server
  /** The app. It isn't open yet, so that a journey can first change the server or the browser. */
  app: App
}

/** Replaces the configured login (steps from the client's settings) with the classic one (written in code). */
export const classicLogin = { auth: { login_flow: { enabled: false } } }

/** The address of the web build, which `npm run journeys` sets. */
export const appUrl = process.env.JOURNEYS_URL!

/** Acts as the customer, and controls the development server. */
export class App {
  constructor(
    readonly page: Page,
    readonly server: Server,
  ) {}

  async open(path = '/') {
    await this.page.goto(appUrl + path)
  }

  /** Signs in a sample customer such as "mila", by storing a session that the app finds at its next start. */
  async signIn(name: string) {
    const session = JSON.stringify({ access_token: `tok-${name}` })
    await this.page.addInitScript(text => {
      // Sandboxed frames have no storage. Reading it would throw an error.
      if (origin === 'null' || sessionStorage.getItem('signedInByJourney')) return
      sessionStorage.setItem('signedInByJourney', 'yes')
      localStorage.setItem('app-20417:tarvik.auth.session', text)
    }, session)
  }

  /** Leaves the app for a moment, as if the customer switched to another app, and returns to it. */
  leaveAndReturn() {
    return this.page.evaluate(() => {
      for (const state of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
        document.dispatchEvent(new Event('visibilitychange'))
      }
    })
  }

  /** Presses the refresh button, which appears when the customer scrolls up at the top of a list. */
  async refresh(place: Page | Locator = this.page) {
    const button = place.getByTestId('refresh')
    const isShown = () => button.evaluateAll(buttons => buttons.findIndex(each => each.parentElement!.clientHeight > 40))
    await this.page.mouse.move(187, 500)
    await expect(async () => {
      await this.page.mouse.wheel(0, -50)
      await expect.poll(isShown, { timeout: 1000 }).toBeGreaterThan(-1)
      // On a busy machine, the button may disappear before it is pressed.
      await button.nth(await isShown()).click({ timeout: 1000 })
    }).toPass()
  }

  /** Changes the development server's settings, customers or responses, or reads what it has received. */
  async control(method: string, path: string, body?: unknown) {
    const response = await fetch(`${this.server.url}/dev/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    if (!response.ok) throw new Error(`${method} /dev/${path}: ${response.status} ${await response.text()}`)
    return response.headers.get('content-type')?.includes('json') ? response.json() : undefined
  }

  /** Loses the response to the next matching request: the server processes the request, but the app gets a network error. */
  async loseResponse(method: string, address: RegExp) {
    let isLost = false
    await this.page.route(address, async route => {
      if (isLost || route.request().method() !== method) return route.fallback()
      isLost = true
      await route.fetch()
      await route.abort()
    })
  }

  requests(): Promise<{ method: string; path: string; headers: Record<string, string>; status: number }[]> {
    return this.control('GET', 'requests')
  }
}

export const test = base.extend<Fixtures>({
  build: [{}, { option: true }],
  device: [{}, { option: true }],
  serverOptions: [{}, { option: true }],
  server: async ({ serverOptions }, use) => {
    const server = await startServer(serverOptions)
    await use(server)
    await server.stop()
  },
  app: async ({ page, context, server, build, device }, use) => {
    const devBuild = {
      serverApiEndpoint: server.url,
      dashboardBaseUrl: server.url,
      outsideRoot: server.outsideUrl,
      release: false,
      ...build,
    }
    // Applies to all tabs of the browser, because a journey may open further tabs.
    await context.addInitScript(values => Object.assign(globalThis, values), { devBuild, devDevice: device })
    await use(new App(page, server))
    // The server stops next. A request that a journey still holds back would otherwise fail the journey.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  },
})

export { expect, type Page }
