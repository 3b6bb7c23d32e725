import type { App } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'
import { clubTab, expect, intercept, test } from './loyaltyTest'

test("the home screen shows the customer's name, points and rewards, even after a reload", async ({ app, page, club }) => {
  await app.open()
  for (const _ of ['first', 'again']) {
    await expect(page.getByTestId('profile.name')).toHaveText('Mila Berger')
    await expect(club.points).toHaveText('350 Sterne')
    await expect(club.reward('Melange')).toBeVisible()
    await page.reload()
  }
})

test('a coupon is redeemed only once, even if the button is pressed twice', async ({ app, page, club }) => {
  await app.open()
  await club.redeemCoupon('STERN5')
  await expect(club.congratulation).toContainText('5 Sterne')
  await page.getByTestId('congrats.next').click()
  await expect(club.congratulation).toBeHidden()
  await expect(club.points).toHaveText('355 Sterne')
  await expect(page.getByTestId('loyalty.input.couponCode')).toHaveValue('')
  expect((await app.requests()).filter(({ path }) => path.includes('/redeem'))).toHaveLength(1)

  await club.redeemCoupon('STERN5')
  await expect(club.alert).toBeVisible()
  await club.alert.getByRole('button').click()
  await expect(club.points).toHaveText('355 Sterne')
})

test('customers can see their points history, and which points will expire', async ({ app, page }) => {
  await app.open()
  await page.getByTestId('button.activityFeed').click()
  const rows = page.getByTestId(/^ActivityFeedItem\./)
  await expect(rows.first()).toBeVisible()
  const first = await rows.count()
  expect(first).toBeLessThanOrEqual(15)
  await rows.last().hover()
  await expect(async () => {
    for (let i = 0; i < 8; i++) await page.mouse.wheel(0, 1000)
    await expect(page.getByText('Willkommen im Treueclub')).toBeVisible({ timeout: 500 })
  }).toPass()

  await page.goBack()
  await page.getByTestId('button.expiringPoints').click()
  await expect(page.getByTestId('pointExpiration')).toContainText('65 Sterne')
  await expect(page.getByTestId('pointExpiration.line')).toHaveText([/40 Sterne/, /25 Sterne/])
})

test('the home screen stays visible while the app reloads the points', async ({ app, page, club }) => {
  await app.open()
  await expect(club.reward('Melange')).toBeVisible()
  const reload = await intercept(page, 'GET', /customer-relationships\/client\//)
  await app.leaveAndReturn()
  await reload.isSent()
  expect(await club.reward('Melange').isVisible()).toBe(true)
  await reload.pass()
})

test('rewards with filters also show the latest data when the customer returns to the app', async ({ app, club }) => {
  const filters = [{ attribute: 'bounty.category', type: 'multi-select', name: 'category', options: [] }]
  const order = [{ name: 'bountyList', props: { filters } }]
  await app.control('PATCH', 'settings', { loyalty: { loyalty_component_order: order } })
  await app.open()
  await expect(club.reward('Melange')).toBeVisible()
  const countLoads = async () => (await app.requests()).filter(({ path }) => path.includes('/bounties/')).length
  const before = await countLoads()
  await app.leaveAndReturn()
  await expect.poll(countLoads).toBeGreaterThan(before)
})

test('if rewards fail to load, the retry button loads them', async ({ app, page, club }) => {
  const list = '**/bounties-list/'
  await page.route(list, route => route.abort())
  await app.open()
  const again = page.getByTestId('bountyList.rewards').getByRole('button', { name: 'Erneut versuchen' })
  await expect(again).toBeVisible()
  await page.unroute(list)
  await again.click()
  await expect(club.reward('Melange')).toBeVisible()
})

test("customers see their points and the button for their card even if the server doesn't respond to the request for the banner", async ({
  app,
  page,
  club,
}) => {
  await app.control('PATCH', 'settings', { loyalty: { loyalty_component_order: ['appBanner', 'userProfile', 'loyaltyCard'] } })
  await page.route('**/app-banner/**', () => undefined)
  await app.open()
  await expect(club.points).toHaveText('350 Sterne')
  await expect(page.getByTestId('button.loyaltyCard')).toBeVisible()
})

test('if the home screen fails to load, the retry button loads it', async ({ app, page, club }) => {
  const path = 'customer-relationships/client/'
  await app.control('POST', 'rules', { match: `GET ${path}*`, status: 503, body: {} })
  await app.open()
  const error = page.getByTestId('loyalty.error')
  await expect(error).toBeVisible()
  await app.control('DELETE', 'rules')
  await error.getByRole('button').click()
  await expect(club.points).toHaveText('350 Sterne')
})

for (const [way, load] of [
  ['the next refresh', (app: App) => app.refresh()],
  ['the retry button', (app: App) => app.page.getByRole('button', { name: 'Erneut versuchen' }).click()],
] as const) {
  test(`if the profile can't be loaded, ${way} loads it`, async ({ app, page }) => {
    await app.control('POST', 'rules', { match: 'GET users/profile*', status: 500 })
    await app.open()
    await expect(page.getByText('Melange').first()).toBeVisible()
    await expect(page.getByText('Das lässt sich gerade nicht anzeigen')).toBeVisible()
    await app.control('DELETE', 'rules')
    await load(app)
    await expect(page.getByText('Mila Berger').first()).toBeVisible()
    await expect(page.getByTestId('button.loyaltyCard')).toBeVisible()
  })
}

test.describe('with a tab for the country', () => {
  const document = documentWithTabs([clubTab, entry('Land', 'tarvik.auth.SetupScreen')])
  const setup_screen = { enabled: true, allowed_country_codes: ['AT', 'CH'] }
  test.use({ serverOptions: { document, settings: { auth: { setup_screen } } } })

  test('after customers have chosen another country, the home screen has the features that the client offers there', async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    await expect(page.getByTestId('loyalty.input.couponCode')).toBeVisible()
    await page.getByRole('tab', { name: 'Land' }).click()
    await app.control('PATCH', 'settings', { loyalty: { coupon: { enabled: false } } })
    await page.getByRole('checkbox', { name: 'Schweiz' }).click()
    await page.getByTestId('setup.confirm').click()
    await page.getByRole('dialog').getByRole('checkbox').click()
    await page.getByRole('button', { name: 'Weiter' }).click()
    await expect(club.points).toBeVisible()
    await expect(page.getByTestId('loyalty.input.couponCode')).toHaveCount(0)
  })
})

test.describe('with the newer layout of rewards, and a hidden tab for them', () => {
  const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen', { settings: { newBountyLayout: 'yes' } })
  const rewards = entry('Prämien', 'tarvik.loyalty.BountyListScreen', { settings: { hidden: true } })
  const settings = { loyalty: { loyalty_component_order: null } }
  test.use({ serverOptions: { document: documentWithTabs([club, rewards, themePicker()]), settings } })

  test("a reward that the customer can't afford yet shows how many of the required points they have", async ({ app, club }) => {
    await app.open()
    await expect(club.reward('Frühstück für zwei')).toContainText('350/500')
    await app.control('PATCH', 'users/mila', { relationship: { points: 777 } })
    await app.leaveAndReturn()
    await expect(club.points).toHaveText('777 Sterne')
    await expect(club.reward('Frühstück für zwei')).toContainText('Einlösen')
    await app.control('PATCH', 'users/mila', { relationship: { points: 50 } })
    await app.leaveAndReturn()
    await expect(club.reward('Melange')).toContainText('50/100')
  })

  test('a reward shows a new stamp when the customer returns to the app', async ({ app, club }) => {
    await app.open()
    await expect(club.reward('Kaffee für zehn Stempel')).toContainText('3/10')
    const headers = { authorization: 'Token tok-mila' }
    await fetch(`${app.server.url}/api/v1/clients/dorva/redeem/STAMP1`, { method: 'POST', headers })
    await app.leaveAndReturn()
    await expect(club.reward('Kaffee für zehn Stempel')).toContainText('4/10')
  })
})

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } })

  test('the icon of a suggestion leaves room for its text', async ({ app, page }) => {
    await app.open()
    const suggestion = page.getByTestId('NOTIFICATION-SLIDE')
    const text = (await suggestion.getByText('Erfahre als Erstes').boundingBox())!
    const icon = suggestion.locator('svg').first()
    await expect.poll(async () => (await icon.boundingBox())!.y).toBeGreaterThanOrEqual(text.y + text.height)
  })

  test("while customers search for a reward's shop, the list's closing button isn't covered", async ({ app, page, club }) => {
    await app.open()
    await club.reward('Stück Torte').click()
    await page.getByTestId('reward.redeem').click()
    await page.getByTestId('reward.shopPicker').click()
    await page.getByTestId('locations.picker.search').fill('Ring')
    const clear = (await page.getByTestId('locations.picker.search.clear').boundingBox())!
    const close = (await page.getByTestId('locations.picker.close').boundingBox())!
    expect(clear.x + clear.width).toBeLessThanOrEqual(close.x)
  })

  test.describe('with the configured home screen', () => {
    test.use({ serverOptions: {} })

    test('the field for codes has room for its placeholder', async ({ app, page }) => {
      await app.open()
      const room = await page.getByTestId('input.couponCode').evaluate((input: HTMLInputElement) => {
        const { font, paddingLeft, paddingRight, borderLeftWidth, borderRightWidth } = getComputedStyle(input)
        const edges = [paddingLeft, paddingRight, borderLeftWidth, borderRightWidth]
        const context = document.createElement('canvas').getContext('2d')!
        context.font = font
        const { width } = context.measureText(input.placeholder)
        // Not `clientWidth`: Firefox leaves out the padding.
        return edges.reduce((room, edge) => room - Number.parseFloat(edge), input.offsetWidth) - width
      })
      expect(room).toBeGreaterThanOrEqual(0)
    })
  })
})
