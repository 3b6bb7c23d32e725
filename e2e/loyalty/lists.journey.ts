import { linkTo } from '../account/accountTest'
import { documentWithTabs, entry, folder, withMainNavigation, withSettings } from '../clientDocument'
import { expect, intercept, test } from './loyaltyTest'

const filterDefinition = JSON.stringify({
  settings: { isCollapsible: true },
  filters: [
    { attribute: 'bounty.category', type: 'multi-select', name: 'category', options: [{ value: 'Kaffee', name: 'Kaffee' }] },
    { attribute: 'bounty.shop', type: 'radio', options: [{ value: 2, name: 'Dorva Ring' }] },
  ],
})
const filtered = entry('Prämien', 'tarvik.loyalty.BountyListScreen', { settings: { filterDefinition } })
const contests = entry('Gewinnspiele', 'tarvik.loyalty.ContestListScreen')

test.use({ serverOptions: { document: withMainNavigation('brivola.navigation.Drawer', [filtered, contests]) } })

test('customers can filter rewards with a button in the header', async ({ app, page, club }) => {
  await app.open()
  const filter = page.getByTestId('iconNode.filter_icon')
  const coffee = page.getByRole('checkbox', { name: 'Kaffee' })
  await expect(club.reward('Melange')).toBeVisible()
  await filter.click()
  await coffee.click()
  await page.getByTestId('filter.close').click()
  await expect(coffee).toBeHidden()
  await expect(club.reward('Melange')).toBeHidden()
  await expect(club.reward('Dorva-Tasse')).toBeVisible()
  await filter.click()
  await coffee.click()
  const place = page.getByRole('radio', { name: 'Dorva Ring' })
  await place.click()
  await expect(club.reward('Croissant am Ring')).toBeVisible()
  await expect(club.reward('Melange')).toBeHidden()
  await place.click()
  await expect(club.reward('Melange')).toBeVisible()
  await filter.click()
  await page.getByTestId('button.drawer').filter({ visible: true }).click()
  await page.getByRole('menuitemradio', { name: 'Gewinnspiele' }).click()
  await expect(page.getByRole('button', { name: 'Kaffeereise' })).toBeVisible()
})

test('a link without parameters never opens an empty screen', async ({ app, page }) => {
  const screens = [
    ['BountyListScreen', 'Melange'],
    ['ContestListScreen', 'Kaffeereise'],
    ['ContestDetailScreen', 'nicht verfügbar'],
    ['StampPassDetailsScreen', 'nicht geladen werden'],
    ['PromoCodeListScreen', '10 % im Webshop'],
    ['FriendInviteScreen', 'MILA77'],
    ['SendPointsScreen', 'Du hast 350 Sterne'],
  ] as const
  for (const [screen, text] of screens) {
    await app.open(linkTo({ open_type: 'app_screen', screen: `tarvik.loyalty.${screen}` }))
    await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible()
  }
})

test.describe('with a filter whose options come from a content model', () => {
  const byTopic = JSON.stringify({ filters: [{ attribute: 'cms.tickets.topic', type: 'multi-select' }] })
  const rewards = entry('Prämien', 'tarvik.loyalty.BountyListScreen', { settings: { filterDefinition: byTopic } })
  test.use({ serverOptions: { document: documentWithTabs([folder('Mehr', [rewards])], [rewards]) } })

  test('customers find a new option as soon as they open the list again', async ({ app, page }) => {
    const openFilter = async () => {
      await page.getByRole('button', { name: 'Prämien' }).click()
      await page.getByTestId('iconNode.filter_icon').click()
      await expect(page.getByRole('checkbox', { name: 'Bestellung' })).toBeVisible()
    }
    await app.open()
    await openFilter()
    await page.goBack()
    // Without this pause, the app would ignore the press as part of a double tap.
    await page.waitForTimeout(400)
    await page.route(/cms\/model\/tickets/, async route => {
      const response = await route.fetch()
      const body = (await response.text()).replace('"options":[', '"options":[{"value":"new","name":"Lieferung"},')
      await route.fulfill({ response, body })
    })
    await openFilter()
    await expect(page.getByRole('checkbox', { name: 'Lieferung' })).toBeVisible()
  })
})

test.describe('signed out', () => {
  const openToAll = withSettings(withMainNavigation('brivola.navigation.TabBar', [filtered, contests]), 'tarvik.auth', {
    allScreensProtected: false,
  })
  test.use({ customer: '', serverOptions: { document: openToAll } })

  test('visitors see rewards and contests, but no buttons for customers', async ({ app, page, club }) => {
    await app.open()
    await expect(club.reward('Melange')).toBeVisible()
    await expect(club.reward('Melange')).not.toContainText('Einlösen')
    await page.getByRole('tab', { name: 'Gewinnspiele' }).click()
    await expect(page.getByRole('button', { name: 'Röster für einen Tag' })).not.toContainText('Teilnehmen')
  })
})

test.describe('with a long history', () => {
  test.use({ serverOptions: { document: 'no-menu', rows: 100 } })

  test('when customers open their history again, the app only reloads its first page', async ({ app, page }) => {
    const countLoads = async () => (await app.requests()).filter(({ path }) => path.includes('activity-feed')).length
    const history = page.getByRole('button', { name: 'Verlauf' })
    const rows = page.getByTestId(/^ActivityFeedItem\./)
    await app.open()
    await history.click()
    await rows.first().hover()
    const scrollOn = async () => {
      await page.mouse.wheel(0, 3000)
      return countLoads()
    }
    await expect.poll(scrollOn).toBeGreaterThan(2)
    await page.goBack()
    await expect(rows).toHaveCount(0)
    const before = await countLoads()
    await history.click()
    await expect.poll(countLoads).toBe(before + 1)
    await page.waitForTimeout(1000)
    expect(await countLoads()).toBe(before + 1)
  })
})

test.describe('on a configured screen', () => {
  const home = entry('Start', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'rewards' } })
  const settings = { navigation: { screens: { rewards: { components: [{ id: 'list', name: 'BountyList' }] } } } }
  test.use({ serverOptions: { document: withMainNavigation('brivola.navigation.TabBar', [home]), settings } })

  test("a list of rewards doesn't count as empty while it loads", async ({ app, page }) => {
    const list = await intercept(page, 'GET', /bounties-list/)
    await app.open()
    await list.isSent()
    await page.waitForTimeout(500)
    await expect(page.getByTestId('genericTree.empty')).toBeHidden()
    await list.pass()
    await expect(page.getByTestId('reward.item.101')).toBeVisible()
  })
})
