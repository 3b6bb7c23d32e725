import { linkTo } from '../account/accountTest'
import type { App } from '../app'
import { expect, test } from './loyaltyTest'

/** Changes the customer's balance to `points` on the server, without telling the app. */
const creditInShop = (app: App, name: string, points: number) =>
  app.control('PATCH', `users/${name}`, { relationship: { points } })

test("the app doesn't mistake points from a purchase for points from a coupon", async ({ app, page, club }) => {
  await app.open()
  await expect(club.points).toHaveText('350 Sterne')
  await creditInShop(app, 'mila', 362)
  await page.route('**/redeem/**', route => route.abort())
  await club.redeemCoupon('STERN5')
  await expect(club.alert).toContainText('Vielleicht ist der Code schon eingelöst')
  await club.alert.getByRole('button', { name: 'OK' }).click()
  await expect(club.congratulation).toBeHidden()
  await page.unroute('**/redeem/**')

  await expect(page.getByTestId('loyalty.input.couponCode')).toHaveValue('STERN5')
  await app.loseResponse('POST', /\/redeem\//)
  await page.getByTestId('loyalty.input.redeemButton').click()
  await expect(club.congratulation).toContainText('5 Sterne')
})

test.describe('with a link that contains points from a friend', () => {
  test.use({ customer: 'jonas' })
  const sent = { open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props: { transferId: 601 } }

  for (const [title, hasBalance, text] of [
    ['customers are told if somebody else has already collected the points', true, 'Dieser Link wurde schon verwendet'],
    [
      "customers are told to check their points history if it's unclear who collected the points",
      false,
      'Sieh in deinem Verlauf nach',
    ],
  ] as const) {
    test(title, async ({ app, page, club }) => {
      await app.open()
      await expect(club.points).toHaveText('40 Sterne')
      await creditInShop(app, 'jonas', 52)
      // The customer's request never arrives. In the meantime, somebody else opens the same link and gets the points.
      let isTaken = false
      await page.route('**/u2u-transfer/601/', async route => {
        if (isTaken || route.request().method() !== 'PATCH') return route.fallback()
        isTaken = true
        const headers = { ...route.request().headers(), authorization: 'Token tok-greta' }
        await fetch(route.request().url(), { method: 'PATCH', headers, body: route.request().postData() })
        await route.abort()
      })
      if (!hasBalance) await page.route('**/customer-relationships/client/**', route => route.abort())
      await app.control('POST', 'push', { how: 'link', url: `https://dorva.example${linkTo(sent)}` })
      await expect(page.getByTestId('transferPoints.ERROR')).toContainText(text)
    })
  }
})
