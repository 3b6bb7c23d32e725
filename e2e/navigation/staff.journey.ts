import { expect, test } from '../app'

test("a manager's button unfolds to what staff can do", async ({ app, page }) => {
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
  const dashboard = page.getByTestId('webview').contentFrame()
  await expect(dashboard.getByTestId('token')).toHaveText('received')
  await expect(dashboard.getByTestId('target')).toContainText('reward')
  expect(await page.evaluate(() => JSON.stringify(history.state) + location.href)).not.toContain('tok-greta')
})

test('a customer gets no such button', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await expect(page.getByRole('tab', { name: 'Treueclub' })).toBeVisible()
  await expect(page.getByTestId('fab')).toHaveCount(0)
})
