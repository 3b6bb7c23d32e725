import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { expect, german, samplePassword, test } from './flowTest'

const text = (value: unknown) => ({ name: 'Text', props: { text: value } })
const button = (label: string, actionType: string, actionData: object = {}) => ({
  name: 'Button',
  props: { text: label, actionType, actionData },
})
const toStep = (configurationKey: string) => ({ name: 'tarvik.auth.GenericAuthScreen', params: { configurationKey } })

const screens = {
  login_screen_0: {
    components: [
      text('Servus!'),
      { name: 'Hologram', props: { children: [text('Nie zu sehen')] } },
      { name: 'constructor' },
      { name: 'Box', props: { children: 'kein Baum' } },
      { name: 'Select', props: { options: 7 } },
      button('Zur Anmeldung', 'NAVIGATE_TO_MODAL', {
        screen: 'tarvik.auth.GenericAuthScreen',
        params: { configurationKey: 'login_screen_1' },
      }),
      button('Neuigkeiten', 'NAVIGATE_TO_SCREEN', toStep('promo')),
      button('Kaffee kochen', 'BREW_COFFEE'),
    ],
  },
  promo: {
    style: { container: { padding: 20 } },
    components: [text('Neu im Haus'), button('Weiter', 'NAVIGATE_TO_SCREEN', toStep('more'))],
  },
  more: {
    components: [
      text('Noch mehr'),
      button('Im Kreis', 'NAVIGATE_TO_SCREEN', toStep('promo')),
      button('Leer', 'NAVIGATE_TO_SCREEN', toStep('nowhere')),
    ],
  },
}

test('customers can sign in on screens made by the client, even if these contain mistakes', async ({ app, page, flow }) => {
  await app.control('PATCH', 'settings', { navigation: { screens } })
  await app.open()
  await expect(page.getByText('Servus!')).toBeVisible()
  await expect(page.getByText('Nie zu sehen')).toHaveCount(0)
  await page.getByRole('button', { name: 'Kaffee kochen' }).click()
  await flow.answerAlert(german.errorMessages.unexpectedError)

  // These screens link to each other. Opening one a second time returns to it, so "back" never goes in circles.
  await page.getByRole('button', { name: 'Neuigkeiten' }).click()
  await flow.next().click()
  await page.getByRole('button', { name: 'Im Kreis' }).click()
  await expect(page.getByText('Neu im Haus')).toBeVisible()
  await flow.next().click()
  await page.getByRole('button', { name: 'Leer' }).click()
  await page.getByRole('button', { name: german.loginFlow.backButtonText }).filter({ visible: true }).last().click()
  await expect(page.getByText('Noch mehr')).toBeVisible()
  await flow.back.click()
  await flow.back.click()

  // Without this pause, the app would ignore the press as part of a double tap.
  await page.waitForTimeout(400)
  // The client's settings don't contain this step, so the app uses the default one.
  await page.getByRole('button', { name: 'Zur Anmeldung' }).click()
  await flow.input('login_screen_1.identifier').fill('mila@dorva.example')
  await flow.next().click()
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.next().click()
  await expect(flow.app).toBeVisible()
})

test("if the client's first screen only contains unknown components, the app shows the default one", async ({ app, page }) => {
  await app.control('PATCH', 'settings', { navigation: { screens: { login_screen_0: { components: [{ name: 'Hologram' }] } } } })
  await app.open()
  await expect(page.getByTestId('login_screen_0.button.main')).toBeVisible()
})

test("the app opens even if the client's screens don't ask for a required field", async ({ app, flow }) => {
  const register_screen_0 = { components: [{ name: 'VisibilityControl', props: { name: 'name' } }] }
  await app.control('PATCH', 'settings', { navigation: { screens: { ...screens, register_screen_0 } } })
  await app.signIn('lena')
  await app.open()
  await expect(flow.app).toBeVisible()
})

test('a list of options has the name of the field that opened it', async ({ app, page }) => {
  const field = (label: string) => ({
    name: 'Select',
    props: { name: label, label, options: [{ label: `${label} A`, value: 'a' }] },
  })
  const labels = ['Anrede', 'Bundesland']
  const components = [...labels.map(field), button('Zur Anmeldung', 'NAVIGATE_TO_MODAL', toStep('login_screen_1'))]
  await app.control('PATCH', 'settings', { navigation: { screens: { login_screen_0: { components } } } })
  await app.open()
  for (const label of labels) {
    await page.getByRole('button', { name: label }).click()
    const sheet = page.getByRole('dialog', { name: label })
    await sheet.getByText(`${label} A`).click()
    await expect(sheet).toHaveCount(0)
  }
})

test.describe('with tabs for everybody and for customers', () => {
  const forCustomers = { settings: { brivolaAuth: { protected: true } } }
  const screen = 'brivola.theme.ThemePickerScreen'
  const protectedTabs = [entry('Verlauf', screen, forCustomers), entry('Konto', screen, forCustomers)]
  const document = documentWithTabs([themePicker(), entry('Sprache', 'tarvik.auth.SelectLanguageScreen'), ...protectedTabs])
  test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

  test("the client's own button leads visitors from the login back to the tab that they have seen before", async ({
    app,
    page,
  }) => {
    const components = [button('Zur Anmeldung', 'NAVIGATE_TO_MODAL', toStep('login_screen_1')), button('Später', 'NAVIGATE_BACK')]
    await app.control('PATCH', 'settings', { navigation: { screens: { login_screen_0: { components } } } })
    await app.open()
    for (const [tabs, shown] of [
      [['Sprache', 'Verlauf'], 'Sprache'],
      // Before "Konto", there was only the login.
      [['Verlauf', 'Konto'], 'Design'],
    ] as const) {
      for (const name of tabs) await page.getByRole('tab', { name }).click()
      await page.getByRole('button', { name: 'Später' }).click()
      await expect(page.getByRole('tab', { selected: true })).toHaveText(shown)
      await expect(page.getByRole('button', { name: 'Später' })).toBeHidden()
    }
  })
})
