import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, entry, languages, withSettings } from '../clientDocument'
import { german, samplePassword } from '../flow/flowTest'
import { atDorvaMitte } from '../places/placesTest'
import { webPage } from '../web/webTest'

// Screens that the customer has already visited are updated when the language, the points or the customer change.

const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
const places = entry('Filialen', 'tarvik.locations.PlacesListWithIcons', { settings: { categoryId: 10 } })
const form = entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } })
const entries = entry('Anfragen', 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey: 'tickets' } })
const document = documentWithTabs([club, places, form, entries, languages()])

test.use({
  build: classicLogin,
  serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) },
  // Makes Dorva Mitte the first place in the list.
  geolocation: atDorvaMitte,
  permissions: ['geolocation'],
})

type Text = string | RegExp

/** Opens a tab and expects a text there. The tabs' names stay German, because this client only has German ones. */
async function expectOnTab(page: Page, name: string, id: string, text: Text) {
  await page.getByRole('tab', { name }).click()
  await expect(page.getByTestId(id).filter({ visible: true }).first()).toContainText(text)
}
const expectPointsAtMitte = (page: Page, points: number) =>
  expectOnTab(page, 'Filialen', 'place.item.1', `${points}Dorva Mitte Sterne`)

/**
 * Visits all tabs in German, and again after changing to English. Each tab is listed with an element and its text in both
 * languages.
 */
async function expectBothLanguages(app: App, page: Page, texts: [tab: string, id: string, german: Text, english: Text][]) {
  await app.signIn('mila')
  await app.open()
  for (const [tab, id, german] of texts) await expectOnTab(page, tab, id, german)
  await page.getByRole('tab', { name: 'Sprache' }).click()
  await page.getByRole('radio', { name: 'English' }).click()
  for (const [tab, id, , english] of texts) await expectOnTab(page, tab, id, english)
}

test('points, tips, places, forms and entries that are already loaded switch to the new language', async ({ app, page }) => {
  await app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } })
  await expectBothLanguages(app, page, [
    ['Treueclub', 'profile.points', '350 Sterne', '350 Stars'],
    ['Treueclub', 'SWIPER', 'Hat dich jemand eingeladen?', 'Have you been invited by a friend?'],
    ['Filialen', 'place.item.1', 'Dorva Mitte Sterne', 'Dorva Mitte Stars'],
    ['Feedback', 'screen.form', 'Wie war’s bei uns?', 'How was your visit?'],
    ['Anfragen', 'screen.cmsList', /Worum geht es\?.*Mahlgrad/, /What is it about\?.*Grind/],
  ])
})

test.describe('with tabs for a place, rewards and the points history', () => {
  const place = entry('Kontakt', 'tarvik.locations.PlaceDetails', { settings: { placeId: 1 } })
  const history = entry('Verlauf', 'tarvik.loyalty.ActivityFeedScreen')
  const rewards = entry('Prämien', 'tarvik.loyalty.BountyListScreen')
  test.use({ serverOptions: { document: documentWithTabs([place, history, rewards, languages()]) } })

  test('changing the language translates screens that are already loaded', ({ app, page }) =>
    expectBothLanguages(app, page, [
      ['Kontakt', 'screen.placeDetails', 'Unser erstes Kaffeehaus', 'Our first coffee house'],
      ['Verlauf', 'ActivityFeed', 'Einkauf bei', 'Purchase at'],
      ['Prämien', 'bountyList.rewards', 'Sterne: 100', 'Stars: 100'],
    ]))
})

test.describe('with tabs for receipts, points sent to friends and promotion codes', () => {
  const archive = entry('Archiv', 'tarvik.invoice.ReceiptArchiveListScreen')
  const links = entry('Links', 'tarvik.loyalty.SendPointsScreen')
  const codes = entry('Codes', 'tarvik.loyalty.PromoCodeListScreen')
  const receipts = entry('Belege', 'tarvik.loyalty.GenericListScreen', { settings: { configurationKey: 'digital-receipts' } })
  test.use({ serverOptions: { document: documentWithTabs([archive, links, codes, receipts, languages()]) } })

  test('changing the language translates lists that are already loaded', ({ app, page }) =>
    expectBothLanguages(app, page, [
      ['Archiv', 'screen.receiptArchive', 'Archiviert am', 'Archived'],
      ['Links', 'sendPoints.list', 'verfügbar', 'available'],
      ['Codes', 'screen.promoCodeList', /Aktiv.*Gültig bis/, /Activ.*Valid until/],
      ['Belege', 'genericList', 'Ersparnis', 'Savings'],
    ]))
})

test.describe("on a screen built from the client's settings", () => {
  const node = (name: string, props: object = {}) => ({ id: `node.${name}`, name, props })
  const pageId = '0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c01'
  const components = [node('CouponCode'), node('PageComponent', { pageId }), node('ActivityFeedComponent')]
  const start = entry('Start', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'start' } })
  test.use({ serverOptions: { document: documentWithTabs([start, languages()]) } })
  test.beforeEach(({ app }) => app.control('PATCH', 'settings', { navigation: { screens: { start: { components } } } }))

  test('texts from the server switch to the new language', ({ app, page }) =>
    expectBothLanguages(app, page, [
      ['Start', 'node.ActivityFeedComponent', 'Einkauf bei', 'Purchase at'],
      ['Start', 'node.PageComponent', 'Kaffee', 'Coffee'],
    ]))

  test('redeeming a coupon adds its points to the points history on the same screen', async ({ app, page }) => {
    await app.signIn('jonas')
    await app.open()
    const history = page.getByTestId('node.ActivityFeedComponent')
    await expect(history).toContainText('+40 Sterne')
    await page.getByTestId('input.couponCode').fill('STERN5')
    await page.getByTestId('button.redeem').click()
    await expect(history).toContainText('+5 Sterne')
  })
})

test('if the customer changes the language and returns to the page of a place, the page is in the new language', async ({
  app,
  page,
}) => {
  const details = page.getByTestId('screen.placeDetails').filter({ visible: true })
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Filialen' }).click()
  await page.getByTestId('place.item.1').click()
  await expect(details).toContainText('Unser erstes Kaffeehaus')
  await page.getByRole('tab', { name: 'Sprache' }).click()
  await page.getByRole('radio', { name: 'English' }).click()
  await page.goBack()
  await expect(details).toContainText('Our first coffee house')
})

test('redeeming a coupon updates the points in the list of places', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expectPointsAtMitte(page, 12)
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await page.getByTestId('loyalty.input.couponCode').fill('SHOP10')
  await page.getByTestId('loyalty.input.redeemButton').click()
  await page.getByTestId('congrats.next').click()
  await page.getByTestId('facebookPosting.close').click()
  await expectPointsAtMitte(page, 22)
})

test('after signing in, customers see their points in the list of places', async ({ app, page }) => {
  await app.open()
  await expectOnTab(page, 'Filialen', 'place.item.1', 'Dorva Mitte')
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await page.getByTestId('auth.loginButton').click()
  await page.getByTestId('auth.input.email').fill('mila@dorva.example')
  await page.getByTestId('auth.input.password').fill('sternenkaffee')
  await page.getByTestId('auth.input.login').click()
  await expect(page.getByTestId('profile.points')).toBeVisible()
  await expectPointsAtMitte(page, 12)
})

test.describe("on the sample client's home screen", () => {
  test.use({ build: {}, serverOptions: {} })

  const steps = [
    {
      step: 'merging accounts',
      name: 'emil',
      field: /customerId$/,
      answer: '4711',
      button: german.userMergeScreen.mergeButtonText,
    },
    { step: 'completing the profile', name: 'lena', field: /city$/, answer: 'Graz', button: german.loginFlow.nextButtonText },
  ]
  for (const { step, name, field, answer, button } of steps) {
    test(`points that a customer gets for ${step} count for the rewards`, async ({ app, page }) => {
      await app.signIn(name)
      await app.open()
      await page.getByTestId(field).fill(answer)
      const reward = page.getByTestId('reward.item.101')
      await expect(reward).toContainText('/100')
      await app.control('PATCH', `users/${name}`, { relationship: { points: 400 } })
      await page.getByRole('button', { name: button, exact: true }).click()
      await expect(page.getByTestId('genericProfile.points')).toContainText('400')
      await expect(reward).not.toContainText('/100')
    })
  }
})

test.describe('with an anonymous account', () => {
  test.use({ build: { auth: { device_login: { enabled: true } } }, serverOptions: {} })

  /** The sample client's tabs, each with an element that appears once its data is loaded. */
  const tabs = {
    Filialen: 'place.item.1',
    Entdecken: 'menu',
    Nachrichten: 'messages.list',
    Mehr: 'account',
    Treueclub: 'home.rewards',
  }

  /** Returns all texts on the open tab, and the QR code on the customer's card. */
  const read = async (page: Page) => [
    await page.locator('body').innerText(),
    await page.getByTestId('customerCard').locator('img[src^="data:"]').first().getAttribute('src'),
  ]

  /** Signs in from the home screen. */
  async function signIn(page: Page) {
    await page.getByTestId('genericProfile.register').click()
    await page.getByTestId('login_screen_1.input.identifier').fill('mila@dorva.example')
    await page.getByTestId('login_screen_1.button.identifier_check').click()
    await page.getByRole('button', { name: german.deviceLogin.loginConfirmationModal.confirmButtonText }).click()
    await page.getByTestId('login_screen_2.input.password').fill(samplePassword)
    await page.getByRole('button', { name: german.loginFlow.nextButtonText, exact: true }).filter({ visible: true }).click()
    await expect(page.getByTestId('genericProfile.points')).toContainText('350')
  }

  test('after signing in, each tab that was open before shows the same as after a new start', async ({ app, page, context }) => {
    // With this setting, the card's code contains a token.
    const code = { key: 'transfer_token', type: 'qr_code', position: { x: 19, y: 36, width: 62, height: 39 } }
    await app.control('PATCH', 'settings', { 'loyalty-card': { definition: { front: { elements: [code] } } } })
    await app.open()
    await page.getByTestId('consent.accept').click()
    for (const [tab, id] of Object.entries(tabs)) await expectOnTab(page, tab, id, /./)
    const [, codeBefore] = await read(page)

    await signIn(page)

    const restarted = await context.newPage()
    await restarted.goto(page.url())
    for (const [tab, id] of Object.entries(tabs)) {
      await page.getByRole('tab', { name: tab }).click()
      await expectOnTab(restarted, tab, id, /./)
      await expect(async () => expect(await read(page)).toEqual(await read(restarted))).toPass({ timeout: 20_000 })
    }
    expect(await read(page)).not.toContain(codeBefore)
  })

  test.describe('with tabs for events, favourite videos and a web page', () => {
    const home = entry('Start', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'home' } })
    const events = entry('Termine', 'tarvik.events.LargeListEventsScreen', { settings: { bannerKey: 'banner1' } })
    const schema = 'brivola.video.Videos'
    const videos = entry('Filme', 'brivola.video.MyVideosList', { settings: { favoritesSchemas: schema } })
    const webTab = webPage('Brücke', 'bridge.html', { injectUserAccessToken: true })
    test.use({ serverOptions: { document: documentWithTabs([home, events, videos, webTab]) } })

    test('after signing in, a banner and favourites that were still loading appear, and a web page that knew the old customer starts again', async ({
      app,
      page,
    }) => {
      await page.addInitScript(key => localStorage.setItem(key, '[{"id":"video-2","timestamp":1}]'), schema)
      // Until the customer has signed in, the server doesn't respond.
      const slow = /app-banner\/banner1|Videos\/\?filter/
      let respond = () => {}
      const isSignedIn = new Promise<void>(resolve => (respond = resolve))
      await page.route(slow, async route => {
        await isSignedIn
        await route.continue()
      })
      await app.open()
      await page.getByTestId('consent.accept').click()
      for (const name of ['Termine', 'Filme']) {
        const request = page.waitForRequest(slow)
        await page.getByRole('tab', { name }).click()
        await request
      }
      await page.getByRole('tab', { name: 'Brücke' }).click()
      const bridge = page.getByTestId('webview').contentFrame()
      await bridge.getByRole('button', { name: 'Access token' }).click()
      await expect(bridge.getByTestId('reply')).toContainText('received')
      await page.getByRole('tab', { name: 'Start' }).click()
      await signIn(page)
      respond()

      await expectOnTab(page, 'Filme', 'favorites.screen', 'Wie fein soll ich mahlen?')
      await page.getByRole('tab', { name: 'Termine' }).click()
      await expect(page.getByTestId('banner1')).toBeVisible()
      await page.getByRole('tab', { name: 'Brücke' }).click()
      await expect(bridge.getByTestId('reply')).toBeEmpty()
    })
  })
})
