import { expect, test } from '../app'

test.use({ serverOptions: { document: 'drawer' } })

test('the menu button opens the drawer, and a row of it its screen', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  const menu = page.getByRole('button', { name: 'Menü' })
  await expect(page.getByRole('menuitemradio')).toHaveCount(0)
  await menu.click()
  await expect(page.getByRole('menuitemradio')).toHaveText(['Treueclub', 'Belege', 'Filialen', 'Inhalte', 'Medien'])
  await expect(page.getByRole('menuitemradio', { name: 'Treueclub' })).toBeChecked()

  await page.getByRole('menuitemradio', { name: 'Belege' }).click()
  await expect(page.getByRole('button', { name: 'Belegarchiv' })).toBeVisible()
  await expect(page.getByRole('menuitemradio')).toHaveCount(0)
  await menu.click()
  await expect(page.getByRole('menuitemradio', { name: 'Belege' })).toBeChecked()
})
