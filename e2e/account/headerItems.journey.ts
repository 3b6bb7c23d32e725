import { expect, test } from '../app'

test('the client can add buttons to the header', async ({ app, page }) => {
  const flag = { props: { nodeName: 'CountryFlagNode', countryCode: 'AT', action: {} } }
  const points = { props: { nodeName: 'PointsNode', testID: 'points', userRequired: true, action: {} } }
  await app.control('PATCH', 'settings', { navigation: { navigation_bar_right_components: [points, {}, flag] } })
  await app.signIn('mila')
  await app.open()
  await page.getByTestId('tabBarItem.Entdecken').click()
  await expect(page.getByTestId('points').filter({ visible: true })).toHaveText('350')
  await expect(page.getByTestId('genericNavigationBarItem.countryFlagNode').filter({ visible: true })).toHaveText(/AT/)
})
