import { linkTo } from '../account/accountTest'
import { expect, type Page, test } from '../app'

/** Expects the dashboard to have received the manager's token, and the browser's history not to contain the token. */
async function expectSignedIn(page: Page, target: string) {
  const dashboard = page.getByTestId('webview').contentFrame()
  await expect(dashboard.getByTestId('token')).toHaveText('received')
  await expect(dashboard.getByTestId('target')).toContainText(target)
  expect(await page.evaluate(() => JSON.stringify(history.state) + location.href)).not.toContain('tok-greta')
}

test('managers have a button that opens a menu for staff', async ({ app, page }) => {
  await app.signIn('greta')
  await app.open()
  await page.getByRole('button', { name: 'Menü' }).click()
  for (const name of ['Dashboard', 'Push Nachricht senden', 'Neue Prämie']) {
    await expect(page.getByRole('button', { name })).toBeVisible()
  }
  await page.getByTestId('fab.veil').click({ position: { x: 20, y: 100 } })
  await expect(page.getByRole('button', { name: 'Dashboard' })).toBeHidden()

  await page.getByRole('button', { name: 'Menü' }).click()
  await page.getByRole('button', { name: 'Neue Prämie' }).click()
  await expectSignedIn(page, 'reward')
})

test("a link can open the staff's dashboard for a manager", async ({ app, page }) => {
  await app.signIn('greta')
  await app.open(linkTo({ open_type: 'dashboard', path: '/campaigns' }))
  await expectSignedIn(page, 'campaigns')
})

test("customers don't see the button that opens the menu for staff", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  await expect(page.getByTestId('fab')).toHaveCount(0)
})
