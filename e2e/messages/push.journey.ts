import { type App, classicLogin, expect, test } from '../app'
import { documentWithTabs, entry, themePicker } from '../clientDocument'

const logout = entry('Abmelden', 'brivola.theme.ThemePickerScreen', { action: 'tarvik.auth.logoutAction' })

test.use({ serverOptions: { document: documentWithTabs([themePicker(), logout]) } })

const notification = { title: 'Heute doppelte Sterne', body: 'Bis 18 Uhr' }
const data = { open_type: 'reward_details', reward_id: '101' }
const send = (app: App, how: string) => app.control('POST', 'push', { how, message: { notification, data } })

/** Waits until the device is registered on the server. Only then does it receive messages. */
const isRegistered = (app: App) =>
  expect(async () => {
    expect((await app.requests()).some(({ path }) => path.includes('fcm-registration-token'))).toBe(true)
  }).toPass()

test('a push message that arrives in the open app is shown, and the customer can open its target', async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await isRegistered(app)
  await send(app, 'foreground')
  const alert = page.getByRole('alertdialog')
  await expect(alert).toContainText('Heute doppelte Sterne')
  await alert.getByRole('button', { name: 'Anzeigen' }).click()
  await expect(page.getByTestId('reward.details')).toBeVisible()
})

test('a push message that starts the app opens its target, and is reported to the server', async ({ app, page }) => {
  await send(app, 'initial')
  await app.signIn('mila')
  await app.open()
  await expect(page.getByTestId('reward.details')).toBeVisible()
  const events = async () => (await app.requests()).filter(({ path }) => path.includes('message-event')).length
  await expect.poll(events).toBe(1)
})

/** The steps of each login: elements to press, or fields with their text. */
const logins = {
  configured: [
    ['login_screen_0.button.main'],
    ['login_screen_1.input.identifier', 'mila@dorva.example'],
    ['login_screen_1.button.identifier_check'],
    ['login_screen_2.input.password', 'sternenkaffee'],
    ['login_screen_2.button.submit'],
  ],
  classic: [
    ['auth.loginButton'],
    ['auth.input.email', 'mila@dorva.example'],
    ['auth.input.password', 'sternenkaffee'],
    ['auth.input.login'],
  ],
}
for (const [kind, steps] of Object.entries(logins)) {
  test.describe(`with the ${kind} login`, () => {
    test.use({ build: kind === 'classic' ? classicLogin : {} })

    test('a push message tapped while signed out opens its target once, after the login', async ({ app, page }) => {
      await send(app, 'initial')
      await app.open()
      for (const [testId, text] of steps) {
        const part = page.getByTestId(testId!).filter({ visible: true })
        if (text) await part.fill(text)
        else await part.click()
      }
      await expect(page.getByTestId('reward.details')).toBeVisible()
      await page.reload()
      await expect(page.getByTestId('screen.themePicker')).toBeVisible()
      await expect(page.getByTestId('reward.details')).toBeHidden()
    })
  })
}

test("a push service that doesn't respond only delays a logout for a moment", async ({ app, page }) => {
  await app.signIn('mila')
  await app.open()
  await isRegistered(app)
  await page.evaluate(() => {
    ;(globalThis as any).dev.push.hangs = true
  })
  await page.getByRole('tab', { name: 'Abmelden' }).click()
  await expect(page.getByTestId('genericAuthScreen.login_screen_0')).toBeVisible({ timeout: 10_000 })
})

test.describe('before the system asks for permission to show push messages', () => {
  test.use({ serverOptions: { settings: { firebase: { enable_custom_permission_dialogue: true } } } })

  test("the client's own question about push messages appears before the system's question, and only once a day", async ({
    app,
    page,
  }) => {
    await app.signIn('mila')
    await app.open()
    await page.getByTestId('pushDialog.later').click()
    await expect(page.getByTestId('pushDialog')).toBeHidden()
    await page.reload()
    await expect(page.getByTestId('genericProfile.points')).toBeVisible()
    await isRegistered(app)
    await expect(page.getByTestId('pushDialog')).toBeHidden()
  })
})

test.describe('in a release build', () => {
  test.use({ build: { release: true, application: { configuration_updates: { enabled: true } } } })

  test("a link only switches to the client's unpublished draft if the customer agrees", async ({ app, page }) => {
    await app.signIn('mila')
    await app.open(`/?data=${encodeURIComponent('{"open_type":"enable_draft_mode_for_app_editor_v2"}')}`)
    const alert = page.getByRole('alertdialog')
    await expect(alert).toContainText('Vorschau Modus starten')
    await alert.getByRole('button', { name: 'Abbrechen' }).click()
    await expect(alert).toBeHidden()
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/draft[^"]*":"true/i)
  })
})
