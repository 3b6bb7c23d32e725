import { expect, type Page, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { clubTab } from '../loyalty/loyaltyTest'
import { keepOnly } from './withoutFields'

// Servers send null for missing values. Customers must still be able to do everything that doesn't need these values.

const document = documentWithTabs([
  clubTab,
  entry('Klassisch', 'tarvik.loyalty.EditProfileScreen'),
  entry('Neu', 'tarvik.loyalty.MaterialEditProfileScreen'),
  entry('Bereich', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'account_screen' } }),
])
const withCity = (required: boolean) => ({ auth: { attributes: { city: { required, editable: true, show_in_app: true } } } })
test.use({ serverOptions: { document, settings: withCity(false) } })

const profile = /users\/profile/
test.beforeEach(async ({ app, page }) => {
  const neededToSignIn = ['email', 'first_name', 'last_name', 'name', 'accepted_tos_version']
  await keepOnly(page, profile, 'data', 'type', 'id', 'attributes', ...neededToSignIn)
  await app.signIn('mila')
})

const press = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true }).first().click()

for (const [place, form] of [
  ['in the classic profile form', 'Klassisch'],
  ['in the new profile form', 'Neu'],
  ["on a screen built from the client's settings", 'Bereich'],
] as const) {
  test(`customers with an empty profile can save their city ${place}`, async ({ app, page }) => {
    await app.open()
    await page.getByRole('tab', { name: form }).click()
    if (form === 'Bereich') await press(page, 'button.editProfile')
    await page.getByTestId(/city$/).filter({ visible: true }).fill('Graz')
    await page.getByRole('button', { name: 'Speichern' }).filter({ visible: true }).last().click()
    await expect.poll(async () => (await app.control('PATCH', 'users/mila', {})).address.city).toBe('Graz')
  })
}

test.describe('with a required field', () => {
  test.use({ serverOptions: { document, settings: withCity(true) } })

  test('if the client requires a city, customers without one must enter it before they can use the app', async ({
    app,
    page,
  }) => {
    await app.open()
    await page.getByTestId(/city$/).fill('Graz')
    await page.unroute(profile)
    await page.getByRole('button', { name: 'Weiter' }).click()
    await expect(page.getByTestId('profile.points')).toBeInViewport()
  })
})

test.describe('with incomplete rewards', () => {
  const redeem = async (page: Page, name: string) => {
    await page.getByRole('button', { name }).first().click()
    await press(page, 'reward.redeem')
  }

  test.beforeEach(async ({ app, page }) => {
    const neededToRedeem = ['id', 'name', 'needed_points', 'cr_points', 'is_redeemable', 'shipping']
    await keepOnly(page, /bounties-list/, 'in_shop', ...neededToRedeem)
    await app.open()
  })
  // Ignores errors of requests that are still in flight when the server stops.
  test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }))

  test('a reward with nothing but a name and a price can be redeemed in the shop', async ({ page }) => {
    await redeem(page, 'Melange')
    await press(page, 'loyalty.reward.redeemfinal')
    await page.getByRole('alertdialog').getByRole('button', { name: 'Bestätigen' }).click()
    await expect(page.getByTestId('voucher.countdown')).toBeVisible()
  })

  test('a reward with nothing but a name and a price can be ordered by post', async ({ page }) => {
    await redeem(page, 'Kaffeesackerl per Post')
    await page.getByTestId('address.street').fill('Neubaugasse 12')
    await page.getByTestId('address.city_code').fill('1070')
    await page.getByTestId('address.city').fill('Wien')
    await press(page, 'shipping.redeem')
    await expect(page.getByRole('alertdialog')).toContainText('Gratulation')
  })
})
