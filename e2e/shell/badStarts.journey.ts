import type { Route } from '@playwright/test'
import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'

const outOfOrder = (route: Route) => route.fulfill({ status: 503, body: 'Out of order' })

test('if the server is down at several starts in a row, the app keeps the data that it loaded before', async ({ app, page }) => {
  test.slow()
  const stored = () => page.evaluate(() => localStorage.getItem('app-20417:state.tarvik.auth') ?? '')
  await app.signIn('mila')
  await app.open()
  await expect.poll(stored).toContain('"loyalty-card"')

  await page.route('**/api/v*/**', outOfOrder)
  for (const _ of ['first', 'second', 'third']) {
    await page.reload()
    await expect(page.getByRole('button', { name: /350 Sterne/ })).toBeVisible()
    await expect(page.getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
    // The app stores its state one second after a change.
    await expect.poll(stored).toContain('"error":true')
    expect(await stored()).toContain('"loyalty-card"')
  }
})

/** Each of these elements depends on a different request. */
async function expectCompleteHomeScreen(page: Page) {
  await expect(page.getByText(/Greta/).first()).toBeVisible()
  await expect(page.getByText(/120 Sterne/).first()).toBeVisible()
  await expect(page.getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
  await expect(page.getByText('Wähle deinen bevorzugten Standort')).toBeAttached()
  await expect(page.getByTestId('fab')).toBeVisible()
  await expect(page.getByText('Melange', { exact: true }).first()).toBeAttached()
}

const clientSettings = '**/clients/*/extensions/'
const startRequests = [
  ["the client's settings", clientSettings],
  ["the app's settings", '**/clients/*/app-settings/'],
  ['the custom fields', '**/clients/*/custom-fields/'],
  ['the session', '**/users/validate-session/*'],
  ['the profile', '**/users/profile/*'],
  ['the points', '**/customer-relationships/client/**'],
] as const

for (const [home, serverOptions] of Object.entries({
  "a home screen built from the client's settings": {},
  'the classic home screen': { document: 'classic' },
})) {
  test.describe(`with ${home}`, () => {
    test.use({ serverOptions })

    test("requests that fail at the app's first start are sent again", async ({ app, page }) => {
      await app.signIn('greta')
      for (const [, address] of startRequests) await page.route(address, outOfOrder, { times: 1 })
      await app.open()
      await expectCompleteHomeScreen(page)
    })

    test("the app retries a request that fails just after the customer's return", async ({ app, page }) => {
      await app.signIn('greta')
      await app.control('POST', 'rules', { match: 'GET users/profile', status: 503, body: {}, delay: 1000 })
      await app.open()
      await expect(page.getByRole('tablist')).toBeVisible()
      await app.control('DELETE', 'rules', {})
      await app.leaveAndReturn()
      await expectCompleteHomeScreen(page)
    })

    for (const [data, address] of [...startRequests, ['the rewards', '**/bounties-list/']] as const) {
      test(`the app retries a failed request for ${data} when the customer returns`, async ({ app, page }) => {
        await app.signIn('greta')
        await page.route(address, outOfOrder)
        await app.open()
        const tabs = page.getByRole('tablist')
        await expect(tabs).toBeVisible()
        await page.reload()
        await expect(tabs).toBeVisible()
        await page.unroute(address)
        await app.leaveAndReturn()
        await expectCompleteHomeScreen(page)
      })
    }
  })
}

/** Opens the app while the client's settings can't be loaded, and then loads them with the retry button. */
async function expectSettingsLater(app: App, page: Page) {
  await page.route(clientSettings, outOfOrder)
  await app.open()
  const tryAgain = page.getByTestId('emptyState.retry').filter({ visible: true })
  await expect(tryAgain).toBeVisible()
  await page.unroute(clientSettings)
  await tryAgain.click()
}

for (const [login, build, button] of [
  ["a login built from the client's settings", {}, 'login_screen_0.button.main'],
  ['the classic login', classicLogin, 'auth.loginButton'],
] as const) {
  test.describe(`with ${login}`, () => {
    test.use({ build })

    test("the login buttons appear after the client's settings have been loaded", async ({ app, page }) => {
      await expectSettingsLater(app, page)
      await expect(page.getByTestId(button)).toBeVisible()
      await expect(page.getByText(/Google/)).toBeVisible()
    })
  })
}

test.describe('with a tab for receipts', () => {
  const receipts = entry('Belege', 'tarvik.invoice.InvoiceStartScreen')
  test.use({ serverOptions: { document: documentWithTabs([receipts]) } })

  test("the button for scanning a receipt appears after the client's settings have been loaded", async ({ app, page }) => {
    await app.signIn('mila')
    await expectSettingsLater(app, page)
    await expect(page.getByTestId('receipt.scan')).toBeVisible()
  })
})

test.describe('with many kinds of content', () => {
  const filters = JSON.stringify({ filters: [{ attribute: 'cms.products.roast', type: 'multi-select' }] })
  const tabs = [
    entry('Bausteine', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'sample-tree' } }),
    entry('Bohnen', 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey: 'tickets', filterDefinition: filters } }),
  ]
  test.use({ serverOptions: { document: documentWithTabs(tabs) } })

  test('content that failed to load is requested again when the customer returns to the app', async ({ app, page }) => {
    const contents = /(activity-feed|point-pool-relationships|locations|model\/products)\//
    const failed = new Set<string>()
    await app.signIn('mila')
    await page.route(contents, route => {
      failed.add(contents.exec(route.request().url())![1]!)
      return outOfOrder(route)
    })
    await app.open()
    await page.getByRole('tab', { name: 'Bohnen' }).click()
    await page.getByRole('tab', { name: 'Bausteine' }).click()
    await expect.poll(() => failed.size).toBe(4)
    await page.unroute(contents)
    await app.leaveAndReturn()
    for (const text of ['Einkauf bei Dorva Mitte', 'Du hast schon 350 Sterne gesammelt.', 'Wollzeile 14, Wien']) {
      await expect(page.getByText(text).first()).toBeAttached()
    }
    await page.getByRole('tab', { name: 'Bohnen' }).click()
    await page.getByRole('button', { name: 'Filter' }).click()
    await expect(page.getByTestId('filter.cms.products.roast.dark')).toBeVisible()
  })
})
