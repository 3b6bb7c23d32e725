import { expect, test } from './loyaltyTest'

test('the card slides in, turns at a tap, and is still there after the app was left', async ({ app, page }) => {
  await app.open()
  const card = page.getByTestId('customerCard')
  const brightness = page.locator('html')
  await page.getByTestId('button.loyaltyCard').click()
  await expect(card.getByText('Mila Berger')).toBeInViewport()
  await expect(brightness).toHaveAttribute('data-brightness', '0.9')

  await page.getByTestId('card.flip').click()
  await expect(card.getByTestId('card.customer_id').last()).toBeInViewport()
  const isPointLoad = (request: { path: string }) => request.path.includes('customer-relationships/client/')
  const before = (await app.requests()).filter(isPointLoad).length
  await app.leaveAndReturn()
  await expect.poll(async () => (await app.requests()).filter(isPointLoad).length).toBeGreaterThan(before)
  await expect(card).toBeInViewport()

  await page.getByTestId('loyaltyCard.close').click()
  await expect(card).not.toBeInViewport()
  await expect(brightness).not.toHaveAttribute('data-brightness', '0.9')
})

test('without internet there are the notice and the card, nothing else', async ({ app, page, club }) => {
  await app.open()
  await expect(club.reward('Melange')).toBeVisible()
  // The page itself still loads: on a phone it lies on the device.
  await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'onLine', { get: () => false }))
  await page.route(`${app.server.url}/**`, route => route.abort('internetdisconnected'))
  await page.reload()
  await expect(page.getByTestId('offlineNotice')).toBeVisible()
  await expect(club.points).toBeHidden()
  await expect(page.getByTestId('bountyList.rewards')).toBeHidden()

  await page.getByRole('button', { name: 'Kundenkarte zeigen' }).click()
  await expect(page.getByTestId('customerCard').getByText('Mila Berger')).toBeInViewport()
})

test('the till gets the card while the server is down', async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET customer-relationships/client/*', status: 503, body: {} })
  await app.open()
  await expect(page.getByTestId('loyalty.error')).toBeVisible()
  await page.getByTestId('button.loyaltyCard').click()
  await expect(page.getByTestId('customerCard').getByText('Mila Berger')).toBeInViewport()
})
