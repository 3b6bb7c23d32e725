import { expect, test } from '../app'
import { documentWithTabs, entry, languages, themePicker } from '../clientDocument'

const clear = { canonicalType: 'brivola.about.AboutScreen', canonicalName: 'brivola.about.AboutScreen' }
const hours = entry('Sprachen', 'brivola.i18n.SelectLanguageScreen')

test.use({
  serverOptions: {
    document: documentWithTabs(
      [
        themePicker(),
        entry('Über uns', clear.canonicalName, {
          settings: { parentCategory: { id: 'about' } },
          screenSettings: { navigationBarStyle: 'clear' },
        }),
        entry('Röstung', 'brivola.page.PageScreen', {
          settings: { parentCategory: { id: 'page' }, navigationLayoutType: 'list' },
          children: [hours],
        }),
        entry('Kacheln', 'brivola.page.PageScreen', { settings: { parentCategory: { id: 'page' } }, children: [hours] }),
        entry('Posts', 'tarvik.fbnewsfeed.Newsfeed', { settings: { fbPageName: 'dorva.kaffee' } }),
      ],
      [hours, languages()],
    ),
  },
})

test.beforeEach(({ app }) => app.signIn('mila'))

test('if the page about the client fails to load, the retry button loads it', async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  await app.open()
  await page.getByRole('tab', { name: 'Über uns' }).click()
  const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
  await expect(retry).toBeVisible()
  await app.control('DELETE', 'rules')
  await retry.click()
  await page.getByTestId('about.web').click()
  await expect(page.getByTestId('webView.share')).toBeVisible()
  await page.getByTestId('button.header.close').filter({ visible: true }).click()
  await expect(page.getByText('DORVA KAFFEE').filter({ visible: true }).first()).toBeVisible()
})

test('a page about the client can have links to other screens', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Kacheln' }).click()
  await expect(page.getByText('Sprachen').filter({ visible: true })).toBeVisible()
  await page.getByRole('tab', { name: 'Röstung' }).click()
  await expect(page.getByText('UNSERE RÖSTUNG').filter({ visible: true })).toBeVisible()
  await page.getByText('Sprachen').filter({ visible: true }).click()
  await expect(page.getByTestId('screen.selectLanguage')).toBeVisible()
})

test("the links on a page about the client don't wait for the page's text", async ({ app, page }) => {
  await page.route(/brivola\.page\.Page/, () => {})
  await app.open()
  await page.getByRole('tab', { name: 'Röstung' }).click()
  await expect(page.getByText('Sprachen').filter({ visible: true })).toBeVisible()
})

test("if the client's posts fail to load, they appear when the customer returns to them", async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  await app.open()
  await page.getByRole('tab', { name: 'Posts' }).click()
  await expect(page.getByTestId('socialPage')).toBeVisible()
  await app.control('DELETE', 'rules')
  await page.getByRole('tab', { name: 'Kacheln' }).click()
  await page.getByRole('tab', { name: 'Posts' }).click()
  await expect(page.getByTestId('post.1009_1')).toBeVisible()
})

test("the client's posts stay visible if a refresh fails", async ({ app, page, server }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Posts' }).click()
  const first = page.getByTestId('post.1009_1')
  await expect(first).toContainText('180 Likes - 23 Kommentare')
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500, times: 1 })
  await app.refresh()
  await expect(first).toBeVisible()
  const failed = page.waitForEvent('requestfailed')
  await page.route(`${server.outsideUrl}/**`, route => route.abort())
  await app.leaveAndReturn()
  await failed
  await page.unrouteAll()
  await first.click()
  await expect(page.getByText('So gut!').first()).toBeVisible()
})
