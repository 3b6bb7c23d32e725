import { type App, classicLogin, expect, type Page, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'
import { followLogin, logins } from '../logins'

const logout = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })

const languages = entry('Sprache', 'tarvik.auth.SelectLanguageScreen')

test.use({ serverOptions: { document: documentWithTabs([themePicker(), languages, logout]) } })

const notification = { title: 'Heute doppelte Sterne', body: 'Bis 18 Uhr' }
const data = { open_type: 'reward_details', reward_id: '101' }
const send = (app: App, how: string) => app.control('POST', 'push', { how, message: { notification, data } })

/** Waits until the device is registered on the server. Only then does it receive messages. */
const isRegistered = (app: App) =>
  expect(async () => {
    expect((await app.requests()).some(({ path }) => path.includes('fcm-registration-token'))).toBe(true)
  }).toPass()

test('customers can open a push message that arrives while they use the app', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await isRegistered(app)
  await send(app, 'foreground')
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText('Heute doppelte Sterne')
  await alert.getByRole('button', { name: 'Anzeigen' }).click()
  await expect(page.getByTestId('reward.details')).toBeVisible()
})

test('tapping a push message starts the app and opens the linked reward', async ({ app, page }) => {
  await send(app, 'initial')
  await app.signIn('mila')
  await app.open()
  await expect(page.getByTestId('reward.details')).toBeVisible()
  const events = async () => (await app.requests()).filter(({ path }) => path.includes('message-event')).length
  await expect.poll(events).toBe(1)
})

test('tapping a push message opens the linked reward even while the customer is choosing a language', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await isRegistered(app)
  await page.getByRole('tab', { name: 'Sprache' }).click()
  await expect(page.getByTestId('screen.selectLanguage')).toBeVisible()
  await send(app, 'tap')
  await expect(page.getByTestId('reward.details')).toBeVisible()
})

test.describe('while customers type', () => {
  test.use({ serverOptions: { document: documentWithTabs([entry('Profil', 'tarvik.loyalty.EditProfileScreen')]) } })

  test('the space bar only answers a message that arrives after they have paused', async ({ app, page }) => {
    await app.signIn('mila')
    await app.open()
    await isRegistered(app)
    await page.getByTestId('input.city').click()
    const typing = page.keyboard.type('Wien und Graz und Linz und Enns', { delay: 150 })
    await send(app, 'foreground')
    await typing
    await expect(page.getByRole('alertdialog')).toContainText('Heute doppelte Sterne')
    await page.waitForTimeout(1000)
    await page.keyboard.press(' ')
    await expect(page.getByTestId('reward.details')).toBeVisible()
  })
})

test.describe('while a dialog is open', () => {
  const club = (title: string, screen: string) => entry(title, `tarvik.loyalty.${screen}`)
  const tabs = [club('Club', 'LoyaltyScreen'), club('Codes', 'PromoCodeListScreen'), club('Profil', 'EditProfileScreen')]
  const map = { extension: 'tarvik.locations', props: { shortcut: { settings: { categoryId: 10 } } } }
  const settings = { navigation: { navigation_bar_right_components: [map, { extension: 'tarvik.loyalty' }] } }
  test.use({ serverOptions: { document: documentWithTabs(tabs), settings } })

  const reward = (page: Page) => page.getByTestId('reward.details').filter({ visible: true })
  const back = (page: Page) => page.getByTestId('button.header.back').filter({ visible: true })

  test.beforeEach(async ({ app }) => {
    await app.signIn('mila')
    await app.open()
    await isRegistered(app)
  })

  const dialogs = [
    {
      tab: 'Club',
      open: (page: Page) => page.getByTestId('button.friendInvite').click(),
      content: '[data-testid="modal.friendInvite"]',
    },
    {
      tab: 'Codes',
      open: (page: Page) => page.getByRole('button', { name: '10 % im Webshop' }).click(),
      content: '[data-testid="modal.promoCodes"]',
    },
    {
      tab: 'Profil',
      async open(page: Page) {
        await page.getByTestId('input.birthday').click()
        await page.getByTestId('datePicker.input').fill('1994-03-31')
      },
      content: '[data-testid="datePicker.input"][value="1994-03-31"]',
    },
  ]
  for (const { tab, open, content } of dialogs) {
    test(`tapping a push message hides the dialog in the tab "${tab}" until the customer goes back`, async ({ app, page }) => {
      const dialog = page.locator(content)
      await page.getByRole('tab', { name: tab }).click()
      await open(page)
      await expect(dialog).toBeVisible()
      await send(app, 'tap')
      await expect(reward(page)).toBeVisible()
      await expect(dialog).toHaveCount(0)
      await back(page).click()
      await expect(dialog).toBeVisible()
    })
  }

  test('tapping a push message closes a dialog of the header, but not a form that the customer is filling in', async ({
    app,
    page,
  }) => {
    const opener = (name: string) => page.getByTestId(name).filter({ visible: true })
    const dialog = page.getByTestId('modal')
    await page.getByRole('tab', { name: 'Codes' }).click()
    for (const name of ['locations.openMap', 'account.openModal']) {
      await opener(name).click()
      await expect(dialog).toBeVisible()
      await send(app, 'tap')
      await expect(reward(page)).toBeVisible()
      await expect(dialog).toHaveCount(0)
      await back(page).click()
    }

    await opener('account.openModal').click()
    await dialog.getByTestId('account.edit').click()
    await dialog.getByTestId('input.first_name').fill('Milena')
    await send(app, 'tap')
    await expect(page.getByTestId('reward.details')).toBeAttached()
    await expect(dialog.getByTestId('input.first_name')).toHaveValue('Milena')
    await dialog.getByTestId('modal.close').click()
    await expect(reward(page)).toBeVisible()
  })
})

for (const [kind, steps] of Object.entries(logins)) {
  test.describe(`with the ${kind} login`, () => {
    test.use({ build: kind === 'classic' ? classicLogin : {} })

    test('customers who tap a push message while signed out see the linked reward after the login', async ({ app, page }) => {
      await send(app, 'initial')
      await app.open()
      await followLogin(page, steps)
      await expect(page.getByTestId('reward.details')).toBeVisible()
      await page.reload()
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
      await page.waitForTimeout(1000)
      await expect(page.getByTestId('reward.details')).toBeHidden()
    })
  })
}

test("customers can log out even if the push service doesn't respond", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await isRegistered(app)
  await page.evaluate(() => {
    ;(globalThis as any).dev.push.hangs = true
  })
  await page.getByRole('tab', { name: 'Abmelden' }).click()
  await expect(page.getByTestId('genericAuthScreen.login_screen_0')).toBeVisible()
})

test.describe(() => {
  test.use({ serverOptions: { settings: { firebase: { enable_custom_permission_dialogue: true } } } })

  test('the question about push messages fits on small phones', async ({ app, page }) => {
    await page.setViewportSize({ width: 320, height: 568 })
    await app.signIn('mila')
    await app.open()
    await expect(page.getByText('Wir halten dich immer auf dem neuesten Stand')).toBeInViewport({ ratio: 1 })
  })

  for (const [how, decline] of [
    ['decline push messages', (page: Page) => page.getByTestId('pushDialog.later').click()],
    [
      'close the question about push messages without an answer',
      // On a busy machine, the question may appear before it reacts to the key.
      (page: Page) =>
        expect(async () => {
          await page.keyboard.press('Escape')
          await expect(page.getByTestId('pushDialog')).toBeHidden({ timeout: 1000 })
        }).toPass(),
    ],
  ] as const) {
    test(`customers who ${how} aren't asked again after a reload`, async ({ app, page }) => {
      await app.signIn('mila')
      await app.open()
      await expect(page.getByTestId('pushDialog')).toBeVisible()
      await decline(page)
      await expect(page.getByTestId('pushDialog')).toBeHidden()
      await app.control('DELETE', 'requests')
      await page.reload()
      await expect(page.getByTestId('genericProfile.points')).toBeVisible()
      await isRegistered(app)
      await expect(page.getByTestId('pushDialog')).toBeHidden()
    })
  }
})

test.describe('in a release build', () => {
  test.use({ build: { release: true, application: { configuration_updates: { enabled: true } } } })

  test("a link only shows the client's unpublished changes if the customer agrees", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open(`/?data=${encodeURIComponent('{"open_type":"enable_draft_mode_for_app_editor_v2"}')}`)
    const alert = page.getByRole('alertdialog')
    await expect(alert).toContainText('Vorschau Modus starten')
    await alert.getByRole('button', { name: 'Abbrechen' }).click()
    await expect(alert).toBeHidden()
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/draft[^"]*":"true/i)
  })
})
