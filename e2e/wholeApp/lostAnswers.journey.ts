import { linkTo } from '../account/accountTest'
import { expect, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'

// The server does what it is asked for, and its answer never arrives: the customer learns what has come of it, and does nothing twice.

const document = documentWithTabs([
  entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen'),
  entry('Anfragen', 'tarvik.cms.GenericListScreen', { settings: { cmsModelKey: 'tickets' } }),
  entry('Feedback', 'tarvik.form-builder.FormScreen', { settings: { form_id: 7 } }),
])
test.use({ serverOptions: { document } })

test("a friend's gift is collected", async ({ app, page }) => {
  await app.signIn('jonas')
  await app.loseAnswer('PATCH', /u2u-transfer/)
  const props = { transferId: 601 }
  await app.open(linkTo({ open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props }))
  await expect(page.getByTestId('transferPoints.REDEEMED')).toContainText('20 Sterne')
  await page.getByTestId('transferPoints.close').click()
  await expect(page.getByTestId('profile.points')).toHaveText('60 Sterne')
})

test('an invitation brings its points', async ({ app, page }) => {
  await app.signIn('mila')
  await app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } })
  await app.loseAnswer('POST', /invite-code-redeem/)
  await app.open('/?invite_code=JONAS2')
  await page.getByTestId('friendInviteRedeem.button').click()
  await expect(page.getByTestId('friendInviteRedeem.text')).toContainText('10 Sterne')
  await page.getByTestId('friendInviteRedeem.button').click()
  await expect(page.getByTestId('profile.points')).toHaveText('360 Sterne')
})

test('a coupon brings its points', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByTestId('profile.points')).toHaveText('350 Sterne')
  await app.loseAnswer('POST', /\/redeem\//)
  await page.getByTestId('loyalty.input.couponCode').fill('STERN5')
  await page.getByTestId('loyalty.input.redeemButton').click()
  await expect(page.getByTestId('modal.congrats')).toContainText('5 Sterne')
})

test('an entry is there once, and can be deleted', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Anfragen' }).click()
  await page.getByTestId('cms.create').click()
  await page.getByTestId('cms.input.subject').fill('Hafermilch im Abo?')
  await app.loseAnswer('POST', /cms\/instances/)
  await page.getByTestId('button.submit').click()
  const written = page.getByRole('button', { name: /Hafermilch im Abo/ }).filter({ visible: true })
  await expect(written).toHaveCount(1)

  await written.click()
  await app.loseAnswer('DELETE', /cms\/instance/)
  const alert = page.getByRole('alertdialog')
  for (const answer of ['OK', '']) {
    await page.getByTestId('cms.delete').click()
    await alert.getByRole('button', { name: 'Löschen' }).click()
    if (answer) await alert.getByRole('button', { name: answer }).click()
  }
  await expect(page.getByTestId('screen.cmsList').filter({ visible: true })).toBeVisible()
  await expect(written).toHaveCount(0)
})

test('a form is filed once', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Feedback' }).click()
  const filed = page.locator('[data-testid^="form.submission."]')
  await expect(filed).toHaveCount(2)
  await page.getByTestId('input.text').fill('Der Platz am Fenster!')
  await app.loseAnswer('POST', /\/forms\//)
  await page.getByTestId('button.submit').click()
  await expect(page.getByRole('alertdialog')).toContainText('Vielen Dank')
  await expect(filed).toHaveCount(3)
})
