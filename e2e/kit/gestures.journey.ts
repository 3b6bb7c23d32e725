import { getBuildConfig } from '@app/settings'
import type { App, Page } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { moveFingers } from '../fingers'
import { expect, test } from '../loyalty/loyaltyTest'

const archive = entry('Belegarchiv', 'tarvik.invoice.ReceiptArchiveListScreen')
const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
const list = entry('Liste', 'tarvik.loyalty.GenericListScreen', { settings: { configurationKey: 'sample-list' } })
const pages = entry('Reiter', 'tarvik.loyalty.GenericTabScreen', { settings: { configurationKey: 'sample-tabs' } })

/** The banner's slide. A copy of it at the other end of the banner doesn't count. */
const slide = (page: Page, order: number) => page.locator(`[data-testid=bannerSwiper${order}]:not([inert] *)`)

/** How much the customer has enlarged the whole page. */
const zoomOf = (page: Page) => page.evaluate(() => visualViewport!.scale)

async function zoomIn(page: Page, y: number) {
  await moveFingers(page, [
    [170, y, 90, y],
    [210, y, 290, y],
  ])
  await expect.poll(() => zoomOf(page)).toBeGreaterThan(1.5)
}

test.use({ hasTouch: true, isMobile: true, serverOptions: { document: documentWithTabs([pages, archive, club, list]) } })

test('two fingers enlarge the photo of a receipt, and not the whole page', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Belegarchiv' }).tap()
  await page.getByRole('button', { name: 'Beleg vergrößern' }).first().tap()
  const photo = page.getByTestId('lightbox.open').locator('> div')
  await expect(photo).toBeInViewport()
  await moveFingers(page, [
    [170, 400, 90, 300],
    [210, 440, 290, 540],
  ])
  await expect.poll(async () => (await photo.boundingBox())!.width).toBeGreaterThan(750)
  expect(await zoomOf(page)).toBe(1)
})

/** Opens the archive. Returns a function that counts how often the app has loaded it. */
async function openArchive(app: App, page: Page) {
  await app.open()
  await page.getByRole('tab', { name: 'Belegarchiv' }).tap()
  await expect(page.getByRole('button', { name: 'Beleg vergrößern' }).first()).toBeVisible()
  return async () => (await app.requests()).filter(({ path }) => path.includes('/receipt/archive/')).length
}

test('customers whose browser shows all pages larger can still pull a list down to reload it', async ({ app, page }) => {
  const loads = await openArchive(app, page)
  const before = await loads()
  // Stands for the page size in Safari's settings.
  await page.locator('meta[name=viewport]').evaluate(meta => meta.setAttribute('content', 'initial-scale=1.15'))
  await expect.poll(() => zoomOf(page)).toBeGreaterThan(1.1)
  await moveFingers(page, [[200, 300, 200, 600]])
  await expect.poll(loads).toBe(before + 1)
})

test('after customers have zoomed in, pulling the page down only moves it', async ({ app, page }) => {
  const loads = await openArchive(app, page)
  const before = await loads()
  await zoomIn(page, 200)
  // The first pull reaches the upper edge.
  for (const _ of [1, 2]) await moveFingers(page, [[200, 300, 200, 600]])
  await page.waitForTimeout(500)
  expect(await loads()).toBe(before)
})

test('customers can zoom in and out on their card, and it stays open', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Treueclub' }).tap()
  await page.getByRole('button', { name: 'Kundenkarte zeigen' }).tap()
  await expect(page.getByTestId('card.customer_id').first()).toBeInViewport({ ratio: 1 })
  await moveFingers(page, [
    [200, 250, 200, 250],
    [200, 300, 200, 600],
  ])
  await expect.poll(() => zoomOf(page)).toBeGreaterThan(1.5)
  await page.waitForTimeout(700)
  await expect(page.getByRole('dialog')).toBeVisible()
})

test('customers can zoom in and out on a sheet', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Liste' }).tap()
  await page.getByRole('button', { name: 'Sortierung' }).tap()
  await expect(page.getByRole('dialog').getByRole('checkbox').last()).toBeInViewport({ ratio: 1 })
  await zoomIn(page, 650)
})

test.describe('on a screen with two pages, and a banner on the first one', () => {
  const components = [{ name: 'BannerSwiper', props: { collectionKey: 'home' } }]
  const tabs = [
    { key: 'club', title: 'Club' },
    { key: 'sample-grid', title: 'Prämien', isListView: true },
  ]

  /** Longer than a journey may take. The banner only moves on by itself if a journey sets the clock forward. */
  const PAUSE_S = 100

  test.beforeEach(async ({ app, page, server }) => {
    await page.clock.install()
    const screens = { club: { components }, 'sample-tabs': { props: { tabs } } }
    await app.control('PATCH', 'settings', { navigation: { screens } })
    const slides = [1, 2, 3].map(id => ({ id, order: id, image: `${server.url}/media/banner-${id}.jpg`, action: {} }))
    const attributes = { key: 'home', dimensions: { width: 1200, height: 600 }, metadata: { autoplay_timeout: PAUSE_S }, slides }
    await app.control('POST', 'rules', {
      match: `GET clients/${getBuildConfig().clientId}/app-banner/*`,
      body: { data: { type: 'tarvik.vrelmont.BANNER_SCHEMA', id: '1', attributes } },
    })
    await app.open()
    await expect(slide(page, 1)).toBeInViewport({ ratio: 0.9 })
  })

  test("the banner doesn't move on while a finger holds it", async ({ page }) => {
    await moveFingers(page, [[200, 200, 160, 200]], async () => {
      await page.clock.fastForward(PAUSE_S * 1000)
      await page.waitForTimeout(1000)
      await expect(slide(page, 1)).toBeInViewport({ ratio: 0.8 })
    })
    await expect(slide(page, 1)).toBeInViewport({ ratio: 0.99 })
    await page.clock.fastForward(PAUSE_S * 1000)
    await expect(slide(page, 2)).toBeInViewport({ ratio: 0.99 })
  })

  test('a swipe on the banner shows its next slide, and not the next page', async ({ page }) => {
    await moveFingers(page, [[300, 200, 60, 200]])
    await expect(slide(page, 2)).toBeInViewport({ ratio: 0.99 })
  })

  test('as soon as a swipe has turned the page, customers can scroll there', async ({ page }) => {
    const rewards = page.getByTestId('genericList')
    await page.getByTestId('tab.sample-grid').tap()
    await expect(rewards.getByText('Melange')).toBeInViewport()
    await page.getByTestId('tab.club').tap()
    await expect(slide(page, 1)).toBeInViewport({ ratio: 0.9 })
    await moveFingers(page, [[300, 500, 60, 500]], () => page.clock.pauseAt(Date.now() + 60_000))
    // After half a second, the page is in place. After a second, the library would report it as chosen.
    await page.clock.runFor(500)
    await expect(rewards).toBeInViewport({ ratio: 0.95 })
    await moveFingers(page, [[200, 600, 200, 300]])
    await expect.poll(() => rewards.evaluate(list => list.scrollTop)).toBeGreaterThan(100)
  })
})
