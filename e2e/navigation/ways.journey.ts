import { linkTo } from '../account/accountTest'
import { classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, entry, folder, themePicker, withMainNavigation, withSettings } from '../clientDocument'
import { followLogin, logins } from '../logins'

const shown = (page: Page, id: string) => page.getByTestId(id).filter({ visible: true }).last()
const back = (page: Page) => shown(page, 'button.header.back').click()

const events = entry('Termine', 'tarvik.events.EventsScreen', { settings: { bannerKey: 'home' } })
const places = entry('Filialen', 'tarvik.locations.PlacesListScreen', { settings: { categoryId: 10 } })
const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
const account = entry('Konto', 'tarvik.loyalty.AccountScreen')

// The nearest café has a reward of its own.
test.use({ geolocation: { latitude: 48.2025, longitude: 16.3695 }, permissions: ['geolocation'] })

test.describe('every screen opens from everywhere, and "back" returns', () => {
  test.use({ serverOptions: { document: documentWithTabs([places, club]) } })

  test("from a café to a reward, even if the club's tab hasn't been opened yet", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByText('Dorva Ring').click()
    await page.getByRole('button', { name: 'Croissant am Ring' }).first().click()
    await expect(shown(page, 'reward.details')).toContainText('Croissant am Ring')
    await back(page)
    await expect(shown(page, 'screen.placeDetails')).toContainText('Dorva Ring')
    await back(page)
    await expect(page.getByRole('tab', { name: 'Filialen', selected: true })).toBeVisible()
  })

  test('from the page where customers reserve a table to a reward in a push message, without closing that page', async ({
    app,
    page,
  }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByText('Dorva Mitte').click()
    await page.getByTestId('placeDetails.rsvp').click()
    const website = page.getByTestId('webview').contentFrame()
    await website.getByRole('link', { name: 'Bohnen' }).click()
    const nextPage = website.getByRole('heading', { name: 'Unsere Bohnen' })
    await expect(nextPage).toBeVisible()
    const data = { open_type: 'reward_details', reward_id: '101' }
    await app.control('POST', 'push', { how: 'tap', message: { data } })
    await expect(shown(page, 'reward.details')).toBeVisible()
    await back(page)
    await expect(nextPage).toBeVisible()
    await shown(page, 'button.header.close').click()
    await expect(shown(page, 'screen.placeDetails')).toBeVisible()
  })

  test.describe(() => {
    test.use({ build: classicLogin, serverOptions: { document: documentWithTabs([account, club]) } })

    test('from the account to the form for connecting a customer number', async ({ app, page }) => {
      await app.signIn('emil')
      await app.open()
      await page.getByText('Später').click()
      await page.getByText('Kundennummer verknüpfen').click()
      await expect(page.getByText('Mit bestehendem Konto verbinden?')).toBeVisible()
      await page.goBack()
      await expect(shown(page, 'screen.account')).toBeVisible()
    })
  })
})

for (const [kind, steps] of Object.entries(logins)) {
  test.describe(`with the ${kind} login`, () => {
    const openToAll = withSettings(documentWithTabs([club, events]), 'tarvik.auth', { allScreensProtected: false })
    test.use({ build: kind === 'classic' ? classicLogin : {}, serverOptions: { document: openToAll } })

    test('visitors who open a reward from the events see the login, then the reward', async ({ app, page }) => {
      await app.open()
      await page.getByRole('tab', { name: 'Termine' }).click()
      await page.locator('[data-testid=bannerSwiper0]:not([inert] *)').click()
      await page.getByText('Melange').first().click()
      await followLogin(page, steps)
      await expect(shown(page, 'reward.details')).toContainText('Melange')
      await back(page)
      await expect(page.getByRole('tab', { name: 'Termine', selected: true })).toBeVisible()
    })

    for (const [menu, screen, role] of [
      ['tabs', 'brivola.navigation.TabBar', 'tab'],
      ['a side menu', 'brivola.navigation.Drawer', 'menuitemradio'],
      ['a grid as the menu', 'brivola.sub-navigation.IconGrid', 'button'],
    ] as const) {
      test.describe(`and ${menu}`, () => {
        const document = withMainNavigation(screen, [club, events])
        test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

        test('visitors who go back from the login return to the events', async ({ app, page }) => {
          const banner = page.locator('[data-testid=bannerSwiper0]:not([inert] *)')
          await app.open()
          if (role === 'menuitemradio') {
            // The first screen needs a login. Before it opens, the menu button belongs to the screen below.
            await expect(shown(page, steps[0]![0]!)).toBeVisible()
            await shown(page, 'button.drawer').click()
          }
          await page.getByRole(role, { name: 'Termine' }).click()
          await banner.click()
          await page.getByText('Melange').first().click()
          await expect(shown(page, steps[0]![0]!)).toBeVisible()
          await page.goBack()
          await expect(banner).toBeVisible()
        })
      })
    }
  })
}

for (const [menu, screen] of [
  ['a side menu', 'brivola.navigation.Drawer'],
  ['a grid as the menu', 'brivola.sub-navigation.IconGrid'],
] as const) {
  test.describe(`with ${menu}`, () => {
    const more = folder('Mehr', [places])
    test.use({ serverOptions: { document: withMainNavigation(screen, [account, more], [places]) } })

    test('a link opens an entry in a folder of the menu', async ({ app, page }) => {
      await app.signIn('mila')
      await app.open(linkTo({ shortcut_ids: [more.id], child_shortcut_ids: [places.id] }))
      await expect(page.getByText('Dorva Ring').filter({ visible: true })).toBeVisible()
    })
  })
}

const design = themePicker()
const extras = folder('Extras', [design])
const forGold = entry('Nur für Gold', 'tarvik.loyalty.PromoCodeListScreen', {
  settings: { brivolaAuth: { protected: true, userGroups: [{ id: '12' }] } },
})
const logout = entry('Abmelden', 'tarvik.loyalty.LoyaltyScreen', { action: 'tarvik.auth.logoutAction' })
const menu = [extras, forGold, logout]
const home = entry('Start', 'tarvik.loyalty.GenericScreen', { settings: { configurationKey: 'club' }, children: menu })

test.describe('with a menu on a configured screen', () => {
  const screens = { club: { components: [{ id: 'menu', name: 'SubNavigation' }] } }
  const document = documentWithTabs([home], [...menu, design])
  test.use({ serverOptions: { document, settings: { navigation: { screens } } } })

  test('folders open, entries for other customers are hidden, and "Abmelden" signs out', async ({ app, page }) => {
    const item = (title: string) => shown(page, `subnavigation.item.${title}`)
    await app.signIn('jonas')
    await app.open()
    await item('Extras').click()
    await page.getByRole('button', { name: 'Design' }).click()
    await expect(shown(page, 'screen.themePicker')).toBeVisible()
    await back(page)
    await back(page)
    await expect(item('Abmelden')).toBeVisible()
    await expect(page.getByText('Nur für Gold')).toHaveCount(0)
    await item('Abmelden').click()
    await expect(shown(page, 'login_screen_0.button.main')).toBeVisible()
  })
})

test.describe('with a running app', () => {
  test.use({ serverOptions: { document: documentWithTabs([design]) } })

  const cafe = (placeId: string) => ({ screen: 'tarvik.locations.PlaceDetails', props: JSON.stringify({ placeId }) })
  const reward = (reward_id: string) => ({ open_type: 'reward_details', reward_id })
  for (const { kind, first, second } of [
    { kind: 'café', first: [cafe('1'), 'Dorva Mitte'], second: [cafe('2'), 'Dorva Ring'] },
    { kind: 'reward', first: [reward('101'), 'Melange'], second: [reward('102'), 'Frühstück für zwei'] },
  ] as const) {
    test(`a message about another ${kind} opens it on top of the first one`, async ({ app, page }) => {
      const title = (text: string) => page.getByRole('heading', { level: 1, name: text }).filter({ visible: true })
      const tap = async ([data, text]: typeof first | typeof second) => {
        await app.control('POST', 'push', { how: 'tap', message: { data: { open_type: 'app_screen', ...data } } })
        await expect(title(text)).toBeVisible()
        // The app takes two taps within 400 ms for a double tap.
        await page.waitForTimeout(400)
      }
      await app.signIn('mila')
      await app.open()
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
      await tap(first)
      await tap(second)
      await back(page)
      await expect(title(first[1])).toBeVisible()
      await tap(first)
      await back(page)
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
    })
  }

  const cafes = { screen: 'tarvik.locations.PlacesListScreen', props: JSON.stringify({ categoryId: 10 }) }
  for (const { kind, first, list, row, id, title } of [
    { kind: 'café', first: cafe('1'), list: cafes, row: 'place.item.2', id: 'screen.placeDetails', title: /Dorva Ring/i },
    {
      kind: 'reward',
      first: reward('101'),
      list: { screen: 'tarvik.loyalty.BountyListScreen' },
      row: 'reward.item.102',
      id: 'reward.details',
      title: /Frühstück für zwei/,
    },
  ]) {
    test(`a ${kind} opens from a list that covers another ${kind}, and "back" returns to the list`, async ({ app, page }) => {
      const tap = (message: object) =>
        app.control('POST', 'push', { how: 'tap', message: { data: { open_type: 'app_screen', ...message } } })
      await app.signIn('mila')
      await app.open()
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
      await tap(first)
      await expect(shown(page, id)).toBeVisible()
      await tap(list)
      await shown(page, row).click()
      await expect(shown(page, id)).toContainText(title)
      await back(page)
      await expect(shown(page, row)).toBeVisible()
      await back(page)
      await expect(shown(page, id)).not.toContainText(title)
    })
  }
})

const slides = [{ title: 'Willkommen', description: 'Sammle Sterne' }]
const application = { maintenance_mode: { enabled: true } }
for (const { gate, screen, customer = 'mila', settings = {}, skip } of [
  { gate: 'the notice that their account is blocked', screen: 'screen.fraud', customer: 'frida' },
  { gate: 'the request to verify their email address', screen: 'screen.emailVerification', customer: 'oskar' },
  { gate: 'the notice about maintenance', screen: 'screen.maintenance', settings: { application } },
  {
    gate: 'the introduction',
    screen: 'screen.onboarding',
    settings: { application: { onboarding_slides: slides } },
    skip: 'button.skip',
  },
]) {
  for (const build of [classicLogin, {}]) {
    test.describe(`with the ${build === classicLogin ? 'classic' : 'configured'} login`, () => {
      test.use({ build, serverOptions: { document: documentWithTabs([design]), settings } })

      test(`a link that starts the app doesn't lead customers past ${gate}`, async ({ app, page }) => {
        await app.signIn(customer)
        await app.open(linkTo({ open_type: 'reward_details', reward_id: 102 }))
        await expect(page.getByTestId(screen)).toBeVisible()
        await page.waitForTimeout(1000)
        await expect(page.getByTestId(screen)).toBeVisible()
        await expect(page.getByTestId('reward.details')).toHaveCount(0)
        if (!skip) return
        await page.getByTestId(skip).click()
        await expect(page.getByTestId('reward.details')).toBeVisible()
      })
    })
  }
}
