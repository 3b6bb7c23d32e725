import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const receipts = entry('Digitale Belege', 'tarvik.loyalty.GenericListScreen', {
  settings: { configurationKey: 'digital-receipts' },
})

test.use({ serverOptions: { document: documentWithTabs([themePicker(), receipts]) } })

test('a receipt is found among the favourites, and leaves them with a press on its mark', async ({ app, page }) => {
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
  // The server does not take it: the mark comes back.
  await app.control('POST', 'rules', { match: 'DELETE receipt/favourite*', status: 400, times: 1 })
  await favourite.click()
  await expect(page.getByText('Der Beleg konnte nicht aus den Favoriten entfernt werden')).toBeVisible()
  await expect(favourite).toHaveAttribute('aria-pressed', 'true')
  await app.loseAnswer('DELETE', /receipt\/favourite/)
  await favourite.click()
  await expect(favourite).toHaveAttribute('aria-pressed', 'false')
  await page.goBack()
  await expect(rows).toHaveCount(0)

  // All of them are listed again, and this one is no favourite any more.
  await page.getByTestId('genericList.filter').click()
  await page.getByText('Zurücksetzen').click()
  await rows.first().click()
  await expect(favourite).toHaveAttribute('aria-pressed', 'false')
})
