import { screens } from '../../dev/api/features/settings/screens'
import { mergePatch } from '../../dev/api/server/mergePatch'
import { documentWithTabs, entry, folder } from '../clientDocument'
import { expect, test } from '../loyalty/loyaltyTest'

const configured = (title: string, screen: string, configurationKey: string, more: Parameters<typeof entry>[2] = {}) =>
  entry(title, `tarvik.loyalty.${screen}`, { settings: { configurationKey }, ...more })

const child = configured('Weiter', 'GenericScreen', 'more')
const home = configured('Start', 'GenericScreen', 'club', { children: [child] })
const list = configured('Liste', 'GenericListScreen', 'sample-list')
const tabs = configured('Reiter', 'GenericTabScreen', 'sample-tabs')
const extras = folder('Extras', [child])

const node = (name: string, props: object = {}) => ({ id: `node.${name}`, name, props })
/** A home screen with rewards from two categories, and some invalid components that must not break the screen. */
const club = {
  components: [
    node('GenericProfileComponent', { withProfilePicture: true }),
    { ...node('RewardsSlider', { rewardsCategory: 'Featured' }), id: 'slider.featured' },
    { ...node('RewardsSlider', { rewardsCategory: 'Kaffee' }), id: 'slider.coffee' },
    node('Hologram', { children: [node('TextComponent', { text: 'Unsichtbar' })] }),
    node('TextComponent', { text: { not: 'a text' } }),
    node('ButtonComponent', { buttonKey: 'scan_qr' }),
    { ...node('ButtonComponent', { buttonKey: 'friend_invite_screen' }), id: 'invite' },
    { ...node('ButtonComponent', { buttonKey: 'invoice_rksv_scan' }), id: 'receipt' },
    node('BountyList', { numberOfItems: 3 }),
    node('LoyaltyCardComponent'),
  ],
}

test.use({ permissions: ['camera'], serverOptions: { document: documentWithTabs([home, list, tabs], [child, extras]) } })

test.beforeEach(({ app }) => app.control('PATCH', 'settings', { 'friend-invites': null, navigation: { screens: { club } } }))

test("a home screen built from the client's settings shows points and rewards", async ({ app, page }) => {
  await app.open()
  const profile = page.getByTestId('node.GenericProfileComponent')
  await expect(profile).toContainText('350')
  await expect(page.getByTestId('slider.featured')).toContainText('Melange')
  await expect(page.getByTestId('slider.coffee')).toContainText('Dorva-Tasse')
  await expect(page.getByTestId('node.BountyList')).toContainText('Melange')
  await expect(page.getByText('Unsichtbar')).toHaveCount(0)
  await expect(page.getByTestId('receipt')).toBeVisible()
  // The client doesn't reward invitations.
  await expect(page.getByTestId('invite')).toHaveCount(0)

  const loads = async () => {
    const requests = (await app.requests()).filter(({ method }) => method === 'GET')
    const count = (part: RegExp) => requests.filter(({ path }) => part.test(path)).length
    return [/customer-relationships\/client/, /bounties-list/, /\/bounties\/?$/].map(count)
  }
  await expect.poll(async () => (await loads())[2]).toBe(2)
  const before = await loads()
  await app.refresh()
  await expect.poll(loads).toEqual(before.map((count, index) => count + (index === 2 ? 2 : 1)))
})

test("pressing the customer's name can open a folder, whose entries have titles", async ({ app, page }) => {
  const action = { screen: 'brivola.sub-navigation.List', shortcutId: extras.id }
  const components = [node('GenericProfileComponent', { action })]
  await app.control('PATCH', 'settings', { navigation: { screens: { club: { components } } } })
  await app.open()
  await page.getByTestId('genericProfile.name').click()
  await expect(page.getByText('Weiter', { exact: true })).toBeVisible()
})

test('pressing a status such as gold shows its picture', async ({ app, page }) => {
  const components = [node('LumerraComponent', { statusKey: 'status-image' })]
  await app.control('PATCH', 'settings', { navigation: { screens: { club: { components } } } })
  await app.open()
  const picture = page.getByTestId('node.LumerraComponent').locator('img')
  for (const [part, step] of ['bronze', 'silver', 'gold'].entries()) {
    await page.getByTestId(`statusImage.section.${part}`).click()
    await expect(picture).toHaveAttribute('src', new RegExp(step))
  }
})

test('a small web page has its full height above the next component, and a background picture can be blurred', async ({
  app,
  page,
}) => {
  const components = [
    node('WebViewComponent', { source: { uri: '/pages/site.html' }, style: { height: 80 } }),
    node('TextComponent', { text: 'Darunter' }),
    node('ContainerComponent', { uri: '/media/breakfast.jpg', blurAndroid: 20, blurIos: 20 }),
  ]
  await app.control('PATCH', 'settings', { navigation: { screens: { club: { components } } } })
  await app.open()
  const { y, height } = (await page.locator('iframe').boundingBox())!
  expect(height).toBe(80)
  expect(y + height).toBeLessThanOrEqual((await page.getByText('Darunter').boundingBox())!.y)
  const picture = page.getByTestId('node.ContainerComponent').locator('[style*="breakfast.jpg"]')
  await expect(picture).toHaveCSS('filter', 'blur(20px)')
})

const namesIn = (components: { name: string; props?: { children?: any } }[]): string[] =>
  components.flatMap(({ name, props }) => [name, ...namesIn([props?.children ?? []].flat())])
/** The names of all components: one of the sample screens contains each of them. */
const names = [...new Set(namesIn(screens['sample-tree'].components))]

for (const [type, wrong] of [
  ['numbers', 7],
  ['texts', 'a text'],
  ['objects', { not: 'this' }],
  ['lists', ['a', null]],
  ['booleans', true],
] as const) {
  test(`components whose properties are all ${type} don't break the rest of the screen`, async ({ app, page }) => {
    const properties =
      'text type style children uri images icon image animation action buttonKey rewardsCategory rewardGridItem numberOfItems ' +
      'collectionKey features statusKey splitDirection pointPoolId source pageId linkText placeholder containerStyle shortcut ' +
      'actionListOrder navigationPayload layoutType renderComponentProps height width'
    const props = Object.fromEntries(properties.split(' ').map(name => [name, wrong]))
    const components = [
      node('TextComponent', { text: 'Anfang' }),
      ...names.map(name => ({ id: name, name, props })),
      node('TextComponent', { text: 'Ende' }),
    ]
    await app.control('PATCH', 'settings', {
      navigation: { screens: { club: { components, props: { style: wrong, emptyStateText: wrong } } } },
    })
    await app.open()
    await expect(page.getByText('Anfang')).toBeVisible()
    await expect(page.getByText('Ende')).toBeAttached()
  })
}

test('customers can drag a row of rewards with the mouse, which neither opens a reward nor selects text', async ({
  app,
  page,
}) => {
  await app.open()
  const rewards = page.getByTestId('slider.coffee').getByRole('button')
  await expect(rewards.nth(2)).not.toBeInViewport({ ratio: 0.5 })
  const { x, y, width, height } = (await rewards.nth(1).boundingBox())!
  await page.mouse.move(x + width / 2, y + height - 10)
  await page.mouse.down()
  await page.mouse.move(10, y - 30, { steps: 5 })
  await page.mouse.up()
  await expect(rewards.nth(2)).toBeInViewport({ ratio: 0.5 })
  expect(await page.evaluate(() => String(getSelection()))).toBe('')
  await expect(page.getByTestId('reward.screen')).toHaveCount(0)
  await rewards.nth(2).press('Enter')
  await expect(page.getByTestId('reward.screen')).toBeVisible()
  await page.goBack()
  // Without this pause, the app would ignore the click as part of a double tap.
  await page.waitForTimeout(400)
  await rewards.nth(2).click()
  await expect(page.getByTestId('reward.screen')).toBeVisible()
})

test("pressing a reward or the customer's card on the home screen opens it", async ({ app, page }) => {
  await app.open()
  await page.getByTestId('slider.coffee').getByRole('button').first().click()
  await expect(page.getByTestId('reward.screen')).toBeVisible()
  await page.goBack()
  await page.getByTestId('node.LoyaltyCardComponent').click()
  const number = page.getByTestId('loyaltyCard.panel').getByText('1000123').first()
  await expect(number).toBeInViewport()
  await page.getByTestId('loyaltyCard.close').click()
  await expect(number).not.toBeInViewport()
})

test("a screen built from the client's settings shows a notice if there is no internet connection", async ({ app, page }) => {
  await page.addInitScript(() => Object.defineProperty(Navigator.prototype, 'onLine', { get: () => false }))
  await app.open()
  await expect(page.getByTestId('offlineNotice')).toBeVisible()
  await expect(page.getByTestId('slider.featured')).toHaveCount(0)
})

test('customers can scroll, filter and sort a list of rewards', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Liste' }).click()
  const rewards = page.getByTestId('genericList')
  await expect(rewards).toContainText('Melange')
  await expect(rewards.getByText('Probierpaket')).toHaveCount(0)
  await rewards.hover()
  await expect(async () => {
    await page.mouse.wheel(0, 1500)
    await expect(rewards.getByText('Probierpaket')).toBeVisible({ timeout: 500 })
  }).toPass()

  await page.getByTestId('genericList.filter').click()
  await page.getByRole('checkbox', { name: 'Kuchen' }).click()
  await page.getByTestId('filter.confirm').click()
  await expect(page.getByTestId('genericList.filter.badge')).toBeVisible()
  await expect(rewards.getByText('Melange')).toHaveCount(0)
  await expect(rewards).toContainText('Stück Torte')

  await page.getByTestId('genericList.sort').click()
  await page.getByText('Preis in Sternen').click()
  await page.getByTestId('sort.confirm').click()
  await expect(page.getByTestId('genericList.sort.badge')).toBeVisible()
  await rewards.getByText('Stück Torte').click()
  await expect(page.getByTestId('reward.screen')).toBeVisible()
})

test('customers who show their card in a tab of its own see their new points afterwards', async ({ app, page }) => {
  const screens = {
    club: { components: [node('VrelmontCustomerCard')] },
    'sample-list': { components: [node('GenericProfileComponent')] },
  }
  await app.control('PATCH', 'settings', { navigation: { screens } })
  await app.open()
  // Screen readers say when they change.
  const points = page.getByTestId('genericProfile.points').and(page.locator('[aria-live]'))
  const [card, list] = [page.getByRole('tab', { name: 'Start' }), page.getByRole('tab', { name: 'Liste' })]
  await list.click()
  await expect(points).toContainText('350')
  await card.click()
  await expect(page.getByTestId('customerCard')).toBeVisible()
  await app.control('PATCH', 'users/mila', { relationship: { points: 362 } })
  await list.click()
  await expect(points).toContainText('362')
})

test('new customers see that they have no history yet, and can fill in their profile', async ({ app, page }) => {
  const components = [node('ProfileDetails'), node('ActivityFeedComponent')]
  const attributes = { email: null, birthday: { show_in_app: true } }
  await app.control('PATCH', 'settings', { auth: { attributes: null }, navigation: { screens: { club: { components } } } })
  await app.control('PATCH', 'settings', { auth: { attributes } })
  await app.control('PATCH', 'users/mila', { profile: { birthday: null, custom_fields: [] } })
  // Some servers respond like this until the customer has earned points.
  await page.route(/activity-feed/, route => route.fulfill({ status: 404, json: {} }))
  await app.open()
  await expect(page.getByTestId('activityFeed.head_item')).toContainText('350')
  await expect(page.getByRole('button', { name: 'Erneut versuchen' })).toBeHidden()
  await page.getByTestId('button.editProfile').click()
  await expect(page.getByTestId('button.editProfile')).not.toBeInViewport()
})

test('a favourite reward for stamps shows how many stamps the customer has', async ({ app, page }) => {
  await page.route(/favourite-rewards/, async route => {
    const response = await route.fetch()
    const stamps = { needed_points: 10, cr_points: 2, point_pool: { id: 2, type: 'SC' } }
    const json = await response.json()
    Object.assign(json.data[0].attributes.bounty, stamps)
    await route.fulfill({ response, json })
  })
  await app.control('PATCH', 'settings', { navigation: { screens: { club: { components: [node('FavouriteReward')] } } } })
  await app.open()
  await expect(page.getByTestId('node.FavouriteReward')).toContainText('2/10 Stempel gesammelt')
})

test('the home screen shows the favourite reward that the customer has saved last', async ({ app, page }) => {
  const components = [node('FavouriteReward'), node('BountyList')]
  await app.control('PATCH', 'settings', { navigation: { screens: { club: { components } } } })
  await app.open()
  const favourite = page.getByTestId('node.FavouriteReward')
  await expect(favourite).toContainText('Melange')
  await page.getByTestId('node.BountyList').getByText('Frühstück für zwei').click()
  await page.getByTestId('reward.save').click()
  await page.getByRole('alertdialog').getByRole('button').click()
  await page.goBack()
  await expect(favourite).toContainText('Frühstück für zwei')
})

test('customers can sort a list of their purchases', async ({ app, page }) => {
  const sorting = { sortFields: [{ key: 'points', label: 'Sterne', showOrderFields: true }] }
  const props = { dataType: 'FILTERED_ACTIVITIES', sorting, filters: [], uiComponentName: 'ActivityItem' }
  await app.control('PATCH', 'settings', { navigation: { screens: { 'sample-list': { props } } } })
  await app.open()
  await page.getByRole('tab', { name: 'Liste' }).click()
  const amounts = page.getByTestId('genericList').getByText(/^\+ \d+ Sterne$/)
  await expect(amounts.first()).toHaveText('+ 12 Sterne')
  await page.getByTestId('genericList.sort').click()
  await page.getByText('Sterne', { exact: true }).click()
  await page.getByTestId('sort.confirm').click()
  await expect(amounts.first()).toHaveText('+ 5 Sterne')
})

test("scrolling loads more rows, even if the first rows don't fill the window", async ({ app, page }) => {
  await page.setViewportSize({ width: 375, height: 2400 })
  await app.open()
  await page.getByRole('tab', { name: 'Liste' }).click()
  const rewards = page.getByTestId('genericList')
  await expect(rewards).toContainText('Melange')
  const rows = rewards.getByText(/^(Sterne|Stempel): /)
  const firstPage = await rows.count()
  await page.waitForTimeout(1000)
  expect(await rows.count()).toBe(firstPage)
  await rewards.hover()
  await page.mouse.wheel(0, 50)
  await expect.poll(() => rows.count()).toBeGreaterThan(firstPage)
})

test('if a screen contains tabs, the content of a tab is only requested when the customer first opens the tab', async ({
  app,
  page,
}) => {
  await app.open()
  await page.getByRole('tab', { name: 'Reiter' }).click()
  const requestsTo = async (part: string) => (await app.requests()).filter(({ path }) => path.includes(part)).length
  await expect(page.getByTestId('genericListScreen.sample-grid')).toContainText('Melange')
  expect(await requestsTo('/contests')).toBe(0)
  await page.getByTestId('tab.sample-contests').click()
  await expect(page.getByTestId('genericListScreen.sample-contests')).toContainText('Kaffeereise')
  await page.getByTestId('tab.sample-grid').click()
  await page.getByTestId('tab.sample-contests').click()
  await expect(page.getByText('Kaffeereise')).toBeInViewport()
  expect(await requestsTo('/contests')).toBe(1)
})

test('if a field gets the focus while its tab slides in, the browser does not scroll the tabs aside', async ({ app, page }) => {
  await app.open()
  await page.getByRole('tab', { name: 'Reiter' }).click()
  const list = page.getByTestId('genericListScreen.sample-grid')
  await expect(list).toContainText('Melange')
  const place = await list.boundingBox()
  // Browsers scroll all surrounding elements until the focused one is visible.
  await list.evaluate(element => {
    for (let box = element.parentElement; box; box = box.parentElement) box.scrollLeft = 90
  })
  expect(await list.boundingBox()).toEqual(place)
})

test("a scanned link only gets the customer's token if it leads to the client's website", async ({ app, page }) => {
  await app.open()
  for (const [link, getsToken] of [
    ['https://dorva.example/menu', true],
    ['https://elsewhere.example/?from=https://dorva.example/menu', false],
  ] as const) {
    await page.getByTestId('node.ButtonComponent').click()
    const field = page.getByTestId('dev.camera.code')
    await field.fill(link)
    await field.press('Enter')
    const frame = page.locator('iframe').last()
    await expect(frame).toHaveAttribute('src', /menu/)
    if (getsToken) await expect(frame).toHaveAttribute('src', /token=/)
    else expect(await frame.getAttribute('src')).not.toContain('token')
    await page.goBack()
  }
})

test('after scanning a coupon, the customer returns to the screen where they started', async ({ app, page, club }) => {
  const props = { configurationKey: 'more' }
  const toMore = { open_type: 'app_screen', screen: 'tarvik.loyalty.GenericScreen', props }
  await app.control('PATCH', 'settings', {
    loyalty: { coupon: { enabled: true } },
    navigation: {
      screens: {
        club: { components: [node('LinkComponent', { linkText: 'Mehr', action: toMore })] },
        more: { components: [node('ButtonComponent', { buttonKey: 'scan_coupon' })] },
      },
    },
  })
  await app.open()
  await page.getByText('Mehr').click()
  const scanCoupon = page.getByTestId('genericScreen.more').getByTestId('node.ButtonComponent')
  await scanCoupon.click()
  const field = page.getByTestId('dev.camera.code')
  await field.fill('https://dorva.example/app/stamps/vienna/EXPIRED/')
  await field.press('Enter')
  await club.alert.getByRole('button').click()
  await expect(field).toBeHidden()
  await expect(scanCoupon).toBeInViewport()
})

test('pressing a menu row twice opens its screen only once', async ({ app, page }) => {
  const screens = { club: { components: [node('SubNavigation')] }, more: { components: [node('HelpSection')] } }
  await app.control('PATCH', 'settings', { navigation: { screens } })
  await app.open()
  // Presses twice before the new screen covers the row, as can happen on a phone.
  await page.getByTestId('subnavigation.item.Weiter').evaluate((row: HTMLElement) => {
    row.click()
    row.click()
  })
  await expect(page.getByTestId('genericScreen.more')).toBeVisible()
  await page.goBack()
  await expect(page.getByTestId('subnavigation.item.Weiter')).toBeInViewport()
})

test.describe('rewards without pictures', () => {
  const rewards = { dataType: 'REWARDS', uiComponentName: 'RewardGridItem', numColumns: 3 }
  const titles = ['Prämien', 'Gewinnspiele', 'Einkäufe', 'Gutscheincodes', 'Treuekarten', 'Geschenke', 'Verlauf']
  const keys = titles.map((title, index) => ({ title, key: `page${index}`, isListView: true }))
  const pages = Object.fromEntries(keys.map(({ key }) => [key, { props: rewards }]))

  test.beforeEach(async ({ app, page }) => {
    await app.control('PATCH', 'settings', { navigation: { screens: { ...pages, 'sample-tabs': { props: { tabs: keys } } } } })
    await page.route(/\/bounties\/?\?/, async route => {
      const answer = await (await route.fetch()).text()
      await route.fulfill({ contentType: 'application/json', body: answer.replace(/"image":"[^"]*"/g, '"image":null') })
    })
  })

  test('a reward without a picture shows its name, price and button', async ({ app, page }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Liste' }).click()
    const rows = page.getByTestId('genericList')
    for (const text of ['Melange', 'Sterne: 100', 'Einlösen']) {
      await expect(rows.getByText(text, { exact: true }).first()).toBeInViewport({ ratio: 1 })
    }
  })

  test('on a phone, a screen with seven tabs and three columns is readable', async ({ app, page }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Reiter' }).click()
    const tabs = page.getByTestId(/^tab\.page/)
    const first = page.getByTestId('genericListScreen.page0')
    for (const index of [0, 1, 2]) await expect(first.getByText(/^Sterne: /).nth(index)).toBeInViewport({ ratio: 1 })

    const places = await tabs.getByText(/./).evaluateAll(texts => texts.map(text => text.getBoundingClientRect()))
    const ends = places.map(({ right }) => right).sort((a, b) => a - b)
    expect(places.every(({ left }, index) => index < 2 || left >= ends[index - 2]!)).toBe(true)
    await tabs.last().click()
    await expect(tabs.last()).toBeInViewport({ ratio: 0.9 })
    // Elements on hidden tabs must not get the keyboard focus, because the browser would scroll to them.
    const unseen = first.getByRole('button', { includeHidden: true }).first()
    await unseen.focus()
    await expect(unseen).not.toBeFocused()
  })
})

test.describe("if the client's theme has large titles", () => {
  const variables = { tarvik: { 'core-ui': { cardTitle: { fontSize: 28 } } } }
  const { data, included } = documentWithTabs([list])
  const themed = included.map(item =>
    item.type === 'brivola.core.themes' ? mergePatch(item, { attributes: { settings: { variables } } }) : item,
  )
  test.use({ serverOptions: { document: { data, included: themed } } })

  test("a reward's name doesn't cover its price", async ({ app, page }) => {
    await app.open()
    const name = (await page.getByText('Frühstück für zwei').boundingBox())!
    const price = (await page.getByText('Sterne: 350 / 500').boundingBox())!
    expect(name.height).toBeGreaterThan(60)
    expect(price.y).toBeGreaterThanOrEqual(name.y + name.height)
  })
})
