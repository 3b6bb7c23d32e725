import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'

const pageId = (number: string) => `0b8f5a52-6f0e-4a55-9d39-2f4f3f6a1c${number}`
const page = (title: string, number: string, settings = {}) =>
  entry(title, 'tarvik.page.PageScreen', { settings: { pageId: pageId(number), ...settings } })

const tabs = documentWithTabs([
  page('Karte', '01'),
  page('Allergene', '02'),
  page('Konto', '03'),
  entry('Seiten', 'tarvik.page.PagesListScreen'),
  themePicker(),
])

/** Visitors may open all screens. */
test.use({ serverOptions: { document: withSettings(tabs, 'tarvik.auth', { allScreensProtected: false }) } })

test('a page shows a text or a PDF file', async ({ app, page }) => {
  await app.open()
  await expect(page.getByText('SPEISEKARTE')).toBeVisible()
  await expect(page.getByText('Melange').filter({ visible: true })).toBeVisible()
  await page.getByRole('tab', { name: 'Allergene' }).click()
  await expect(page.getByTestId('pdfView')).toBeVisible()
})

for (const [kind, picture, widthInLandscape] of [
  ['an upright', 'allergens', 375],
  ['a wide', 'banner-1', 450],
] as const) {
  test(`${kind} picture on a page is at least as wide as an upright phone, so that its text can be read`, async ({
    app,
    page,
  }) => {
    await page.route(/\/app-page/, async route => {
      const response = await route.fetch()
      await route.fulfill({ response, body: (await response.text()).replaceAll('breakfast', picture) })
    })
    await page.setViewportSize({ width: 375, height: 553 })
    await app.open()
    const shown = page.getByTestId('screen.page').locator('img').first()
    const width = async () => (await shown.boundingBox())?.width
    await expect.poll(width).toBe(375)
    await page.setViewportSize({ width: 812, height: 375 })
    await expect.poll(width).toBe(widthInLandscape)
  })
}

test('customers only see their personal pages after signing in', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Konto' }).click()
  await expect(page.getByText('Bitte mit einem für die Seiten berechtigten Benutzer anmelden')).toBeVisible()

  await app.signIn('mila')
  await page.reload()
  await page.getByRole('tab', { name: 'Seiten' }).click()
  for (const [title, text] of [
    ['Mein Konto', /Gold-Mitglied/],
    ['Mein Gutschein', /Torte geht auf uns/],
  ] as const) {
    await page.getByText(title, { exact: true }).filter({ visible: true }).click()
    await expect(page.getByText(text).filter({ visible: true })).toBeVisible()
    await page.getByTestId('button.header.back').filter({ visible: true }).click()
    // Without this pause, the app would ignore the press as part of a double tap.
    await page.waitForTimeout(400)
  }
})

test('if a page fails to load, the retry button loads it', async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500, times: 20 })
  await app.open()
  const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
  await expect(retry).toBeVisible()
  await app.control('DELETE', 'rules')
  await retry.click()
  await expect(page.getByText('SPEISEKARTE')).toBeVisible()
})
