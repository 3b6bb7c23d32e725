import { linkTo } from '../account/accountTest'
import { expect, test } from '../app'

const visit = linkTo({ open_type: 'user_rating', shop_id: 2, receipt_id: 'r-17' })

test('a link lets the customer rate a visit, but only once', async ({ app, page }) => {
  const alert = page.getByRole('alertdialog')
  await app.signIn('mila')
  await app.open(visit)
  await page.getByTestId('button.send').click()
  await expect(alert).toContainText('Wähle vorher eine Bewertung')
  await alert.getByRole('button', { name: 'OK' }).click()
  await page.getByTestId('button-rating-4').click()
  await page.getByTestId('input.feedback').fill('Guter Kaffee')
  await page.getByTestId('button.send').click()
  await expect(alert).toContainText('Danke!')
  await alert.getByRole('button', { name: 'OK' }).click()
  await expect(page.getByTestId('genericProfile.points')).toBeVisible()

  await app.open(visit)
  await page.getByTestId('button-rating-4').click()
  await page.getByTestId('button.send').click()
  await expect(alert).toContainText('Die Bewertung wurde bereits abgegeben')
})

test("customers who don't like the app can tell the client why", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open(linkTo({ open_type: 'appstore_rating' }))
  await page.getByTestId('button.decline').click()
  await page.getByTestId('input.internalFeedback').fill('Zu wenig Milchschaum')
  await page.getByTestId('button.sendInternalFeedback').click()
  await expect(page.getByTestId('input.internalFeedback')).toBeHidden()
  const sent = (await app.requests()).filter(({ path }) => path.includes('app-ratings/review'))
  expect(sent).toHaveLength(1)
})
