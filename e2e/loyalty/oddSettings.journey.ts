import { clubDocument, expect, test } from './loyaltyTest'

// Settings that are misspelt, or refer to something that no longer exists, must not keep customers from redeeming rewards.
const settings = {
  loyalty: {
    loyalty_component_order: ['Rewards', {}],
    reward_redeem_location_category: 999,
    redeem_voucher_barcode_type: 'CODE_128',
  },
  'loyalty-card': {
    definition: { back: { elements: [{ key: 'customer_id', type: 'barcode', position: { x: 6, y: 35, height: 16 } }] } },
  },
}
test.use({ serverOptions: { document: clubDocument, settings } })

test("customers can choose a shop, redeem a reward and show its code, even if the client's settings are invalid", async ({
  app,
  page,
  club,
}) => {
  await app.open()
  await club.reward('Stück Torte').click()
  await page.getByTestId('reward.redeem').click()
  await page.getByTestId('reward.shopPicker').click()
  await page.getByTestId('locations.picker').getByRole('button', { name: 'Dorva' }).first().click()
  await page.getByTestId('variation.cake').click()
  await page.getByText('Mohn mit Zwetschke').click()
  await page.getByTestId('loyalty.reward.redeemfinal').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Bestätigen' }).click()
  await expect(page.getByTestId('voucher.barcode').locator('img')).toBeVisible()
})

test("a barcode without a width in the settings fills the customer's card", async ({ app, page }) => {
  await app.open()
  await page.getByTestId('button.loyaltyCard').click()
  await page.getByTestId('card.flip').click()
  const bars = page.getByTestId('card.customer_id').last().locator('img')
  await expect(bars).toBeVisible()
  expect((await bars.boundingBox())!.width).toBeGreaterThan(150)
})
