import { documentWithTabs, entry } from '../clientDocument'
import { clubTab, expect, test } from './loyaltyTest'

const codesTab = entry('Codes', 'tarvik.loyalty.PromoCodeListScreen')
test.use({ serverOptions: { document: documentWithTabs([codesTab, clubTab]) } })

test('promo codes that were activated and those that were bought appear on separate tabs, and "back" closes a code', async ({
  app,
  page,
}) => {
  await app.open()
  const codes = page.getByTestId('modal.promoCodes')
  await page.getByRole('button', { name: '10 % im Webshop' }).click()
  await expect(codes.getByTestId('promoCodes.text')).toContainText('SAVE10')
  await codes.getByRole('button', { name: 'Schließen' }).click()

  const otherTab = page.getByTestId('tabBar.item.fetched')
  // The grey of the style entry would be hard to read on this background.
  await expect(otherTab.getByText('Eingelöst').first()).toHaveCSS('color', 'rgb(26, 26, 26)')
  await otherTab.click()
  await page.getByRole('button', { name: 'Probierpaket' }).click()
  await expect(codes.getByTestId('promoCodes.text')).toContainText('A1, B2')
  await page.goBack()
  await expect(codes).toBeHidden()
  await expect(otherTab).toBeVisible()
})

test('if promo codes fail to load, the retry button loads them', async ({ app, page }) => {
  const lists = '**/*promo-bounties/'
  await page.route(lists, route => route.abort())
  await app.open()
  const error = page.getByTestId('promoCodes.error')
  await expect(error).toBeVisible()
  await page.unroute(lists)
  await error.getByRole('button').click()
  await expect(page.getByRole('button', { name: '10 % im Webshop' })).toBeVisible()
})

test.describe('with a single list', () => {
  const settings = { navigation: { screens: { PromoCodeListScreen: { showTabBar: false } } } }
  test.use({ serverOptions: { document: documentWithTabs([codesTab, clubTab]), settings } })

  test('a promo code that the customer has just bought appears in the list', async ({ app, page, club }) => {
    await app.open()
    const codes = page.getByTestId('promoCodes.list').getByRole('button', { name: 'Probierpaket' })
    await expect(codes).toHaveCount(1)
    await page.getByRole('tab', { name: 'Treueclub' }).click()
    await club.reward('Probierpaket').click()
    await page.getByTestId('reward.redeem').click()
    await page.getByTestId('loyalty.reward.redeemfinal').click()
    await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
    await page.getByTestId('modal.promoCodes').getByRole('button', { name: 'Schließen' }).click()
    await page.getByRole('tab', { name: 'Codes' }).click()
    await expect(codes).toHaveCount(2)
  })
})

test.describe('without codes', () => {
  test.use({ customer: 'jonas' })

  test('a customer without codes sees a message that there are none yet', async ({ app, page }) => {
    await app.open()
    await expect(page.getByTestId('screen.promoCodeList')).toContainText('Du hast noch keine Gutscheincodes')
  })
})
