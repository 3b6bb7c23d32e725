import { linkTo } from '../account/accountTest'
import { expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const youtube = (title: string, feedUrl: string) => entry(title, 'brivola.youtube.YoutubeVideosScreen', { settings: { feedUrl } })

test.use({
  serverOptions: {
    document: documentWithTabs([
      themePicker(),
      entry('Videos', 'brivola.video.VideosList', {
        settings: {
          parentCategory: { id: 'videos' },
          isInAppContentSearchEnabled: true,
          favoritesSchemas: 'brivola.video.Videos',
        },
      }),
      entry('Meine', 'brivola.video.MyVideosList'),
      entry('Feed', 'brivola.rss-videos.VideosList', { settings: { feedUrl: 'https://dorva.example/videos.rss' } }),
    ]),
  },
})

test.beforeEach(({ app }) => app.signIn('mila'))

test('favourite videos are kept after a restart', async ({ app, page }) => {
  const visible = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first()
  await app.control('POST', 'rules', { match: 'GET clients/*', status: 500 })
  await app.open()
  await page.getByRole('tab', { name: 'Videos' }).click()
  const retry = page.getByTestId('emptyState.retry').filter({ visible: true })
  await expect(retry).toBeVisible()
  await app.control('DELETE', 'rules')
  await retry.click()
  await expect(visible('Die perfekte Melange')).toBeVisible()

  const favourite = page.getByTestId('favorite.video-2').filter({ visible: true })
  await favourite.click()
  await page.reload()
  await page.getByRole('tab', { name: 'Meine' }).click()
  await expect(visible('Wie fein soll ich mahlen?')).toBeVisible()
  await visible('Wie fein soll ich mahlen?').click()
  await expect(page.locator('video')).toBeVisible()
})

test('videos that the customer marks as favourites in one browser tab also appear in the other', async ({
  app,
  page,
  context,
}) => {
  await app.open()
  const other = await context.newPage()
  await other.goto(page.url())
  await other.getByRole('tab', { name: 'Videos' }).click()
  await other.getByTestId('favorite.video-1').click()
  await page.getByRole('tab', { name: 'Meine' }).click()
  const films = page.getByTestId(/^favorite\./).filter({ visible: true })
  await expect(films).toHaveCount(1)
  await other.getByTestId('favorite.video-2').click()
  await expect(films).toHaveCount(2)
  await page.getByRole('tab', { name: 'Videos' }).click()
  await page.getByTestId('favorite.video-3').filter({ visible: true }).click()
  await page.reload()
  await page.getByRole('tab', { name: 'Meine' }).click()
  await expect(films).toHaveCount(3)
})

test("videos from an RSS feed are requested without the customer's token", async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Feed' }).click()
  const rows = page.getByTestId('contentList.item').filter({ visible: true })
  await expect(rows.first()).toContainText('Die perfekte Melange')
  await rows.first().click()
  await expect(page.locator('video')).toBeVisible()
  await expect(page.getByText('Espresso, Schaum und das richtige Verhältnis.')).toBeVisible()
  const asked = (await app.requests()).filter(({ path }) => path.includes('/proxy/resources/'))
  expect(asked[0]!.headers.authorization).toBeUndefined()
})

test('an older video from a feed stays open while the feed reloads, and stops when another tab opens', async ({ app, page }) => {
  await page.clock.install()
  await app.open()
  await page.getByRole('tab', { name: 'Feed' }).click()
  const rows = page.getByTestId('contentList.item').filter({ visible: true })
  await rows.first().hover()
  // Videos on the first page are newer.
  await expect(async () => {
    await page.mouse.wheel(0, 20_000)
    await expect(rows.last()).toContainText('vor 5 Monaten', { timeout: 500 })
  }).toPass()
  await rows.last().click()
  await expect(page.locator('video')).toBeVisible()

  const reload = page.waitForResponse(/proxy\/resources/)
  await page.clock.fastForward('16:00')
  await app.leaveAndReturn()
  await reload
  // Long enough to render the reloaded feed.
  await page.waitForTimeout(500)
  await expect(page.locator('video')).toBeVisible()
  await page.getByRole('tab', { name: 'Videos' }).click()
  await expect(page.locator('video')).toHaveCount(0)
})

test("if a video can't be loaded, the retry button loads it", async ({ app, page }) => {
  await page.route(/\.webm/, route => route.fulfill({ status: 404 }))
  await app.open()
  await page.getByRole('tab', { name: 'Videos' }).click()
  await page.getByText('Die perfekte Melange').click()
  const play = page.getByRole('button', { name: 'Abspielen' })
  await play.click()
  await expect(page.getByText('Das Video lässt sich gerade nicht abspielen.')).toBeVisible()
  await page.unroute(/\.webm/)
  await page.getByTestId('emptyState.retry').filter({ visible: true }).click()
  await play.click()
  await expect.poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.readyState)).toBeGreaterThan(1)
})

test('a link to a deleted video shows a message, and the customer stays on their screen', async ({ app, page }) => {
  const props = { id: 'gone', feedUrl: 'https://dorva.example/videos.rss' }
  await app.open()
  await page.getByRole('tab', { name: 'Feed' }).click()
  const rows = page.getByTestId('contentList.item').filter({ visible: true })
  await expect(rows.first()).toBeVisible()
  const link = linkTo({ open_type: 'app_screen', screen: 'brivola.rss-videos.VideoDetails', props })
  await page.evaluate(address => (globalThis as any).dev.receivedLinks.open(address), `https://dorva.example${link}`)
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click()
  await expect(rows.first()).toBeVisible()
})

test.describe('with videos from a YouTube channel', () => {
  const channels = [
    youtube('Kanal', 'https://www.youtube.com/playlist?list=PLdorva'),
    youtube('Niemand', 'https://www.youtube.com/c/nobody'),
  ]
  test.use({ serverOptions: { document: documentWithTabs(channels) } })

  test('links in the description of a video can be pressed', async ({ app, page }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Kanal' }).click()
    await page.getByText('Wie fein soll ich mahlen?').filter({ visible: true }).first().click()
    const address = page.getByRole('link', { name: 'https://dorva.example/filme' })
    await expect(address).toBeVisible()
    const opened = page.context().waitForEvent('page')
    await address.click()
    await opened
  })

  test("if the channel doesn't exist, a retry button appears", async ({ app, page }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Niemand' }).click()
    await expect(page.getByTestId('emptyState.retry').filter({ visible: true })).toBeVisible()
  })
})
