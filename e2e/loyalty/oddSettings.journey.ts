import { clubDocument, expect, test } from './loyaltyTest'

// What a client has misspelt, or set up for something that is no longer there, costs nobody his reward.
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

test('with settings that fit nothing a reward is found, a shop chosen, and its code shown at the till', async ({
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
  await expect(page.getByTestId('voucher.barcode').locator('svg')).toBeVisible()
})

test('the barcode of a card that gives it no width can be scanned', async ({ app, page }) => {
  await app.open()
  await page.getByTestId('button.loyaltyCard').click()
  await page.getByTestId('card.flip').click()
  const bars = page.getByTestId('card.customer_id').last().locator('svg')
  await expect(bars).toBeVisible()
  expect((await bars.boundingBox())!.width).toBeGreaterThan(150)
})
