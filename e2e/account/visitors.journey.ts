import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { expect, openApp, test } from './accountTest'

test.describe('with content for everybody', () => {
  const tabs = [
    themePicker(),
    entry('Neues', 'tarvik.news.ArticlesScreen'),
    entry('Termine', 'tarvik.events.EventsScreen'),
    entry('Verlauf', 'brivola.theme.ThemePickerScreen', { settings: { brivolaAuth: { protected: true } } }),
  ]
  test.use({ serverOptions: { document: withSettings(documentWithTabs(tabs), 'tarvik.auth', { allScreensProtected: false }) } })

  test('visitors can read news and events, but a protected tab requires a login', async ({ app, page, account }) => {
    await app.open()
    await account.tab('Neues').click()
    await page.getByText('Neue Ernte aus Huehuetenango').filter({ visible: true }).click()
    await expect(page.getByTestId('screen.article')).toContainText('Familie Morales')
    await account.tab('Termine').click()
    await expect(page.getByTestId('events.list').filter({ visible: true })).toBeVisible()
    await account.tab('Verlauf').click()
    await expect(account.login).toBeVisible()
  })
})

test.describe('with a drawer', () => {
  test.use({ serverOptions: { document: openApp('Drawer') } })

  test('visitors can leave the login through the menu', async ({ app, page, account }) => {
    await app.open()
    await expect(account.login).toBeVisible()
    await page.getByRole('button', { name: 'Menü' }).click()
    await page.getByRole('menuitemradio', { name: 'Sprache' }).click()
    await expect(page.getByText('Deutsch')).toBeVisible()
  })
})

test.describe('with a grid of icons', () => {
  test.use({ serverOptions: { document: openApp('IconGrid') } })

  test("visitors can go back from the login, even if it couldn't be loaded, and sign in later", async ({
    app,
    page,
    account,
  }) => {
    const history = page.getByRole('button', { name: 'Verlauf' })
    const failure = page.getByTestId('screen.failed')
    await app.open()
    await page.route(/loginBundle/, route => route.abort())
    for (const shown of [failure, account.login]) {
      await history.click()
      await expect(shown).toBeVisible()
      await page.getByRole('button', { name: 'Zurück' }).filter({ visible: true }).click()
      await expect(shown).toBeHidden()
      await page.unroute(/loginBundle/)
    }
    await history.click()
    await account.typeLogin()
    await expect(account.content).toBeVisible()
  })
})

test.describe('without a menu', () => {
  test.use({ serverOptions: { document: openApp('None') } })

  test('visitors can sign in', async ({ app, account }) => {
    await app.open()
    await account.typeLogin()
    await expect(account.content).toBeVisible()
  })
})
