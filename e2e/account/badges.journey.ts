import { expect, test } from '../app'

test('a tab gets a dot when the server has news for the customer', async ({ app, page }) => {
  const tab = page.getByTestId('tabBarItem.Nachrichten')
  const dot = tab.getByTestId('navigationItem.badge')
  await app.signIn('mila')
  await app.open()
  await expect(tab).toBeVisible()
  await expect(dot).toBeHidden()

  const message = { notification: { title: 'Neu', body: 'Der Winterkaffee ist da' } }
  await app.control('POST', 'push', { user: 'mila', message, inbox: true })
  await page.reload()
  await expect(dot).toBeVisible()
})
