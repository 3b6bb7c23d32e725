import { expect, test } from '../app'

test('a server out of order at several starts costs nothing that the last good one has found', async ({ app, page }) => {
  test.slow()
  const stored = () => page.evaluate(() => localStorage.getItem('app-20417:state.tarvik.auth') ?? '')
  await app.signIn('mila')
  await app.open()
  await expect.poll(stored).toContain('"loyalty-card"')

  await page.route('**/api/v*/**', route => route.fulfill({ status: 503, body: 'Out of order' }))
  for (const _ of ['first', 'second', 'third']) {
    await page.reload()
    await expect(page.getByRole('button', { name: /350 Sterne/ })).toBeVisible()
    await expect(page.getByRole('button', { name: 'Kundenkarte zeigen' })).toBeVisible()
    // The state is written a second after its last change.
    await expect.poll(stored).toContain('"error":true')
    expect(await stored()).toContain('"loyalty-card"')
  }
})
