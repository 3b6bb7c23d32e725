import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, entry, languages, withSettings } from '../clientDocument'
import { inVienna } from '../places/placesTest'

// What the customer has looked at already is not left as it was when the language, his points or the customer change.

const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
const places = entry('Filialen', 'tarvik.locations.PlacesListWithIcons', { settings: { categoryId: 10 } })
const form = entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } })
const entries = entry('Anfragen', 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey: 'tickets' } })
const history = entry('Verlauf', 'tarvik.loyalty.ActivityFeedScreen')
const document = documentWithTabs([club, places, form, entries, history, languages()])

test.use({
  build: classicLogin,
  serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) },
  // Dorva Mitte comes first.
  geolocation: inVienna,
  permissions: ['geolocation'],
})

/** The tabs keep their German names: they come with the client's document. */
const expectOnTab = async (page: Page, name: string, text: string | RegExp) => {
  await page.getByRole('tab', { name }).click()
  await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible()
}

const begin = async (app: App) => {
  await app.signIn('mila')
  await app.open()
}

test('the language', async ({ app, page }) => {
  const texts = [
    ['Treueclub', '350 Sterne', '350 Stars'],
    ['Filialen', '12 Dorva Mitte Sterne', '12 Dorva Mitte Stars'],
    ['Feedback', 'Wie war’s bei uns?', 'How was your visit?'],
    ['Anfragen', /Worum geht es\?.*Mahlgrad/, /What is it about\?.*Grind/],
  ] as const
  await begin(app)
  for (const [tab, german] of texts) await expectOnTab(page, tab, german)
  await page.getByRole('tab', { name: 'Sprache' }).click()
  await page.getByRole('radio', { name: 'English' }).click()
  for (const [tab, , english] of texts) await expectOnTab(page, tab, english)
})

test('the points', async ({ app, page }) => {
  await begin(app)
  await expectOnTab(page, 'Filialen', '12 Dorva Mitte Sterne')
  await expectOnTab(page, 'Verlauf', /Sterne/)
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await page.getByTestId('loyalty.input.couponCode').fill('SHOP10')
  await page.getByTestId('loyalty.input.redeemButton').click()
  await page.getByTestId('congrats.next').click()
  await expectOnTab(page, 'Filialen', '22 Dorva Mitte Sterne')
  await expectOnTab(page, 'Verlauf', /SHOP10/)
})

test('the customer', async ({ app, page }) => {
  await app.open()
  await expectOnTab(page, 'Filialen', '0 Dorva Mitte Sterne')
  await page.getByRole('tab', { name: 'Treueclub' }).click()
  await page.getByTestId('auth.loginButton').click()
  await page.getByTestId('auth.input.email').fill('mila@dorva.example')
  await page.getByTestId('auth.input.password').fill('sternenkaffee')
  await page.getByTestId('auth.input.login').click()
  await expectOnTab(page, 'Filialen', '12 Dorva Mitte Sterne')
})
