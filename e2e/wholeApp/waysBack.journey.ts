import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { begin, classic, comeIn, configured, requestsOf, startOf, type Way } from './waysIn'

// Customers go back while a request of their login is in flight. Whatever becomes of the answer, the login that they left signs
// nobody in, and they can sign in in another way without a restart.

type Held = Awaited<ReturnType<typeof intercept>>

/** Ends a request in each way that its answer can take. */
const fates: Record<string, ((held: Held) => Promise<unknown>) | undefined> = {
  'comes late': held => held.pass(),
  async 'is lost'(held) {
    await held.process()
    await held.lose()
  },
  'never comes': undefined,
}

/** Takes the steps until the request is sent, and holds it. */
async function comeInUntil(page: Page, request: string, { steps }: Way) {
  const [method, path] = request.split(' ')
  const held = await intercept(page, method, new RegExp(path!))
  let isSent = false
  void held.isSent().then(() => {
    isSent = true
  })
  await comeIn(page, steps, () => isSent)
  expect(isSent).toBe(true)
  return held
}

/** Returns the name of the customer who is signed in. The account of a device is called "device". */
const customer = (page: Page) =>
  page.evaluate(() => /tok-(\w+)/.exec(localStorage.getItem('app-20417:tarvik.auth.session') ?? '')?.[1])

/** Goes back to the first screen of the login. Returns false if the customer is still there. */
async function goBack(page: Page, { steps }: Way): Promise<boolean> {
  const start = startOf(page, steps[0]!)
  if (await start.isVisible()) return false
  await expect(async () => {
    await page.goBack()
    await expect(start).toBeVisible({ timeout: 1000 })
  }).toPass()
  // The app ignores a second press that opens the same screen within 400 ms.
  await page.waitForTimeout(400)
  return true
}

interface Place {
  isConfigured?: true
  hasDeviceAccount?: true
  document?: object | 'classic'
  ways: Record<string, Way>
  /** Opens the login. Without this, the app starts with it. */
  open?: (page: Page) => Promise<unknown>
}

const only = (ways: Record<string, Way>, isThere: (name: string) => boolean) =>
  Object.fromEntries(Object.entries(ways).filter(([name]) => isThere(name)))

const tabs = documentWithTabs([themePicker(), entry('Mitmachen', 'tarvik.auth.LoginScreen')])
const ownTab: Place = {
  document: withSettings(tabs, 'tarvik.auth', { allScreensProtected: false }),
  ways: only(classic, name => !name.includes('card')),
  open: page => page.getByRole('tab', { name: 'Mitmachen' }).click(),
}
/** Registering makes the device's account the customer's own. There is no way back from that. */
const isLogin = (name: string) => !name.startsWith('a new')
const fromHome = ({ steps: [, ...others] }: Way): Way => ({ steps: [{ button: 'Registrieren' }, ...others] })

const places: Record<string, Place> = {
  'classic login': { ways: classic },
  'configured login': { isConfigured: true, ways: configured },
  "login on the client's own tab": ownTab,
  "login on the client's own tab, with a device account": {
    ...ownTab,
    hasDeviceAccount: true,
    ways: only(ownTab.ways, isLogin),
  },
  'configured login, with a device account': {
    isConfigured: true,
    hasDeviceAccount: true,
    document: 'classic',
    ways: {
      'an e-mail address': fromHome(configured['an e-mail address']!),
      'a code by mail': fromHome(configured['a code by mail']!),
      'a code by SMS': fromHome(configured['a code by SMS']!),
    },
  },
}

/** Other ways to sign in, and the customers who do. */
const others = { 'an e-mail address': 'mila', Google: 'jonas', 'a code by mail': 'nora' }

for (const [place, { isConfigured = false, hasDeviceAccount = false, document, ways, open }] of Object.entries(places)) {
  test.describe(place, () => {
    test.use({
      build: { auth: { login_flow: { enabled: isConfigured }, device_login: { enabled: hasDeviceAccount } } },
      serverOptions: { document: (document ?? documentWithTabs([themePicker()])) as any },
    })

    for (const [index, [name, way]] of Object.entries(ways).entries()) {
      // The first screen of the login with a card offers no e-mail address.
      const isOffered = (other: string) => other !== name && ways[other] && !(name.includes('card') && other !== 'Google')
      const [other, owner] = Object.entries(others).find(([other]) => isOffered(other))!

      // The client's own steps start with a button of their own, and have no step for the terms.
      const otherSteps = name.includes('own') ? [way.steps[0]!, ...ways[other]!.steps.slice(1, -1)] : ways[other]!.steps

      test(`${name}: customers who go back during any request can sign in with ${other}`, async ({ app, page }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept('jonas@dorva.example'))
        // Each start is the first one.
        await page.addInitScript(() => localStorage.clear())
        async function start() {
          await begin({
            app,
            ...way,
            async open() {
              if (hasDeviceAccount) await page.getByTestId('consent.accept').click()
              await open?.(page)
            },
          })
          return customer(page)
        }
        await start()
        const requests = await requestsOf(app, way.steps)
        const ofLogin = requests.filter(request => /\/(users|customer-relationships\/client)\//.test(request))
        for (const [position, request] of ofLogin.entries()) {
          // Over all ways, each request meets each fate.
          const [fate, end] = Object.entries(fates)[(index + position) % 3]!
          await test.step(`${request}: the answer ${fate}`, async () => {
            const before = await start()
            const held = await comeInUntil(page, request, way)
            // The customer is already in, and has nothing to go back from.
            if ((await customer(page)) !== before) return held.lose()
            // A login goes on while its screen is open, and if the server joins the device's account to the customer's.
            const isLeft = (await goBack(page, way)) && !(hasDeviceAccount && name === 'a code by SMS')
            if (isLeft) await end?.(held)
            await comeIn(page, otherSteps)
            // Even an answer that comes now changes nothing.
            if (!isLeft || !end) await held.pass()
            await page.waitForTimeout(300)
            expect(await customer(page)).toBe(owner)
          })
        }
      })
    }
  })
}
