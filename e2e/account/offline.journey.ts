import { expect, test } from '../app'

test('a start without internet ends with the offer of a new one as soon as the connection is back', async ({ app, page }) => {
  await app.signIn('mila')
  // The page itself still loads: on a phone it lies on the device.
  await page.addInitScript(() => {
    const isOnline = () => sessionStorage.getItem('isOnline') === 'yes'
    Object.defineProperty(Navigator.prototype, 'onLine', { get: isOnline })
  })
  await app.open()
  await page.getByTestId('tabBarItem.Social Media').click()
  await expect(page.getByText('Instagram')).toBeVisible()

  await page.evaluate(() => {
    sessionStorage.setItem('isOnline', 'yes')
    ;(navigator as any).connection.dispatchEvent(new Event('change'))
  })
  const restarted = page.waitForEvent('load')
  await page.getByText('Ja', { exact: true }).click()
  await restarted
  await expect(page.getByTestId('tabBarItem.Social Media')).toBeVisible()
})
