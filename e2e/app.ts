import { test as base, expect, type Locator, type Page } from '@playwright/test'
import { startServer } from '../dev/api/startServer'

type Server = Awaited<ReturnType<typeof startServer>>

interface Choices {
  /** Build values laid over the sample client's. */
  build: Record<string, unknown>
  /** Start values for the stand-ins of the device services. */
  device: Record<string, unknown>
  /** What the development server starts with. */
  serverOptions: Parameters<typeof startServer>[0]
}

interface Fixtures extends Choices {
  server: Server
  /** The app, not opened yet: a journey may first change the server or the browser. */
  app: App
}

/** Customers sign in on the classic screens, in place of those that the client can configure. */
export const classicLogin = { auth: { login_flow: { enabled: false } } }

/** Where the bundle is served. `npm run journeys` says so; whoever starts Playwright himself names a bundle of his own. */
export const appUrl = process.env.JOURNEYS_URL ?? 'http://localhost:4190'

/** What a customer does in the app, and what a journey asks the development server. */
export class App {
  constructor(
    readonly page: Page,
    readonly server: Server,
  ) {}

  async open(path = '/') {
    await this.page.goto(appUrl + path)
  }

  /** Puts the session of a sample account where the app keeps it: `mila` is signed in at the next start. */
  async signIn(name: string) {
    const session = JSON.stringify({ access_token: `tok-${name}` })
    await this.page.addInitScript(text => {
      // Pages shown in a closed frame have no storage.
      if (origin === 'null' || sessionStorage.getItem('signedInByJourney')) return
      sessionStorage.setItem('signedInByJourney', 'yes')
      localStorage.setItem('app-20417:tarvik.auth.session', text)
    }, session)
  }

  /** The customer looks at another app for a moment. */
  leaveAndReturn() {
    return this.page.evaluate(() => {
      for (const state of ['hidden', 'visible']) {
        Object.defineProperty(document, 'visibilityState', { value: state, configurable: true })
        document.dispatchEvent(new Event('visibilitychange'))
      }
    })
  }

  /** At the top of what scrolls a turn of the wheel shows the button that loads anew. */
  async refresh(place: Page | Locator = this.page) {
    const button = place.getByTestId('refresh')
    const isShown = () => button.evaluateAll(buttons => buttons.findIndex(each => each.parentElement!.clientHeight > 40))
    await this.page.mouse.move(187, 500)
    await expect(async () => {
      await this.page.mouse.wheel(0, -50)
      await expect.poll(isShown, { timeout: 1000 }).toBeGreaterThan(-1)
      // On a busy machine it has gone again before the press.
      await button.nth(await isShown()).click({ timeout: 1000 })
    }).toPass()
  }

  /** A request to the development controls. */
  async control(method: string, path: string, body?: unknown) {
    const response = await fetch(`${this.server.url}/dev/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    })
    if (!response.ok) throw new Error(`${method} /dev/${path}: ${response.status} ${await response.text()}`)
    return response.headers.get('content-type')?.includes('json') ? response.json() : undefined
  }

  /** The server does what the next such request asks for, and nobody hears of it. */
  async loseAnswer(method: string, address: RegExp) {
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
    // Other tabs of the browser run the same build.
    await context.addInitScript(values => Object.assign(globalThis, values), { devBuild, devDevice: device })
    await use(new App(page, server))
  },
})

export { expect, type Page }
