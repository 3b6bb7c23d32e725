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

test.describe('on a phone', () => {
  test.use({ hasTouch: true })

  test('a tap beside the dialog for an invitation code closes the on-screen keyboard', async ({ app, page }) => {
    await app.control('PATCH', 'users/mila', { relationship: { can_redeem_invite_code: true } })
    await app.open('/?invite_code=JONAS2')
    const code = page.getByTestId('friendInviteRedeem.input')
    await code.tap()
    await expect(code).toBeFocused()
    await page.touchscreen.tap(187, 60)
    await expect(code).not.toBeFocused()
    await expect(code).toBeVisible()
  })
})

test.describe('for a customer who gets the points for an invitation later', () => {
  test.use({ customer: 'oskar' })

  test('the home screen no longer asks for an invitation code after one was redeemed', async ({ app, page }) => {
    await app.control('PATCH', 'users/oskar', { relationship: { can_redeem_invite_code: true } })
    await app.open('/?invite_code=MILA77')
    const slide = page.getByTestId('FRIEND-INVITE-CODE-SLIDE')
    await expect(slide).toHaveCount(1)
    await page.getByTestId('friendInviteRedeem.button').click()
    await expect(page.getByTestId('friendInviteRedeem.text')).toContainText('E-Mail-Adresse')
    await page.getByTestId('friendInviteRedeem.button').click()
    await expect(slide).toHaveCount(0)
  })
})

test.describe('for a customer who may redeem an invitation code', () => {
  test.use({ customer: 'jonas' })

  test('after a link has redeemed an invitation code, rewards and home screen show the new points', async ({
    app,
    page,
    club,
  }) => {
    await app.open()
    await expect(club.points).toHaveText('40 Sterne')
    await app.open(linkTo({ open_type: 'reward_details', reward_id: 101, invite_code: 'MILA77' }))
    await expect(page.getByTestId('reward.details')).toContainText('50/100 Sterne')
    await page.getByTestId('button.header.back').filter({ visible: true }).click()
    await expect(club.points).toHaveText('50 Sterne')
    await expect(page.getByTestId('FRIEND-INVITE-CODE-SLIDE')).toHaveCount(0)
  })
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
