import { getBuildConfig } from '@app/settings'
import { expect, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'

const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen', { icon: 'loyalty-card' })
test.use({ serverOptions: { document: documentWithTabs([club, entry('Design', 'brivola.theme.ThemePickerScreen')]) } })

test('a banner moves on to its next slide by itself, and pressing a slide opens its screen', async ({ app, page, server }) => {
  const slide = (order: number, screen: string) => ({
    id: order,
    order,
    image: `${server.url}/media/banner-${order}.jpg`,
    action: { open_type: 'app_screen', screen },
  })
  const slides = [slide(1, 'tarvik.loyalty.PointExpirationScreen'), slide(2, 'tarvik.loyalty.ActivityFeedScreen')]
  const attributes = { key: 'banner1', dimensions: { width: 1200, height: 600 }, slides }
  await app.control('POST', 'rules', {
    match: `GET clients/${getBuildConfig().clientId}/app-banner/*`,
    body: { data: { type: 'tarvik.vrelmont.BANNER_SCHEMA', id: '1', attributes } },
  })
  await app.control('PATCH', 'settings', { loyalty: { loyalty_component_order: ['appBanner'] } })
  await app.signIn('mila')
  await app.open()

  const shown = (order: number) => page.locator(`[data-testid=bannerSwiper${order}]:not([inert] *)`)
  await shown(1).scrollIntoViewIfNeeded()
  await expect(shown(1)).toBeInViewport({ ratio: 0.9 })
  await expect(shown(2)).toBeInViewport({ ratio: 0.9 })
  await shown(2).click()
  await expect(page.getByTestId(/^ActivityFeedItem\./).first()).toBeVisible()
})

test.describe("for a customer who hasn't decided yet whether to allow push messages", () => {
  test.use({ serverOptions: { document: 'classic', settings: { firebase: { enable_custom_permission_dialogue: true } } } })

  test("if the customer closes the card about push messages, it doesn't come back after a reload", async ({ app, page }) => {
    await app.signIn('jonas')
    await app.open()
    await page.getByTestId('pushDialog.later').click()
    const cards = page.getByTestId('SWIPER')
    await expect(cards.getByTestId('SLIDE-TITLE')).toHaveText([/Benachrichtigungen/, /eingeladen/])
    await cards.getByTestId('notification.dismiss').click()
    for (const _ of ['at once', 'after a reload']) {
      await expect(cards.getByTestId('SLIDE-TITLE')).toHaveText([/eingeladen/])
      await page.reload()
    }
  })
})
