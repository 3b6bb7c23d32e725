import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { begin, classic, comeIn, configured, requestsOf, startOf, type Way } from './waysIn'

// Customers go back while a request of their login is in flight. Whatever happens to the response, the abandoned login signs
// nobody in, and they can sign in in another way without restarting the app.

type Held = Awaited<ReturnType<typeof intercept>>

/** What can happen to the response of a held request. */
const fates: Record<string, ((held: Held) => Promise<unknown>) | undefined> = {
  'arrives late': held => held.pass(),
  async 'is lost'(held) {
    await held.process()
    await held.lose()
  },
  'never arrives': undefined,
}

/** Signs in until the given request is sent, and holds that request. */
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

/** Goes back to the first screen of the login. Returns false if the customer hasn't left that screen. */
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
  /** Opens the login. Not needed if the app starts with the login. */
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
/** Excludes registering: it turns the device's account into the customer's own, which going back can't undo. */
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
      'an email address': fromHome(configured['an email address']!),
      'a code by mail': fromHome(configured['a code by mail']!),
      'a code by SMS': fromHome(configured['a code by SMS']!),
    },
  },
}

/** The ways to sign in after going back, each with the customer who uses it. */
const others = { 'an email address': 'mila', Google: 'jonas', 'a code by mail': 'nora' }

for (const [place, { isConfigured = false, hasDeviceAccount = false, document, ways, open }] of Object.entries(places)) {
  test.describe(place, () => {
    test.use({
      build: { auth: { login_flow: { enabled: isConfigured }, device_login: { enabled: hasDeviceAccount } } },
      serverOptions: { document: (document ?? documentWithTabs([themePicker()])) as any },
    })

    for (const [index, [name, way]] of Object.entries(ways).entries()) {
      // The first screen of the login with a card only offers Google as another way.
      const isOffered = (other: string) => other !== name && ways[other] && !(name.includes('card') && other !== 'Google')
      const [other, owner] = Object.entries(others).find(([other]) => isOffered(other))!

      // The client's own steps start with another button, and don't include a step for the terms.
      const otherSteps = name.includes('own') ? [way.steps[0]!, ...ways[other]!.steps.slice(1, -1)] : ways[other]!.steps

      test(`customers who go back while signing in with ${name} can then sign in with ${other}`, async ({ app, page }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept('jonas@dorva.example'))
        // Clears the storage, so that every start counts as the app's first.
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
          // Each way to sign in begins with another fate, so that the fates are spread over all requests.
          const [fate, end] = Object.entries(fates)[(index + position) % 3]!
          await test.step(`${request}: the response ${fate}`, async () => {
            const before = await start()
            const held = await comeInUntil(page, request, way)
            // The app only sends this request after it has signed the customer in, so there is no login to go back from.
            if ((await customer(page)) !== before) return held.lose()
            // A login isn't abandoned if its screen is still open, or if the server merges the device's account into the
            // customer's.
            const isLeft = (await goBack(page, way)) && !(hasDeviceAccount && name === 'a code by SMS')
            if (isLeft) await end?.(held)
            await comeIn(page, otherSteps)
            // Even if the response only arrives now, it mustn't change who is signed in.
            if (!isLeft || !end) await held.pass()
            await page.waitForTimeout(300)
            expect(await customer(page)).toBe(owner)
          })
        }
      })
    }
  })
}
