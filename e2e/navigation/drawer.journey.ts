import { expect, test } from '../app'

test.use({ serverOptions: { document: 'drawer' } })

test('the menu button opens a menu at the side, and pressing an entry there shows its screen', async ({ app, page }) => {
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

test('pressing the entry that is already open closes the menu', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await page.getByRole('button', { name: 'Menü' }).click()
  await page.getByRole('menuitemradio', { name: 'Treueclub' }).click()
  await expect(page.getByRole('menuitemradio')).toHaveCount(0)
})

test('the keyboard focus stays inside the open menu, and returns to the menu button when the menu closes', async ({
  app,
  page,
}) => {
  const button = page.getByRole('button', { name: 'Menü' })
  const menu = page.getByRole('menu')
  const entries = menu.getByRole('menuitemradio')
  await app.signIn('mila')
  await app.open()
  await button.press('Enter')
  await expect(menu).toBeFocused()
  for (const entry of await entries.all()) {
    await page.keyboard.press('Tab')
    await expect(entry).toBeFocused()
  }
  await page.keyboard.press('ArrowDown')
  await expect(entries.first()).toBeFocused()
  await page.keyboard.press('ArrowUp')
  await expect(entries.last()).toBeFocused()
  await page.keyboard.press('Tab')
  await expect(page.getByRole('button', { name: 'Schließen' })).toBeFocused()

  await page.goBack()
  await expect(menu).toBeHidden()
  await expect(button).toBeFocused()
})

test("a button that the client adds to the header doesn't replace the menu button", async ({ app, page }) => {
  const account = { nodeName: 'IconNode', iconName: 'user-profile', text: 'Konto', action: {} }
  await app.control('PATCH', 'settings', { navigation: { navigation_bar_left_component: { props: account } } })
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('button', { name: 'Konto' })).toBeVisible()
  await page.getByRole('button', { name: 'Menü' }).click()
  await page.getByRole('menuitemradio', { name: 'Filialen' }).click()
  await page.getByRole('button', { name: 'Filialen', exact: true }).click()
  await expect(page.getByRole('button', { name: 'Menü' })).toBeHidden()
  await page.getByRole('button', { name: 'Zurück' }).click()
  await expect(page.getByRole('button', { name: 'Menü' })).toBeVisible()
})
