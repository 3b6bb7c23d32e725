import { linkTo } from '../account/accountTest'
import { expect, type Page, test } from '../app'
import { documentWithTabs, entry } from '../clientDocument'

const title = (page: Page) => page.getByRole('heading', { level: 1 }).filter({ visible: true })

test('the header and the browser tab show the name of the open screen, no matter how the customer got there', async ({
  app,
  page,
}) => {
  await app.signIn('mila')
  await app.open()
  const expectTitle = async (name: string) => {
    await expect(title(page)).toHaveText([name.toUpperCase()])
    await expect(page).toHaveTitle(new RegExp(`^${name} – `, 'i'))
  }
  await page.getByTestId('genericProfile.name').click()
  await expectTitle('Mein Konto')
  await page.getByRole('button', { name: 'Passwort ändern' }).click()
  await expectTitle('Passwort ändern')
  for (const _ of ['account', 'home']) await page.getByRole('button', { name: 'Zurück' }).filter({ visible: true }).click()
  await page.getByRole('tab', { name: 'Mehr' }).click()
  await expectTitle('Mehr')
  await page.getByRole('button', { name: 'Sag uns deine Meinung' }).click()
  await expectTitle('Sag uns deine Meinung')
  for (const [payload, name] of [
    [{ shortcut_ids: ['events'] }, 'Termine'],
    [{ open_type: 'app_screen', screen: 'tarvik.loyalty.ContestListScreen' }, 'Gewinnspiele'],
    [{ open_type: 'app_screen', screen: 'tarvik.form-builder.FormScreen', props: { formId: 8, title: 'Umfrage' } }, 'Fundbüro'],
    [{ open_type: 'modal_screen', screen: 'tarvik.form-builder.FormScreen', props: { formId: 8 } }, 'Fundbüro'],
    [
      { open_type: 'modal_screen', screen: 'tarvik.loyalty.GenericScreen', props: { configurationKey: 'account_screen' } },
      'Mein Konto',
    ],
    [{ open_type: 'location_details', place_id: 2 }, 'Dorva Ring'],
  ] as const) {
    await app.open(linkTo(payload))
    await expectTitle(name)
  }
})

const longNames = [
  entry('Unsere Kaffeehäuser in Wien', 'tarvik.locations.PlacesListScreen', {
    settings: { categoryId: 10, enableSearch: 'yes', searchPosition: 'left' },
  }),
  entry('Nachrichten und Aktionen', 'tarvik.messaging-center.MessageList'),
  entry('Filme aus unserer Küche', 'brivola.video.VideosList', { settings: { parentCategory: { id: 'videos' } } }),
]
const points = { props: { nodeName: 'PointsNode', userRequired: true, action: {} } }
const profile = { props: { nodeName: 'IconNode', text: 'Profil', iconName: 'profile', action: {} } }

test.describe('on the smallest phone', () => {
  test.use({ viewport: { width: 320, height: 568 }, serverOptions: { document: documentWithTabs(longNames) } })

  test("long titles in the header don't overlap the buttons", async ({ app, page }) => {
    await app.control('PATCH', 'settings', { navigation: { navigation_bar_right_components: [points, profile] } })
    await app.signIn('mila')
    await app.open()
    for (const [name, count] of [
      ['Unsere Kaffeehäuser in Wien', 2],
      ['Nachrichten und Aktionen', 1],
      ['Filme aus unserer Küche', 2],
    ] as const) {
      await page.getByTestId(`tabBarItem.${name}`).click()
      const heading = page.getByRole('heading', { name }).filter({ visible: true })
      const buttons = heading.locator('xpath=../..').getByRole('button')
      await expect(buttons).toHaveCount(count)
      const { x, width } = (await heading.boundingBox())!
      expect(width).toBeGreaterThan(100)
      for (const button of await buttons.all()) {
        const box = (await button.boundingBox())!
        expect(box.x + box.width <= x || box.x >= x + width, `${name}: ${await button.innerText()}`).toBe(true)
      }
    }
  })
})

test.describe('with a grid instead of tabs', () => {
  test.use({ serverOptions: { document: 'grid' } })

  test("the header of the first screen only shows the client's name", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await expect(page.getByRole('heading', { name: 'Dorva', exact: true })).toBeVisible()
    await expect(page.getByText('Main navigation')).toHaveCount(0)
  })
})

test("the header of the login shows the client's picture, unless the client's settings contain a title", async ({
  app,
  page,
}) => {
  const name = page.locator('img[src*="header.png"]')
  await app.open()
  await expect(name).toBeAttached()
  await expect(page.getByRole('heading', { name: 'Dorva', exact: true })).toBeVisible()

  const next = { screen: 'tarvik.auth.GenericAuthScreen', params: { configurationKey: 'login_screen_1' } }
  const components = [
    { name: 'Text', props: { text: 'Servus!' } },
    // The app ignores a first step that has no button to the next step.
    { name: 'Button', props: { text: 'Weiter', actionType: 'NAVIGATE_TO_MODAL', actionData: next } },
  ]
  const step = { components, navigationOptions: { title: 'Willkommen im Club' } }
  await app.control('PATCH', 'settings', { navigation: { screens: { login_screen_0: step } } })
  await page.reload()
  await expect(page.getByText('Servus!')).toBeVisible()
  await expect(title(page)).toHaveText(['WILLKOMMEN IM CLUB'])
  await expect(name).toHaveCount(0)
})

test.describe('with a tab for choosing the language', () => {
  const tabs = [entry('Klub', 'tarvik.loyalty.LoyaltyScreen'), entry('Sprache', 'brivola.i18n.SelectLanguageScreen')]
  test.use({ serverOptions: { document: documentWithTabs(tabs) } })

  test('the title of an open screen switches to the new language', async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByTestId('button.expiringPoints').click()
    await expect(title(page)).toHaveText(['ABLAUFENDE STERNE'])
    await page.getByTestId('tabBarItem.Sprache').click()
    await page.getByTestId(/^language\.en/).click()
    await page.goBack()
    await expect(title(page)).toHaveText([/^EXPIRING/])
  })
})
