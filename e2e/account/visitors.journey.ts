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

  test('a visitor reads news and looks at events', async ({ app, page, account }) => {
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

  test('a visitor finds the login, and the menu leads out of it', async ({ app, page, account }) => {
    await app.open()
    await expect(account.login).toBeVisible()
    await page.getByRole('button', { name: 'Menü' }).click()
    await page.getByRole('menuitemradio', { name: 'Sprache' }).click()
    await expect(page.getByText('Deutsch')).toBeVisible()
  })
})

test.describe('with a grid of icons', () => {
  test.use({ serverOptions: { document: openApp('IconGrid') } })

  test('a visitor goes back from the login, and may sign in the next time', async ({ app, page, account }) => {
    await app.open()
    const history = page.getByRole('button', { name: 'Verlauf' })
    await history.click()
    await expect(account.login).toBeVisible()
    await page.getByRole('button', { name: 'Zurück' }).filter({ visible: true }).click()
    await expect(account.login).toBeHidden()
    await history.click()
    await account.typeLogin()
    await expect(account.content).toBeVisible()
  })
})

test.describe('without a menu', () => {
  test.use({ serverOptions: { document: openApp('None') } })

  test('a visitor can sign in', async ({ app, account }) => {
    await app.open()
    await account.typeLogin()
    await expect(account.content).toBeVisible()
  })
})
