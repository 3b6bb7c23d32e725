import { expect, test } from '../app'
import { documentWithTabs, entry, folder, languages, themePicker, withSettings } from '../clientDocument'
import { followLogin, logins } from '../logins'

test('the client can add buttons to the header, for example for a web shop that knows the customer', async ({ app, page }) => {
  await page.route('https://shop.example/**', route => route.fulfill({ contentType: 'text/html', body: 'Shop' }))
  const website = { url: 'https://shop.example/?token={{externalToken}}', title: 'Unser Shop' }
  const openShop = { type: 'navigate', screen: 'tarvik.web-view.WebViewScreen', props: website }
  const shop = { props: { nodeName: 'TextNode', text: 'Shop', action: openShop } }
  const flag = { props: { nodeName: 'CountryFlagNode', countryCode: 'AT', action: {} } }
  const points = { props: { nodeName: 'PointsNode', testID: 'points', userRequired: true, action: {} } }
  await app.control('PATCH', 'settings', { navigation: { navigation_bar_right_components: [points, {}, flag, shop] } })
  await app.signIn('mila')
  await app.open()
  await page.getByTestId('tabBarItem.Entdecken').click()
  await expect(page.getByTestId('points').filter({ visible: true })).toHaveText('350')
  await expect(page.getByTestId('genericNavigationBarItem.countryFlagNode').filter({ visible: true })).toHaveText(/AT/)
  await page.getByRole('button', { name: 'Shop' }).click()
  await expect(page.getByTestId('webview')).toHaveAttribute('src', 'https://shop.example/?token=external-mila')
  await expect(page.getByRole('heading', { name: 'Unser Shop' })).toBeVisible()
})

test.describe('with a folder that only a button in the header opens', () => {
  const design = themePicker()
  const extras = folder('Extras', [design])
  const action = { type: 'navigate', screen: 'brivola.sub-navigation.List', shortcutId: extras.id }
  const button = { props: { nodeName: 'IconNode', iconName: 'gift', text: 'Mehr', action } }
  const document = documentWithTabs([languages()], [extras, design])
  test.use({ serverOptions: { document, settings: { navigation: { navigation_bar_right_components: [button] } } } })

  test.describe('and an entry that only customers may open', () => {
    const forCustomers = entry('Design', 'brivola.theme.ThemePickerScreen', { settings: { brivolaAuth: { protected: true } } })
    const folderOfCustomers = folder('Extras', [forCustomers])
    const toFolder = { ...action, shortcutId: folderOfCustomers.id }
    const openToAll = withSettings(documentWithTabs([languages()], [folderOfCustomers, forCustomers]), 'tarvik.auth', {
      allScreensProtected: false,
    })
    const items = [{ props: { ...button.props, action: toFolder } }]
    test.use({ serverOptions: { document: openToAll, settings: { navigation: { navigation_bar_right_components: items } } } })

    test('visitors have to sign in, and then see the entry', async ({ app, page }) => {
      await app.open()
      await page.getByRole('button', { name: 'Mehr' }).click()
      await page.getByText('Design', { exact: true }).click()
      await followLogin(page, logins.configured)
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
    })
  })

  test("the folder's entries have titles", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByRole('button', { name: 'Mehr' }).click()
    await page.getByText('Design', { exact: true }).click()
    await expect(page.getByTestId('screen.themePicker')).toBeVisible()
  })
})
