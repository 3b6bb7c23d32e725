import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const newest = { sortField: 'timeUpdated', sortOrder: 'descending' }
const solidBar = {
  canonicalType: 'tarvik.news.ArticleDetailsScreen',
  canonicalName: 'tarvik.news.SolidNavbarMediumArticleDetailsScreen',
  settings: {},
}

test.use({
  serverOptions: {
    document: documentWithTabs([
      entry('Neues', 'tarvik.news.GridArticlesScreen', { settings: newest, instead: [solidBar] }),
      entry('Videos', 'brivola.video.VideosList', { settings: { parentCategory: { id: 'videos' } } }),
      themePicker(),
    ]),
  },
})

test.beforeEach(({ app }) => app.signIn('mila'))

test('after the customer moves on to the next article, the share button shares that one', async ({ app, page }) => {
  const article = page.getByTestId('screen.article').filter({ visible: true })
  /** Presses the share button, and returns the title that the browser's share sheet gets. */
  const share = async () => {
    await page.getByTestId('button.share').filter({ visible: true }).click()
    return page.evaluate(() => (globalThis as { shared?: string }).shared)
  }
  await page.addInitScript(() => {
    navigator.canShare = () => true
    navigator.share = async ({ title }: ShareData = {}) => void Object.assign(globalThis, { shared: title })
  })
  await app.open()
  await page.getByTestId('article-1').click()
  await expect(article).toContainText('NEUE ERNTE AUS HUEHUETENANGO')
  await expect(article).toContainText('Familie Morales')
  await page.setViewportSize({ width: 320, height: 400 })
  await expect.poll(share).toBe('Neue Ernte aus Huehuetenango')

  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(400)
  await page.getByTestId('news.next').filter({ visible: true }).click()
  await expect(article).toContainText('DORVA NORD HAT JETZT BIS 21 UHR OFFEN')
  await expect(article).not.toContainText('Familie Morales')
  await expect(article.getByText('DORVA NORD HAT JETZT BIS 21 UHR OFFEN')).toBeInViewport()
  await expect.poll(share).toBe('Dorva Nord hat jetzt bis 21 Uhr offen')
  await page.getByTestId('button.header.back').filter({ visible: true }).click()
  await expect(page.getByTestId('news.list')).toBeVisible()
})

test('if news or videos fail to load, the retry button loads them', async ({ app, page }) => {
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  await app.open()
  const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
  for (const [tab, first] of [
    ['Neues', 'Neue Ernte aus Huehuetenango'],
    ['Videos', 'Die perfekte Melange'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click()
    await expect(page.getByText('Es ist ein unerwarteter Fehler aufgetreten').filter({ visible: true })).toBeVisible()
    await app.control('DELETE', 'rules')
    await retry.click()
    await expect(page.getByText(first).filter({ visible: true }).first()).toBeVisible()
    await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  }
})

test('customers can search the videos of a category, and clear the search', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Videos' }).click()
  await page.getByTestId('content.categories').click()
  await page.getByText('Hinter den Kulissen', { exact: true }).last().click()
  const all = page.getByText('Ein Tag in der Rösterei')
  await expect(all).toBeVisible()
  const search = page.getByTestId('content.search').filter({ visible: true })
  await search.fill('Hofmarkt')
  await expect(page.getByText('Aufbau für den Hofmarkt')).toBeVisible()
  await expect(all).toBeHidden()
  await search.fill('nirgends')
  await expect(page.getByText('Keine Ergebnisse gefunden')).toBeVisible()
  await page.getByTestId('content.search.clear').click()
  await expect(all).toBeVisible()
})

test("the title and time of an article aren't cut off, even if the title and the author's name are long", async ({
  app,
  page,
}) => {
  await page.route(/resources\/.*news/i, async route => {
    const response = await route.fetch()
    const author = '"newsAuthor":"Anna Lechner, Röstmeisterin bei Dorva Kaffee in Ottakring"'
    const body = (await response.text())
      .replaceAll(/"newsAuthor":"[^"]*"/g, author)
      .replaceAll(/"title":"[^"]*"/g, '"title":"Kaffeeverkostungsveranstaltungsvorbereitungsabend"')
    await route.fulfill({ response, body })
  })
  await app.open()
  await page.getByTestId('article-1').click()
  const article = page.getByTestId('screen.article').filter({ visible: true })
  const isInside = (text: string | RegExp) =>
    article
      .getByText(text)
      .first()
      .evaluate(element => {
        const { left, right } = element.getBoundingClientRect()
        return left >= 0 && right <= innerWidth && element.scrollWidth <= element.clientWidth + 1
      })
  await expect(article).toContainText('Anna Lechner')
  expect([await isInside(/^KAFFEE/), await isInside(/^vor /)]).toEqual([true, true])
})
