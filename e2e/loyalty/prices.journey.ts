import type { Page } from '@playwright/test'
import type { App } from '../app'
import { clubDocument, expect, test } from './loyaltyTest'

const inShop = { way: 'with', settings: {}, button: 'loyalty.reward.redeemfinal' }
const atOnce = {
  way: 'without',
  settings: { loyalty: { skip_redeem_in_shop_bounty_screen: true } },
  button: 'reward.redeem',
}

/** Opens the confirmation that appears before points are spent. */
async function askToRedeem(page: Page, { button }: typeof inShop) {
  await page.getByTestId('reward.redeem').filter({ visible: true }).click()
  if (button !== 'reward.redeem') await page.getByTestId(button).click()
}

/** Redeems a reward on another device of the same customer. */
const redeemElsewhere = (app: App, bounty_id: number, quantity: number) =>
  fetch(`${app.server.url}/api/v1/clients/20417/bounties/redeem/`, {
    method: 'POST',
    headers: { authorization: 'Token tok-mila', 'content-type': 'application/json' },
    body: JSON.stringify({ bounty_id, quantity }),
  })

const redemptions = async (app: App) =>
  (await app.requests()).filter(({ method, path }) => method === 'POST' && path.includes('/bounties/redeem')).length

for (const place of [inShop, atOnce]) {
  test.describe(`${place.way} a separate page for redeeming rewards`, () => {
    test.use({ serverOptions: { document: clubDocument, settings: place.settings } })

    test('the app shows the price of a reward that is no longer free', async ({ app, page, club }) => {
      await app.open()
      await club.reward('Abo-Kaffee').click()
      await askToRedeem(page, place)
      await expect(club.alert).toContainText('Ohne Sterne einlösbar')
      await club.alert.getByRole('button', { name: 'Abbrechen' }).click()
      expect((await redeemElsewhere(app, 113, 3)).status).toBe(200)
      await app.leaveAndReturn()
      await page.getByTestId(place.button).filter({ visible: true }).click()
      await expect(club.alert).toContainText('Sterne: 80')
    })

    test('if the price of a reward rises during the confirmation, the app asks again', async ({ app, page, club }) => {
      await app.open()
      await club.reward('Melange').click()
      await askToRedeem(page, place)
      await expect(club.alert).toContainText('Sterne: 100')
      await page.route('**/bounties-list/', async route => {
        const response = await route.fetch()
        await route.fulfill({ response, body: (await response.text()).replaceAll('"needed_points":100', '"needed_points":120') })
      })
      await app.leaveAndReturn()
      await expect(page.getByText('Sterne: 120').filter({ visible: true })).toBeVisible()
      await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
      await expect(club.alert).toContainText('Sterne: 120')
      expect(await redemptions(app)).toBe(0)
      await club.alert.getByRole('button', { name: 'Bestätigen' }).click()
      await expect.poll(() => redemptions(app)).toBe(1)
      await page.unrouteAll({ behavior: 'ignoreErrors' })
    })
  })
}
