import type { Page } from '../app'
import { documentWithTabs, entry } from '../clientDocument'
import { clients, customStep } from '../clients'
import { expect, type Flow, german, samplePassword, test } from './flowTest'

test.use({
  build: { auth: { login_flow: { enabled: true }, device_login: { enabled: true } } },
  serverOptions: { document: 'classic' },
})

const { title, message, confirmButtonText, cancelButtonText } = german.deviceLogin.loginConfirmationModal

/** Accepts the terms, which creates an anonymous account, and then opens the registration. */
async function begin(page: Page) {
  await page.getByTestId('consent.accept').click()
  await page.getByTestId('SIGNUP-SLIDE').getByRole('button', { name: 'Registrieren' }).click()
}

/** Opens the app again with the client's new settings, then the registration, and enters an email address there. */
async function reopen(page: Page, flow: Flow, email: string) {
  await page.reload()
  await page.getByTestId('SIGNUP-SLIDE').getByRole('button', { name: 'Registrieren' }).click()
  await flow.input('login_screen_1.identifier').fill(email)
  await flow.next().click()
}

test.beforeEach(async ({ app, page }) => {
  await app.control('PATCH', 'settings', { auth: { current_tos_version: 3 } })
  await app.open()
  await begin(page)
})

test('customers with an anonymous account can refuse new terms by signing out, without losing their data', async ({
  app,
  page,
  flow,
}) => {
  await app.control('PATCH', 'users/device', { profile: { first_name: 'Ida' } })
  await app.control('PATCH', 'settings', { auth: { current_tos_version: 4 } })
  await page.reload()
  const terms = flow.screen('device_login_verification_screen')
  await expect(terms).toBeVisible()
  // The terms can't be skipped. The only way to refuse them is to sign out.
  await expect(flow.back).toHaveCount(0)
  const { alertOkButtonText, alertMessage } = german.loginFlow.verificationModeLogoutButton
  await page.getByRole('button', { name: alertOkButtonText }).click()
  await flow.answerAlert(alertMessage, alertOkButtonText)
  // This button accepts the new terms, and signs the customer in to their old anonymous account.
  await page.getByTestId('consent.accept').click()
  const device = () => app.control('PATCH', 'users/device', {})
  await expect.poll(device).toMatchObject({ first_name: 'Ida', accepted_tos_version: 4 })
  await expect(terms).toHaveCount(0)
})

test('customers with an anonymous account are warned that signing in to another account loses their data', async ({
  page,
  flow,
}) => {
  await flow.input('login_screen_1.identifier').fill('mila@dorva.example')
  await flow.next().click()
  await expect(page.getByText(title, { exact: true })).toBeVisible()
  await expect(page.getByText(message)).toBeVisible()
  await page.getByText(cancelButtonText, { exact: true }).click()
  await expect(page.getByText(message)).toBeHidden()
  await flow.next().click()
  await page.getByRole('button', { name: confirmButtonText }).click()
  await expect(flow.input('login_screen_2.password')).toBeFocused()
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.next().click()
  await expect(page.getByTestId('profile.name')).toHaveText('Mila Berger')
})

test("customers with an anonymous account get no such warning if they sign in by phone, because they don't lose anything", async ({
  app,
  page,
  flow,
}) => {
  await app.control('PATCH', 'users/theo', { profile: { accepted_tos_version: 3 }, relationship: { points: 10 } })
  await app.control('PATCH', 'users/device', { relationship: { points: 40 } })
  await flow.input('login_screen_1.identifier').fill('06601000001')
  await flow.next().click()
  await flow.screen('phone_auth_confirmation').getByRole('textbox').fill('123456')
  await expect(page.getByTestId('profile.name')).toHaveText('Theo Bauer')
  await expect(page.getByTestId('profile.points')).toHaveText('50 Sterne')
})

test('if a login fails, customers stay signed in to their anonymous account', async ({ app, page, flow }) => {
  const session = () => page.evaluate(() => localStorage.getItem('app-20417:tarvik.auth.session'))
  const sessionBefore = await session()
  await flow.input('login_screen_1.identifier').fill('mila@dorva.example')
  await flow.next().click()
  await page.getByRole('button', { name: confirmButtonText }).click()
  await flow.input('login_screen_2.password').fill(samplePassword)
  await app.control('POST', 'rules', { match: 'GET customer-relationships/client/*', status: 503, delay: 1000, times: 1 })
  await flow.next().click()
  await flow.answerAlert(german.errorMessages.unexpectedError)
  await expect(page.getByText('Mila')).toHaveCount(0)
  expect(await session()).toBe(sessionBefore)

  await app.control('POST', 'rules', { match: 'GET users/profile', delay: 2000, times: 1 })
  const profile = page.waitForRequest(/users\/profile/)
  await flow.next().click()
  await profile
  await app.leaveAndReturn()
  await expect(page.getByTestId('profile.name')).toHaveText('Mila Berger')
  await page.reload()
  await expect(page.getByTestId('profile.name')).toHaveText('Mila Berger')
})

test('customers with an anonymous account keep their points when they register, even if the client has custom steps', async ({
  app,
  page,
  flow,
}) => {
  // Only the password is left to ask for in the second step.
  await app.control('PATCH', 'users/device', { relationship: { points: 40 }, profile: { address: { city: 'Linz' } } })
  await app.control('PATCH', 'settings', { navigation: { screens: clients.customStepsWithoutGender.screens } })
  await reopen(page, flow, 'ida@dorva.example')
  await flow.fill({ 'custom.first_name': 'Ida', 'custom.last_name': 'Kern' })
  await flow.next().click()
  await flow.fill({ 'custom.password': 'kaffee-mit-milch' })
  await flow.next().click()
  await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
  await expect(page.getByTestId('profile.points')).toHaveText('40 Sterne')
})

test('customers whose profile was only stored on the device correct it when they register, and need no password', async ({
  app,
  page,
  flow,
}) => {
  const { screens } = clients.customStepsWithoutGender
  const register_screen_1 = customStep({ actionType: 'PERFORM_EMAIL_REGISTER' }, 'city')
  await app.control('PATCH', 'settings', {
    auth: { enabled_anonymous_users: true },
    navigation: { screens: { ...screens, register_screen_1 } },
  })
  await page.evaluate(() => localStorage.setItem('anonymous_user', '{"address":{"city_code":"Wien"}}'))
  await reopen(page, flow, 'ida@dorva.example')
  await flow.fill({ 'custom.first_name': 'Ida', 'custom.last_name': 'Kern' })
  await flow.next().click()
  await flow.fill({ 'custom.city': 'Wien' })
  await flow.next().click()
  await flow.input('register_screen_further_data.city_code').fill('1070')
  await flow.next().click()
  await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
  const address = { city: 'Wien', city_code: '1070' }
  expect(await app.control('PATCH', 'users/device', {})).toMatchObject({ is_device_user: false, has_password: false, address })
})

for (const isRequired of [true, false]) {
  test(`with ${isRequired ? 'a required' : 'an optional'} email address, registering turns an anonymous account into a registered one`, async ({
    app,
    page,
    flow,
  }) => {
    await app.control('PATCH', 'settings', { auth: { user_verification_field_required: isRequired } })
    await reopen(page, flow, 'ida@dorva.example')
    await flow.fill({
      'register_screen_0.first_name': 'Ida',
      'register_screen_0.last_name': 'Kern',
      'register_screen_0.password': 'kaffee-mit-milch',
    })
    await flow.next().click()
    await flow.input('register_screen_1.city').fill('Linz')
    await flow.next().click()
    await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
    const profile = await app.control('PATCH', 'users/device', {})
    expect(profile).toMatchObject({ email: 'ida@dorva.example', is_device_user: false, address: { city: 'Linz' } })

    // Reinstalls the app. The phone only keeps the device's id, which isn't enough to sign in to a registered account, even if the
    // server opens it. The customer has to enter their password, and then the street, which is now required.
    const body = { data: { attributes: { access_token: 'tok-device-1' } } }
    await app.control('POST', 'rules', { match: 'POST users/device-login', body, times: 1 })
    await app.control('PATCH', 'settings', { auth: { attributes: { street: { required: true } } } })
    await page.evaluate(() => {
      for (const key of Object.keys(localStorage)) if (!key.endsWith('device_user')) localStorage.removeItem(key)
    })
    await page.reload()
    await begin(page)
    await flow.input('login_screen_1.identifier').fill('ida@dorva.example')
    await flow.next().click()
    await page.getByRole('button', { name: confirmButtonText }).click()
    await flow.input('login_screen_2.password').fill('kaffee-mit-milch')
    await flow.next().click()
    await flow.input('register_screen_1.street').fill('Landstraße')
    await flow.next().click()
    await expect(page.getByTestId('profile.name')).toHaveText('Ida Kern')
  })
}

test('if a registration fails after the customer has gone back, no error appears', async ({ page, flow }) => {
  await flow.input('login_screen_1.identifier').fill('ida@dorva.example')
  await flow.next().click()
  await flow.fill({
    'register_screen_0.first_name': 'Ida',
    'register_screen_0.last_name': 'Kern',
    'register_screen_0.password': 'kaffee-mit-milch',
  })
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Linz')
  const { promise: hasLeft, resolve: leave } = Promise.withResolvers<void>()
  await page.route('**/users/profile/**', async route => {
    if (route.request().method() === 'GET') return route.fallback()
    await hasLeft
    return route.abort()
  })
  const isSent = page.waitForRequest(request => request.method() !== 'GET' && request.url().includes('/users/profile/'))
  await flow.next().click()
  await isSent
  await flow.back.click()
  await expect(flow.screen('register_screen_0')).toBeVisible()
  const hasFailed = page.waitForEvent('requestfailed')
  leave()
  await hasFailed
  await page.waitForTimeout(500)
  await expect(flow.alert).toHaveCount(0)
})

test.describe('with the profile form in a tab', () => {
  const club = entry('Treueclub', 'tarvik.loyalty.LoyaltyScreen')
  const profile = entry('Profil', 'tarvik.loyalty.EditProfileScreen')
  test.use({ serverOptions: { document: documentWithTabs([club, profile]) } })

  test("what was typed there doesn't end up in the account that the customer then signs in to", async ({ app, page, flow }) => {
    await app.control('PATCH', 'users/mila', { profile: { accepted_tos_version: 3 } })
    await flow.back.click()
    await page.getByRole('tab', { name: 'Profil' }).click()
    const city = page.getByTestId('input.city')
    await city.fill('Graz')
    await page.getByRole('tab', { name: 'Treueclub' }).click()
    await page.getByTestId('SIGNUP-SLIDE').getByRole('button', { name: 'Registrieren' }).click()
    await flow.input('login_screen_1.identifier').fill('mila@dorva.example')
    await flow.next().click()
    await page.getByRole('button', { name: confirmButtonText }).click()
    await flow.input('login_screen_2.password').fill(samplePassword)
    await flow.next().click()
    await expect(page.getByTestId('profile.name')).toHaveText('Mila Berger')
    await page.getByRole('tab', { name: 'Profil' }).click()
    await expect(city).toHaveValue('Wien')
  })
})
