import { linkTo } from '../account/accountTest'
import { expect, test } from './loyaltyTest'

test("customers can correct a wrong invitation code from a friend's link", async ({ app, page, club }) => {
  await app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } })
  await app.open('/?invite_code=NIEMAND')
  const code = page.getByTestId('friendInviteRedeem.input')
  await expect(code).toHaveValue('NIEMAND')
  const button = page.getByTestId('friendInviteRedeem.button')
  await button.click()
  await expect(page.getByTestId('friendInviteRedeem.text')).toContainText('falsch')
  await button.click()
  await code.fill('JONAS2')
  await button.click()
  await expect(club.points).toHaveText('360 Sterne')
})

test.describe('with access to the clipboard', () => {
  test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

  test('customers can copy their invitation code, or a link that contains it', async ({ app, page }) => {
    const clipboard = () => page.evaluate(() => navigator.clipboard.readText())
    // Removes the share sheet, so that the app copies the message to the clipboard, which tests can read.
    await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'share', { value: undefined }))
    await app.open()
    await page.getByTestId('button.friendInvite').click()
    await page.getByTestId('button.copyToClipboard').click()
    await expect.poll(clipboard).toBe('MILA77')
    await page.getByTestId('button.shareInviteCode').click()
    await expect(page.getByTestId('modal.friendInvite')).toBeHidden()
    await expect.poll(clipboard).toContain('invite_code=MILA77')
  })
})

test.describe('with a link that contains points from a friend', () => {
  test.use({ customer: 'jonas' })

  test('customers get points from a friend only once, even if they open the link again', async ({ app, page, club }) => {
    const sent = { open_type: 'modal_screen', screen: 'tarvik.loyalty.TransferPointsModal', props: { transferId: 601 } }
    await app.open(linkTo(sent))
    await expect(page.getByTestId('transferPoints.REDEEMED')).toContainText('20 Sterne')
    await page.getByTestId('transferPoints.close').click()
    await expect(club.points).toHaveText('60 Sterne')

    await app.open(linkTo(sent))
    await expect(page.getByTestId('transferPoints.ERROR')).toBeVisible()
    await page.getByTestId('transferPoints.close').click()
    await expect(club.points).toHaveText('60 Sterne')
  })
})
