import { appUrl, type Page } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { german, samplePassword } from '../flow/flowTest'
import { expect, intercept, test } from './loyaltyTest'

/** Presses the button for the customer's card before the browser has loaded the code that draws it. */
async function openCardEarly(page: Page, open: () => Promise<void>) {
  const pressed = Promise.withResolvers<void>()
  const code = /\/cards-\w+\.js/
  const requested = page.waitForRequest(code)
  await page.route(code, async route => {
    await pressed.promise
    await route.continue()
  })
  await open()
  await requested
  await page.getByRole('button', { name: 'Kundenkarte zeigen' }).click()
  pressed.resolve()
  await expect(page.getByTestId('card.customer_id').first()).toBeInViewport({ ratio: 1 })
}

test("the customer's card opens even if its button is pressed while the card is still loading", ({ app, page }) =>
  openCardEarly(page, () => app.open()))

test("the customer's card stays open if its button is tapped twice", async ({ app, page }) => {
  await app.open()
  const code = page.getByTestId('card.customer_id').first()
  await expect(code).toBeAttached()
  await page.getByTestId('button.loyaltyCard').evaluate((button: HTMLElement) => {
    button.click()
    // The card is already moving when the second tap comes.
    setTimeout(() => button.click(), 100)
  })
  await page.waitForTimeout(1000)
  await expect(code).toBeInViewport({ ratio: 1 })
})

test("the customer's card stays open while they use another app", async ({ app, page }) => {
  await app.open()
  const card = page.getByTestId('customerCard')
  const brightness = page.locator('html')
  await page.getByTestId('button.loyaltyCard').click()
  await expect(card.getByText('Mila Berger')).toBeInViewport()
  await expect(brightness).toHaveAttribute('data-brightness', '0.9')

  await page.getByTestId('card.flip').click()
  await expect(card.getByTestId('card.customer_id').last()).toBeInViewport()
  const isPointLoad = (request: { path: string }) => request.path.includes('customer-relationships/client/')
  const before = (await app.requests()).filter(isPointLoad).length
  await app.leaveAndReturn()
  await expect.poll(async () => (await app.requests()).filter(isPointLoad).length).toBeGreaterThan(before)
  await expect(card).toBeInViewport()

  await page.getByTestId('loyaltyCard.close').click()
  await expect(card).not.toBeInViewport()
  await expect(brightness).not.toHaveAttribute('data-brightness', '0.9')
})

test('when customers close their card after a purchase, they see their new points', async ({ app, page, club }) => {
  await app.open()
  await expect(club.points).toHaveText('350 Sterne')
  await page.getByTestId('button.loyaltyCard').click()
  await expect(page.getByTestId('card.customer_id').first()).toBeInViewport({ ratio: 1 })
  await app.control('PATCH', 'users/mila', { relationship: { points: 362 } })
  await page.getByTestId('loyaltyCard.close').click()
  await expect(club.points).toHaveText('362 Sterne')
})

test("the customer's card stays open when the phone is rotated", async ({ app, page }) => {
  await app.open()
  const card = page.getByTestId('customerCard')
  await page.getByTestId('button.loyaltyCard').click()
  await page.setViewportSize({ width: 812, height: 375 })
  await expect(card.getByText('Mila Berger')).toBeInViewport({ ratio: 1 })
  const code = card.getByTestId('card.customer_id').first()
  await expect(code).toBeInViewport({ ratio: 1 })
  expect((await code.boundingBox())!.width).toBeGreaterThan(130)

  await page.getByTestId('card.flip').click()
  await page.setViewportSize({ width: 375, height: 812 })
  await expect(page.getByTestId('card.flip')).toBeInViewport({ ratio: 1 })
  await expect(card.locator('[aria-hidden=true]').getByText('Mila Berger')).toBeAttached()
  await page.getByTestId('loyaltyCard.close').click()
  await expect(card).not.toBeInViewport()
})

test("without an internet connection, the home screen still offers the customer's card", async ({ app, page, club }) => {
  await app.open()
  await expect(club.reward('Melange')).toBeVisible()
  // Only blocks requests to the server, because the browser still has to load the app.
  await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'onLine', { get: () => false }))
  await page.route(`${app.server.url}/**`, route => route.abort('internetdisconnected'))
  await page.reload()
  await expect(page.getByTestId('offlineNotice')).toBeVisible()
  await expect(club.points).toBeHidden()
  await expect(page.getByTestId('bountyList.rewards')).toBeHidden()

  await page.getByRole('button', { name: 'Kundenkarte zeigen' }).click()
  await expect(page.getByTestId('customerCard').getByText('Mila Berger')).toBeInViewport()
})

test("the customer's card can be opened even if the points can't be loaded", async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET customer-relationships/client/*', status: 503, body: {} })
  await app.open()
  await expect(page.getByTestId('loyalty.error')).toBeVisible()
  await page.getByTestId('button.loyaltyCard').click()
  await expect(page.getByTestId('customerCard').getByText('Mila Berger')).toBeInViewport()
})

test("the customer's card fills the screen even if the keyboard was still open when the home screen appeared", async ({
  app,
  page,
}) => {
  await page.setViewportSize({ width: 375, height: 440 })
  await app.open()
  const code = page.getByTestId('card.customer_id').first()
  await expect(code).toBeVisible()
  await page.setViewportSize({ width: 375, height: 812 })
  await page.getByTestId('button.loyaltyCard').click()
  await expect(code).toBeInViewport({ ratio: 1 })
  expect((await code.boundingBox())!.width).toBeGreaterThan(200)
})

test.describe('on a configured screen', () => {
  const node = (name: string, props: object = {}) => ({ id: name, name, props })
  const card = (props: object = {}) => node('VrelmontCustomerCard', { isOnGenericScreen: true, ...props })
  const home = entry('Start', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'card' } })
  test.use({ serverOptions: { document: documentWithTabs([home, entry('Sprache', 'brivola.i18n.SelectLanguageScreen')]) } })

  const name = { key: 'name', type: 'text', position: { x: 8, y: 21, width: 84, height: 8 } }
  const codeWithToken = { key: 'transfer_token', type: 'qr_code', position: { x: 19, y: 36, width: 62, height: 39 } }
  /** Extends to the right edge of the card. */
  const wideCode = { elements: [name, { ...codeWithToken, position: { x: 40, y: 36 } }] }
  const missing = { background_image: '/media/missing.png' }

  for (const [title, component, front] of [
    ['its code contains a token', card(), { elements: [name, codeWithToken] }],
    ['the client has set its size', card({ width: 240, height: 400 }), {}],
    ["its picture can't be loaded", card(), missing],
    ['its picture takes long to load', card(), { background_image: '/media/slow.png' }],
    ['it is in a row with a margin', node('RowComponent', { style: { paddingHorizontal: 15 }, children: [card()] }), wideCode],
    ["the settings don't say that the screen is configured", card({ isOnGenericScreen: undefined }), {}],
    ['it is in a row', node('RowComponent', { children: [card()] }), {}],
  ] as const) {
    test(`the customer's card shows their name and code even if ${title}`, async ({ app, page }) => {
      const back = { enabled: false, background_image: '' }
      await page.route('**/media/slow.png', () => undefined)
      await app.control('PATCH', 'settings', {
        navigation: { screens: { card: { components: [component] } } },
        'loyalty-card': { definition: { front, back } },
      })
      // `app.open` could wait for the slow picture, too.
      await page.goto(appUrl, { waitUntil: 'commit' })
      await expect(page.getByTestId('card.name')).toHaveText('Mila Berger')
      const code = page.getByTestId(/card\.(customer_id|transfer_token)/).locator('img')
      await expect(code).toBeInViewport({ ratio: 1 })
      expect((await code.boundingBox())!.width).toBeGreaterThan(130)
    })
  }

  test("if the token for the card's code can't be loaded, customers can retry, and see that the app is loading it", async ({
    app,
    page,
  }) => {
    await app.control('PATCH', 'settings', {
      navigation: { screens: { card: { components: [card()] } } },
      'loyalty-card': { definition: { front: { elements: [codeWithToken] } } },
    })
    await app.control('POST', 'rules', { match: 'GET users/permission-transfer-token*', status: 503, body: {}, times: 1 })
    await app.open()
    const tryAgain = page.getByRole('button', { name: 'Erneut versuchen' })
    await expect(tryAgain).toBeVisible()
    const request = await intercept(page, 'GET', /permission-transfer-token/)
    await tryAgain.click()
    await request.isSent()
    await expect(page.getByTestId('card.loading')).toBeVisible()
    await request.pass()
    await expect(page.getByTestId('card.transfer_token')).toBeVisible()
  })

  test("the customer's card opens even if its button is pressed while the card is still loading", async ({ app, page }) => {
    const components = [node('LoyaltyCardComponent')]
    await app.control('PATCH', 'settings', { navigation: { screens: { card: { components } } } })
    await openCardEarly(page, () => app.open())
  })

  const withMargin = (style: object = {}) => node('CustomerCard', { style: { container: { margin: 20, ...style } } })
  for (const [title, component, width] of [
    ['in a row, the signed card fills the width of the screen', node('RowComponent', { children: [node('CustomerCard')] }), 375],
    ['the signed card leaves space for a margin from the settings', withMargin(), 335],
    ['in a row, the signed card leaves space for its margin', node('RowComponent', { children: [withMargin()] }), 335],
    ['the signed card has the width from the settings', withMargin({ width: 200 }), 200],
  ] as const) {
    test(title, async ({ app, page }) => {
      await app.control('PATCH', 'settings', { navigation: { screens: { card: { components: [component] } } } })
      await app.open()
      const picture = page.getByTestId('customerCard').locator('img').first()
      await expect.poll(async () => (await picture.boundingBox())?.width).toBe(width)
    })
  }

  test("when the phone is rotated, the code on the customer's card stays in its place on the picture", async ({ app, page }) => {
    await app.control('PATCH', 'settings', { navigation: { screens: { card: { components: [card()] } } } })
    await app.open()
    const code = page.getByTestId('card.customer_id').first()
    const picture = page.getByTestId('customerCard').locator('img').first()
    const readPlace = async () => {
      const [inner, outer] = [(await code.boundingBox())!, (await picture.boundingBox())!]
      return Math.round((100 * (inner.y - outer.y)) / outer.height)
    }
    await expect(code).toBeVisible()
    const place = await readPlace()
    await page.setViewportSize({ width: 812, height: 375 })
    await expect.poll(async () => (await picture.boundingBox())!.width).toBe(812)
    await expect.poll(readPlace).toBe(place)
  })

  test.describe('with an anonymous account', () => {
    test.use({ customer: '', build: { auth: { device_login: { enabled: true } } } })

    test("after signing in, the signed card has the customer's code, even if a request fails", async ({ app, page }) => {
      const front = { elements: [{ key: 'loyalty_card', position: { x: 19, y: 36, width: 62, height: 39 } }] }
      await app.control('PATCH', 'settings', {
        navigation: { screens: { card: { components: [node('GenericProfileComponent'), node('CustomerCard')] } } },
        'loyalty-card': { definition: { front } },
      })
      await app.open()
      await page.getByTestId('consent.accept').click()
      const code = page.getByTestId('card.qrCode').locator('img')
      const codeBefore = (await code.getAttribute('src'))!

      await page.getByTestId('genericProfile.register').click()
      await page.getByTestId('login_screen_1.input.identifier').fill('mila@dorva.example')
      await page.getByTestId('login_screen_1.button.identifier_check').click()
      await page.getByRole('button', { name: german.deviceLogin.loginConfirmationModal.confirmButtonText }).click()
      await page.getByTestId('login_screen_2.input.password').fill(samplePassword)
      await app.loseResponse('GET', /customer-relationships\/loyalty_card/)
      await page.getByRole('button', { name: german.loginFlow.nextButtonText, exact: true }).filter({ visible: true }).click()
      await expect(page.getByTestId('genericProfile.points')).toContainText('350')
      await expect(code).toBeVisible()
      await expect(code).not.toHaveAttribute('src', codeBefore)
    })
  })
})
