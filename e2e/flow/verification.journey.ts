import { threeCountries } from '../../dev/api/features/controls/samples'
import { expect, german, samplePassword, test } from './flowTest'

const onlyBirthday = { city: { required: false }, birthday: { required: true } }

test('a customer whose profile lacks a required field is only asked for that field', async ({ app, page, flow }) => {
  await app.control('PATCH', 'settings', { auth: { attributes: onlyBirthday } })
  await app.open()
  await flow.identify('lena@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.next().click()

  const step = flow.screen('register_screen_0')
  await expect(step.getByText(german.loginFlow.entryVerificationScreenTitle)).toBeVisible()
  await expect(step.getByText(/\*$/)).toHaveText([`${german.loginFlow.labels.birthday}*`])
  await expect(flow.back).toHaveCount(0)
  await flow.next().click()
  await flow.answerAlert(german.errorMessages.birthdayInFuture)
  await page.getByRole('button', { name: german.loginFlow.verificationModeLogoutButton.alertOkButtonText }).click()
  const stay = german.loginFlow.verificationModeLogoutButton.alertCancelButtonText
  await flow.answerAlert(german.loginFlow.verificationModeLogoutButton.alertMessage, stay)

  await flow.input('register_screen_0.birthday').click()
  await page.locator('input[type=date]').fill('1994-03-31')
  await page.getByRole('button', { name: german.vrelDatePicker.confirmButtonText }).click()
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 500, body: {}, times: 1 })
  await flow.next().click()
  await flow.answerAlert(german.errorMessages.unexpectedError)
  await expect(flow.input('register_screen_0.birthday')).toContainText('31.03.1994')
  await expect(flow.back).toHaveCount(0)
  await flow.next().click()
  await expect(flow.app).toBeVisible()
  expect(await app.control('PATCH', 'users/lena', {})).toMatchObject({ birthday: '1994-03-31' })
})

test('if the profile of a signed-in customer lacks several fields, the app asks for them step by step', async ({
  app,
  page,
  flow,
}) => {
  const settings = { current_tos_version: 3, attributes: { birthday: { required: true } } }
  await app.control('PATCH', 'settings', { auth: settings })
  await app.signIn('lena')
  await app.open()
  await flow.input('register_screen_0.birthday').click()
  await page.locator('input[type=date]').fill('1994-03-31')
  await page.getByRole('button', { name: german.vrelDatePicker.confirmButtonText }).click()
  await flow.next().click()
  await expect(page.getByText('Schritt 2/3')).toBeVisible()
  await flow.input('register_screen_1.city').fill('Graz')
  await flow.back.click()
  await expect(flow.input('register_screen_0.birthday')).toContainText('31.03.1994')
  await flow.next().click()
  await expect(flow.input('register_screen_1.city')).toHaveValue('Graz')
  await flow.next().click()
  await page.getByRole('checkbox').click()
  await flow.next().click()
  await expect(flow.app).toBeVisible()
  expect(await app.control('PATCH', 'users/lena', {})).toMatchObject({ address: { city: 'Graz' }, accepted_tos_version: 3 })
})

test('customers whose session has ended while they complete their profile are only asked to sign in again', async ({
  app,
  page,
  flow,
}) => {
  await app.signIn('lena')
  await app.open()
  await flow.input('register_screen_1.city').fill('Linz')
  await app.control('POST', 'rules', { match: 'GET users/validate-session', status: 200, body: { valid: false } })
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 401, body: { detail: 'Invalid token.' } })
  await flow.next().click()
  await flow.answerAlert(german.validateSession.alertTitle)
  await expect(page.getByTestId('login_screen_0.button.main')).toBeVisible()
})

for (const { name, asked, match } of [
  { name: 'paul', asked: ['consent'], match: 'POST users/accept-tos' },
  { name: 'lena', asked: ['city'], match: 'PATCH users/profile' },
]) {
  test(`a customer who is asked for the ${asked[0]} can sign in even if the server doesn't save the answer`, async ({
    app,
    flow,
  }) => {
    await app.control('POST', 'rules', { match, status: 200, body: {} })
    await app.open()
    await flow.identify(`${name}@dorva.example`)
    await flow.input('login_screen_2.password').fill(samplePassword)
    await flow.next().click()
    await expect(flow.screen('login_screen_2')).toHaveCount(0)
    expect(await flow.answerSteps()).toEqual(asked)
  })
}

for (const way of ['password', 'code by email']) {
  test(`customers who accept the terms on the client's first screen don't have to accept them again after their ${way}`, async ({
    app,
    page,
    flow,
  }) => {
    const actionData =
      way === 'password'
        ? { screen: 'tarvik.auth.GenericAuthScreen', params: { configurationKey: 'login_screen_1' } }
        : { screen: 'tarvik.auth.OTPScreen' }
    const button = { name: 'Button', props: { text: 'Los', tosRequired: true, actionType: 'NAVIGATE_TO_MODAL', actionData } }
    await app.control('PATCH', 'settings', { navigation: { screens: { login_screen_0: { components: [button] } } } })
    await app.open()
    await page.getByRole('button', { name: 'Los' }).click()
    await page.getByTestId('tosModal.checkbox').click()
    await page.getByTestId('tosModal.acceptButton').click()
    if (way === 'password') {
      // New phone numbers usually have to accept the terms here.
      await flow.input('login_screen_1.identifier').fill('06601234567')
      await flow.next().click()
      await expect(flow.screen('phone_auth_confirmation')).toBeVisible()
      await flow.back.click()
      await flow.input('login_screen_1.identifier').fill('paul@dorva.example')
      await flow.next().click()
      await flow.input('login_screen_2.password').fill(samplePassword)
      await flow.next().click()
    } else {
      await page.getByTestId('auth.input.email').fill('paul@dorva.example')
      await page.getByTestId('otp.request').click()
      await page.getByTestId('auth.input.code').fill('123456')
    }
    await expect(flow.app).toBeVisible()
    expect(await app.control('PATCH', 'users/paul', {})).toMatchObject({ accepted_tos_version: 2 })
  })
}

test('a phone number that belongs to another customer is marked as an error', async ({ app, flow }) => {
  await app.control('PATCH', 'settings', { auth: { attributes: { phone: { required: true } } } })
  await app.control('PATCH', 'users/mila', { profile: { phone_number: '' } })
  await app.control('POST', 'rules', {
    match: 'PATCH users/profile',
    status: 400,
    body: { code: 'USER_ALREADY_EXISTS' },
    times: 1,
  })
  await app.signIn('mila')
  await app.open()
  await flow.input('register_screen_0.phone').fill('06601234567')
  await flow.next().click()
  await flow.answerAlert(german.errorMessages.phoneNumberTaken)
  await expect(flow.input('register_screen_0.phone')).toHaveAttribute('aria-invalid', 'true')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
})

test('a customer with neither an email address nor a phone number is asked for an email address', async ({ app, flow }) => {
  await app.control('PATCH', 'users/jonas', { profile: { email: '' } })
  await app.signIn('jonas')
  await app.open()
  await flow.input('register_screen_0.email').fill('jonas@dorva.example')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
})

test('if customers have to answer several questions after the login, these appear one by one', async ({ app, page, flow }) => {
  const notificationpreferences = { is_email_verified: false, is_phone_number_verified: false }
  await app.control('PATCH', 'users/emil', { profile: { address: { city: '' }, notificationpreferences } })
  await app.open()
  await flow.identify('emil@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Graz')
  await flow.next().click()
  await expect(page.getByTestId('screen.emailVerification')).toBeVisible()
  await app.control('PATCH', 'users/emil', { profile: { notificationpreferences: { is_email_verified: true } } })
  await page.getByTestId('button.reload').click()
  await page.getByLabel(german.customerIdPlaceholder).fill('4711')
  await page.getByRole('button', { name: german.userMergeScreen.mergeButtonText }).click()
  await expect(flow.app).toBeVisible()
  await page.reload()
  await expect(flow.app).toBeVisible()
})

test('a customer with a blocked account can only sign out', async ({ app, page, flow }) => {
  await app.open()
  await flow.identify('frida@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.next().click()
  await expect(page.getByText(german.fraudScreen.multipleDevicesUsedDescription)).toBeVisible()
  await page.getByRole('button', { name: german.fraudScreen.logoutButtonText }).click()
  await expect(flow.screen('login_screen_0')).toBeVisible()
})

test('if an answer makes another field required, the customer is asked for that field, too', async ({ app, flow }) => {
  const city_code = { required_conditions: [{ key: 'user.gender', allowed_values: ['female'] }] }
  await app.control('PATCH', 'settings', { auth: { attributes: { gender: { required: true }, city_code } } })
  await app.control('PATCH', 'users/lena', { profile: { gender: '', address: { city: '', city_code: '' } } })
  await app.signIn('lena')
  await app.open()
  await flow.screen('register_screen_0').getByRole('radio', { name: 'Weiblich' }).click()
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Wien')
  await flow.next().click()
  await flow.input('register_screen_1.city_code').fill('1070')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
})

test('signed-in customers whose email address has another account can change to that account with a code', async ({
  app,
  page,
  flow,
}) => {
  await app.control('PATCH', 'settings', { auth: { attributes: { email: { required: true } } } })
  await app.control('PATCH', 'users/theo', { relationship: { points: 300 } })
  await app.signIn('theo')
  await app.open()
  await flow.input('register_screen_0.email').fill('jonas@dorva.example')
  await flow.next().click()
  await flow.answerAlert(german.loginFlow.codeOffer.message, german.otpScreen.getOtpButtonText)
  await page.getByTestId('auth.input.code').fill('123456')
  // The points stay in the other account.
  await page.getByTestId('globalModal.primary').click()
  await expect(flow.app).toBeVisible()
  expect(await page.evaluate(() => localStorage['app-20417:tarvik.auth.session'])).toContain('tok-jonas')
})

test('customers who change their country while the app asks for missing data keep what they have typed', async ({
  app,
  page,
  flow,
}) => {
  await app.control('PATCH', 'settings', { auth: { setup_screen: { ...threeCountries, guess_country: true } } })
  await app.control('PATCH', 'users/lena', { profile: { address: { country: 'DE' } } })
  await app.control('POST', 'rules', { match: 'GET users/geolocate-ip', delay: 3000 })
  await page.addInitScript(() => localStorage.setItem('current_country', '{"cca2":"DE","name":"Deutschland"}'))
  await app.signIn('lena')
  await app.open()
  await flow.input('register_screen_1.city').fill('Linz')
  await flow.answerAlert(german.gussedCountryAlert.title, german.gussedCountryAlert.confirmButtonText)
  await page.getByTestId('setup.confirm').click()
  await expect(page.getByTestId('screen.setup')).toHaveCount(0)
  await expect(flow.input('register_screen_1.city')).toHaveValue('Linz')
})
