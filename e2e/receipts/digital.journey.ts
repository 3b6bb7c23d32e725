import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const receipts = entry('Digitale Belege', 'tarvik.loyalty.GenericListScreen', {
  settings: { configurationKey: 'digital-receipts' },
})

test.use({ serverOptions: { document: documentWithTabs([themePicker(), receipts]) } })

test('customers can remove a receipt from their favourites', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('tab', { name: 'Digitale Belege' }).click()
  const rows = page.locator('[data-testid^="receiptItem."]')
  await expect(rows).toHaveCount(6)
  await page.getByTestId('genericList.filter').click()
  await page.getByText('Nur Favoriten').click()
  await page.getByText('Filter anwenden').click()
  await expect(rows).toHaveCount(1)

  await rows.click()
  await expect(page.getByTestId('receipt.pdf')).toBeVisible()
  const favourite = page.getByTestId('button.favourite')
  // If the server refuses, the receipt must be marked as a favourite again.
  await app.control('POST', 'rules', { match: 'DELETE receipt/favourite*', status: 400, times: 1 })
  await favourite.click()
  await expect(page.getByText('Der Beleg konnte nicht aus den Favoriten entfernt werden')).toBeVisible()
  await expect(favourite).toHaveAttribute('aria-pressed', 'true')
  await app.loseResponse('DELETE', /receipt\/favourite/)
  await favourite.click()
  await expect(favourite).toHaveAttribute('aria-pressed', 'false')
  await page.goBack()
  await expect(rows).toHaveCount(0)

  // Resets the filter, so that all receipts are listed again. The first one must no longer be a favourite.
  await page.getByTestId('genericList.filter').click()
  await page.getByText('Zurücksetzen').click()
  await rows.first().click()
  await expect(favourite).toHaveAttribute('aria-pressed', 'false')
})

test.describe('on a slow connection', () => {
  test.beforeEach(async ({ app, page }) => {
    await app.signIn('mila')
    await page.clock.install()
    await app.open()
    await page.getByRole('tab', { name: 'Digitale Belege' }).click()
    await page.getByTestId('receiptItem.303').click()
    await expect(page.getByTestId('button.favourite')).toHaveAttribute('aria-pressed', 'false')
  })

  test('if customers mark a receipt as a favourite and quickly unmark it, it stays unmarked', async ({ page }) => {
    const sent: string[] = []
    let respond = () => {}
    await page.route(/receipt\/favourite/, async route => {
      sent.push(route.request().method())
      if (sent.length === 1) await new Promise<void>(resolve => (respond = resolve))
      await route.continue()
    })
    const favourite = page.getByTestId('button.favourite')
    await favourite.click()
    await expect(favourite).toHaveAttribute('aria-pressed', 'true')
    await page.clock.runFor(1000)
    await favourite.click()
    await expect(favourite).toHaveAttribute('aria-pressed', 'false')
    respond()
    await expect.poll(() => sent).toEqual(['POST', 'DELETE'])
    await expect(favourite).toHaveAttribute('aria-pressed', 'false')
  })

  test("a message appears if a receipt's file can't be downloaded", async ({ page }) => {
    const request = page.waitForRequest(/receipt-1\.jpg/)
    await page.route(/receipt-1\.jpg/, () => undefined)
    await page.getByTestId('receipt.file').click()
    await page.getByText('Herunterladen', { exact: true }).click()
    await request
    await page.clock.runFor(121_000)
    await expect(page.getByText('Download fehlgeschlagen')).toBeVisible()
  })
})
