import { documentWithTabs, entry } from '../clientDocument'
import { expect, test } from './loyaltyTest'

test.use({ serverOptions: { document: documentWithTabs([entry('Codes', 'tarvik.loyalty.PromoCodeListScreen')]) } })

test('activated and received codes have their tabs, and open', async ({ app, page }) => {
  await app.open()
  const codes = page.getByTestId('modal.promoCodes')
  await page.getByRole('button', { name: '10 % im Webshop' }).click()
  await expect(codes.getByTestId('promoCodes.text')).toContainText('SAVE10')
  await codes.getByRole('button', { name: 'Schließen' }).click()

  await page.getByTestId('tabBar.item.fetched').click()
  await page.getByRole('button', { name: 'Probierpaket' }).click()
  await expect(codes.getByTestId('promoCodes.text')).toContainText('A1, B2')
})

test('codes that could not be loaded are not called missing', async ({ app, page }) => {
  const lists = '**/*promo-bounties/'
  await page.route(lists, route => route.abort())
  await app.open()
  const error = page.getByTestId('promoCodes.error')
  await expect(error).toBeVisible()
  await page.unroute(lists)
  await error.getByRole('button').click()
  await expect(page.getByRole('button', { name: '10 % im Webshop' })).toBeVisible()
})

test.describe('a new customer', () => {
  test.use({ customer: 'jonas' })

  test('reads that he has no codes', async ({ app, page }) => {
    await app.open()
    await expect(page.getByTestId('screen.promoCodeList')).toContainText('Du hast noch keine Aktionscodes')
  })
})
