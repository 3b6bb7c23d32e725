import { expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { classic, codeByEmail, configured, type LoginMethod, openLogin, recordRequests, signIn, startOf } from './loginMethods'

// Customers go back while a request of their login is in flight. Whatever happens to the response, this login must not sign
// them in, and another login method must work without restarting the app.

type Held = Awaited<ReturnType<typeof intercept>>

/** What can happen to the response of a held request. */
const outcomes: Record<string, ((held: Held) => Promise<unknown>) | undefined> = {
  'arrives late': held => held.pass(),
  async 'is lost'(held) {
    await held.process()
    await held.lose()
  },
  'only arrives after the next login': undefined,
}

/** Starts a login, and stops when the given request is sent. The request doesn't reach the server yet. */
async function signInUntil(page: Page, request: string, { steps }: LoginMethod) {
  const [method, path] = request.split(' ')
  const held = await intercept(page, method, new RegExp(path!))
  let isSent = false
  void held.isSent().then(() => {
    isSent = true
  })
  await signIn(page, steps, () => isSent)
  expect(isSent).toBe(true)
  return held
}

/** Returns the name of the customer who is signed in, or "device" for an anonymous account (a customer who hasn't registered). */
const getCustomer = (page: Page) =>
  page.evaluate(() => /tok-(\w+)/.exec(localStorage.getItem('app-20417:tarvik.auth.session') ?? '')?.[1])

/** Goes back to the first screen of the login. Returns false if that screen is already visible. */
async function goBack(page: Page, { steps }: LoginMethod): Promise<boolean> {
  const start = startOf(page, steps[0]!)
  if (await start.isVisible()) return false
  await expect(async () => {
    await page.goBack()
    await expect(start).toBeVisible({ timeout: 1000 })
  }).toPass()
  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(400)
  return true
}

interface Variant {
  isConfigured?: true
  hasAnonymousAccount?: true
  document?: object | 'classic'
  methods: Record<string, LoginMethod>
  /** Opens the login. Not needed if the app starts with the login. */
  open?: (page: Page) => Promise<unknown>
}

const filterMethods = (methods: Record<string, LoginMethod>, isIncluded: (name: string) => boolean) =>
  Object.fromEntries(Object.entries(methods).filter(([name]) => isIncluded(name)))

const tabs = documentWithTabs([themePicker(), entry('Mitmachen', 'tarvik.auth.LoginScreen')])
const loginTab: Variant = {
  document: withSettings(tabs, 'tarvik.auth', { allScreensProtected: false }),
  methods: filterMethods(classic, name => !name.includes('card')),
  open: page => page.getByRole('tab', { name: 'Mitmachen' }).click(),
}
/** Excludes registrations. They turn the anonymous account into a registered one, and going back can't undo that. */
const isLogin = (name: string) => !name.startsWith('a new')
const fromHome = ({ steps: [, ...nextSteps] }: LoginMethod): LoginMethod => ({
  steps: [{ button: 'Registrieren' }, ...nextSteps],
})

const variants: Record<string, Variant> = {
  'classic login': { methods: classic },
  'configured login': { isConfigured: true, methods: configured },
  'login on a tab of the app': loginTab,
  'login on a tab of the app, with an anonymous account': {
    ...loginTab,
    hasAnonymousAccount: true,
    methods: { ...filterMethods(loginTab.methods, isLogin), 'a code by email': codeByEmail('nora@dorva.example') },
  },
  'configured login, with an anonymous account': {
    isConfigured: true,
    hasAnonymousAccount: true,
    document: 'classic',
    methods: {
      'an email address': fromHome(configured['an email address']!),
      'a code by email': fromHome(configured['a code by email']!),
      'a code by SMS': fromHome(configured['a code by SMS']!),
    },
  },
}

/** The login methods to use after going back, each with the customer who signs in. */
const nextLogins = { 'an email address': 'mila', Google: 'jonas', 'a code by email': 'nora' }

for (const [variant, { isConfigured = false, hasAnonymousAccount = false, document, methods, open }] of Object.entries(
  variants,
)) {
  test.describe(variant, () => {
    test.use({
      build: { auth: { login_flow: { enabled: isConfigured }, device_login: { enabled: hasAnonymousAccount } } },
      serverOptions: { document: (document ?? documentWithTabs([themePicker()])) as any },
    })

    for (const [index, [name, method]] of Object.entries(methods).entries()) {
      // The first screen of the card login doesn't offer a login by email.
      const isOffered = (next: string) => next !== name && methods[next] && !(name.includes('card') && next !== 'Google')
      const [next, nextCustomer] = Object.entries(nextLogins).find(([next]) => isOffered(next))!

      // The client's custom steps begin with their own button, and have no step for the terms.
      const { steps } = methods[next]!
      const nextSteps = name.includes('custom') ? [method.steps[0]!, ...steps.slice(1, -1)] : steps

      test(`customers can go back and sign in with ${next} instead of ${name}`, async ({ app, page }) => {
        test.setTimeout(300_000)
        page.on('dialog', dialog => dialog.accept('jonas@dorva.example'))
        // Clears the storage, so that every start counts as the app's first.
        await page.addInitScript(() => localStorage.clear())
        async function start() {
          await openLogin({
            app,
            ...method,
            async open() {
              if (hasAnonymousAccount) await page.getByTestId('consent.accept').click()
              await open?.(page)
            },
          })
          return getCustomer(page)
        }
        await start()
        const requests = await recordRequests(app, method.steps)
        const loginRequests = requests.filter(request => /\/(users|customer-relationships\/client)\//.test(request))
        for (const [position, request] of loginRequests.entries()) {
          // Tests each request with the next of the three outcomes.
          const [outcome, finish] = Object.entries(outcomes)[(index + position) % 3]!
          await test.step(`${request}: the response ${outcome}`, async () => {
            const before = await start()
            const held = await signInUntil(page, request, method)
            // The customer is already signed in when the app sends this request, so going back can't cancel the login.
            if ((await getCustomer(page)) !== before) return held.lose()
            // With an anonymous account, going back doesn't cancel a login by SMS.
            const isCancelled = (await goBack(page, method)) && !(hasAnonymousAccount && name === 'a code by SMS')
            if (isCancelled) await finish?.(held)
            await signIn(page, nextSteps)
            // Even if the response only arrives now, it mustn't change who is signed in.
            if (!isCancelled || !finish) await held.pass()
            await page.waitForTimeout(300)
            expect(await getCustomer(page)).toBe(nextCustomer)
          })
        }
      })
    }
  })
}
