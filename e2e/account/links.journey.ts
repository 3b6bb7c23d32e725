import { expect, linkTo, openToAll, test } from './accountTest'

test("a link that has opened a reward doesn't open it again after a reload", async ({ app, page }) => {
  const reward = page.getByTestId('reward.details')
  const home = page.getByRole('tab', { name: 'Treueclub' })
  await app.signIn('mila')
  await app.open(linkTo({ open_type: 'reward_details', reward_id: 101 }))
  await expect(reward).toBeVisible()
  await page.getByTestId('button.header.back').filter({ visible: true }).click()
  await expect(reward).toBeHidden()
  await page.getByRole('tab', { name: 'Mehr' }).click()
  await home.click()
  await page.reload()
  await expect(home).toBeVisible()
  await page.waitForTimeout(1000)
  await expect(reward).toBeHidden()
})

test("the button on a shared reward's page opens the reward in the app", async ({ app, page, server }) => {
  await app.signIn('mila')
  await page.goto(`${server.url}/app/dorva/r/101/`)
  const address = await page.locator('#open').getAttribute('href')
  await app.open(`/${new URL(address!).search}`)
  await expect(page.getByTestId('reward.details')).toBeVisible()
})

test.describe(() => {
  test.use({ serverOptions: { document: 'showcase' } })

  test('a link can open a screen made by the client', async ({ app, page }) => {
    const props = { configurationKey: 'account_screen' }
    await app.signIn('mila')
    await app.open(linkTo({ open_type: 'modal_screen', screen: 'tarvik.loyalty.GenericScreen', props }))
    await expect(page.getByTestId('genericScreen.account_screen')).toBeVisible()
  })

  test("a link's parameters decide which category of places opens", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open(linkTo({ open_type: 'modal_screen', screen: 'tarvik.locations.PlacesListScreen', props: { categoryId: 12 } }))
    await expect(page.getByTestId('place.item.3')).toBeVisible()
    await expect(page.getByTestId('place.item.1')).toHaveCount(0)
  })
})

const script = 'javascript:document.body.remove()'
for (const [link, payload] of [
  ['of an unknown type', { open_type: 'time_machine' }],
  ['to an unknown screen', { open_type: 'app_screen', screen: 'tarvik.time-machine.StartScreen' }],
  ['to a screen of the login', { open_type: 'modal_screen', screen: 'tarvik.auth.FraudScreen' }],
  ["to a component that isn't a screen", { open_type: 'app_screen', screen: 'tarvik.loyalty.ListBountiesView' }],
  ['to the introduction', { open_type: 'modal_screen', screen: 'tarvik.vrelmont.VrelIntroSlider' }],
  ['with data of the wrong types', { open_type: 'app_screen', screen: { name: 'text' }, props: 7, shortcut_ids: {} }],
  ['that contains a script', { open_type: 'browser', url: script }],
] as const) {
  test(`the app ignores a link ${link}`, async ({ app, page }) => {
    const tabs: string[] = []
    page.context().on('page', tab => tabs.push(tab.url()))
    await app.signIn('mila')
    await app.open(linkTo(payload))
    await expect(page.getByTestId('genericProfile.points')).toBeVisible()
    await expect(page.getByRole('tab', { name: 'Treueclub', selected: true })).toBeVisible()
    expect(tabs).toEqual([])
  })
}

for (const { target, getsToken } of [
  { target: 'a third-party page', getsToken: false },
  { target: "the client's page", getsToken: true },
]) {
  test(`a link opens ${target} in the browser ${getsToken ? 'with' : 'without'} the customer's token`, async ({
    app,
    page,
    server,
  }) => {
    await page.context().route('https://dorva.example/**', route => route.fulfill({ contentType: 'text/html', body: 'Dorva' }))
    const address = `${getsToken ? 'https://dorva.example' : server.outsideUrl}/pages/landing.html`
    await app.signIn('mila')
    const opened = page.context().waitForEvent('page')
    await app.open(linkTo({ open_type: 'browser', url: `${address}?a=1&token={{externalToken}}` }))
    const url = new URL((await opened).url())
    expect(url.origin + url.pathname).toBe(address)
    expect([...url.searchParams]).toEqual(
      getsToken
        ? [
            ['a', '1'],
            ['token', expect.stringContaining('mila')],
          ]
        : [['a', '1']],
    )
  })
}

test("if the browser blocks a link's new tab, customers can open it with a press", async ({ app, page, account, server }) => {
  await page.addInitScript(() => {
    const { open } = window
    window.open = () => {
      window.open = open
      return null
    }
  })
  await app.signIn('mila')
  await app.open(linkTo({ open_type: 'browser', url: `${server.outsideUrl}/pages/landing.html` }))
  const opened = page.context().waitForEvent('page')
  await account.answerAlert(new URL(server.outsideUrl).host, 'In neuem Tab öffnen')
  await (await opened).waitForURL('**/pages/landing.html')
})

test.describe('signed out', () => {
  test.use({ serverOptions: { document: openToAll } })

  test('if visitors follow a link to a protected screen, it opens after the login', async ({ app, page, account }) => {
    await app.open(linkTo({ open_type: 'app_screen', screen: 'tarvik.loyalty.ActivityFeedScreen' }))
    const feed = page.getByTestId('ActivityFeed')
    await expect(account.tab('Sprache')).toBeVisible()
    await expect(feed).toBeHidden()
    await account.tab('Verlauf').click()
    await account.typeLogin()
    await expect(feed).toBeVisible()
  })
})
