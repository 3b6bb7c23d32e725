import type { Route } from '@playwright/test'
import { classicLogin } from '../app'
import { expect, german, statusesOf, test, testedLanguages } from './loginTest'

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('customers have to fill in an empty required field before the app opens', async ({ app, page, login }) => {
      await app.signIn('lena')
      await app.open()
      const city = page.getByLabel(texts.cityPlaceholder)
      const save = page.getByTestId('button.submit')
      await save.click()
      await login.answerAlert(texts.errorMessages.emptyFields)
      await expect(page.getByTestId('button.header.back').filter({ visible: true })).toHaveCount(0)
      await city.fill('Linz')
      const errors: [number, object, string][] = [
        [503, {}, texts.errorMessages.unexpectedError],
        [400, { data: { address: [{ city: ['Linz?'] }] } }, 'Linz?'],
      ]
      for (const [status, body, text] of errors) {
        await app.control('POST', 'rules', { match: 'PATCH users/profile', status, body, times: 1 })
        await save.click()
        await login.answerAlert(text)
        await expect(city).toHaveValue('Linz')
      }
      await save.dblclick()
      await expect(login.app).toBeVisible()
      expect(await statusesOf(app, 'PATCH /users/profile/')).toEqual([503, 400, 200])
    })

    test('customers have to accept new terms before the app opens, or log out', async ({ app, page, login }) => {
      await app.signIn('paul')
      await app.open()
      await page.getByTestId('button.submit').click()
      await login.answerAlert(texts.logoutAlertMessage, texts.logoutAlertCancel)
      await page.getByTestId('auth.input.tosCheckbox').click()
      await page.getByTestId('button.submit').click()
      await expect(login.app).toBeVisible()
      await page.reload()
      await expect(login.app).toBeVisible()
    })

    test('customers have to verify their email address before the app opens', async ({ app, page, login }) => {
      await app.signIn('oskar')
      await app.open()
      const reload = page.getByRole('button', { name: texts.emailVerificationScreen.buttonText })
      await reload.click()
      await login.answerAlert(texts.emailVerificationScreen.notVerifiedTitle)
      await expect(login.app).toBeHidden()
      await page.getByRole('button', { name: texts.emailVerificationScreen.emailButtonText.highlighted }).dblclick()
      await login.alert.getByRole('button').click()
      await reload.click()
      await expect(login.app).toBeVisible()
      expect(await statusesOf(app, 'POST /users/request-email-activation/')).toEqual([200])
    })

    test('a customer with a blocked account can only sign out', async ({ app, page }) => {
      await app.signIn('frida')
      await app.open()
      await expect(page.getByText(texts.fraudScreen.multipleDevicesUsedDescription)).toBeVisible()
      await expect(page.getByRole('button').filter({ visible: true })).toHaveText([texts.fraudScreen.logoutButtonText])
      await page.getByRole('button', { name: texts.fraudScreen.logoutButtonText }).dblclick()
      await expect(page.getByTestId('auth.loginButton')).toBeVisible()
      expect(await statusesOf(app, 'POST /users/logout/')).toEqual([200])
    })

    test('customers can merge an older account into the current one by entering its customer number', async ({
      app,
      page,
      login,
    }) => {
      await app.signIn('emil')
      await app.open()
      const number = page.getByLabel(texts.customerIdPlaceholder)
      const connect = page.getByRole('button', { name: texts.userMergeScreen.mergeButtonText })
      await expect(page.getByTestId('button.skip')).toHaveText(texts.userMergeScreen.skipButtonText)
      const tryNumber = async (text: string, answer: string) => {
        await number.fill(text)
        await connect.click()
        await login.answerAlert(answer)
        await expect(number).toHaveValue(text)
      }
      const body = { customer_id: ['Die Nummer hat sieben Stellen.'] }
      await app.control('POST', 'rules', { match: 'POST users/merge', status: 400, body })
      await tryNumber('47', 'Die Nummer hat sieben Stellen.')
      await app.control('DELETE', 'rules')
      await tryNumber('4712', texts.errorMessages.notMatching)
      await tryNumber('1000123', texts.errorMessages.passwordAlreadySet)
      await app.control('PATCH', 'users/emil', { profile: { is_mergeable: false } })
      await tryNumber('4711', texts.errorMessages.mergingNotEnabled)
      await app.control('PATCH', 'users/emil', { profile: { is_mergeable: true } })
      await connect.dblclick()
      await expect(login.app).toBeVisible()
      expect(await statusesOf(app, 'POST /users/merge/')).toHaveLength(5)
    })
  })
}

const outOfOrder = (route: Route) => route.fulfill({ status: 503, body: 'Out of order' })

test('customers whose account has been unlocked only have to return to the app. Until then, the block holds', async ({
  app,
  page,
  login,
}) => {
  const block = page.getByTestId('screen.fraud')
  await app.signIn('frida')
  await app.open()
  await expect(block).toBeVisible()
  let failures = 0
  await page.route('**/users/profile/*', route => {
    failures += 1
    return outOfOrder(route)
  })
  await app.leaveAndReturn()
  await expect.poll(() => failures).toBe(2)
  await expect(block).toBeVisible()
  await page.unroute('**/users/profile/*')
  await app.control('PATCH', 'users/frida', { profile: { fraud_status: '' } })
  await app.leaveAndReturn()
  await expect(login.app).toBeVisible()
})

const slides = [{ title: 'Willkommen', description: 'Sammle Sterne' }]
for (const [gate, screen, { customer = '', application = {}, device_login = {} }] of [
  ['the unverified email address', 'screen.emailVerification', { customer: 'oskar' }],
  ['the blocked account', 'screen.fraud', { customer: 'frida' }],
  [
    'the notice about maintenance',
    'screen.maintenance',
    { customer: 'mila', application: { maintenance_mode: { enabled: true } } },
  ],
  ['the introduction', 'screen.onboarding', { application: { onboarding_slides: slides } }],
  ['the consent', 'screen.consent', { device_login: { enabled: true } }],
] as const) {
  test.describe(() => {
    test.use({ build: { auth: { ...classicLogin.auth, device_login } } })

    test(`the back button doesn't lead past ${gate}`, async ({ app, page }) => {
      await app.control('PATCH', 'settings', { application })
      if (customer) await app.signIn(customer)
      await app.open()
      await expect(page.getByTestId(screen)).toBeVisible()
      // The app only notices "back" once the customer has pressed something. Before that, "back" leaves the page.
      await page.keyboard.press('Tab')
      await page.goBack()
      await expect(page.getByText('Den Zurück-Button doppelt klicken')).toBeVisible()
      await expect(page.getByTestId(screen)).toBeVisible()
      await page.goBack()
      await expect(page).toHaveURL('about:blank')
    })
  })
}

test('customers can skip questions that the client has made optional', async ({ app, page, login }) => {
  const screens = { emailVerificationScreen: { props: { skippableDaysAmount: 100_000 } } }
  await app.control('PATCH', 'settings', { navigation: { screens } })
  await app.control('PATCH', 'users/oskar', { profile: { is_mergeable: true } })
  await app.signIn('oskar')
  await app.open()
  await page.getByRole('button', { name: 'Überspringen' }).click()
  await page.getByRole('button', { name: 'Später' }).click()
  await expect(login.app).toBeVisible()
})

test('if the session has ended, customers can copy an answer before they sign in again', async ({ app, login }) => {
  await app.signIn('lena')
  await app.open()
  await login.field('city').fill('Linz')
  await app.control('POST', 'rules', { match: 'GET users/validate-session', status: 200, body: { valid: false } })
  await app.control('POST', 'rules', { match: 'PATCH users/profile', status: 401, body: { detail: 'Invalid token.' } })
  for (const button of [german.validateSession.backToText, german.loginButtonText]) {
    await login.page.getByTestId('button.submit').click()
    await login.answerAlert(german.validateSession.alertTitle, button)
  }
  await expect(login.page.getByTestId('auth.loginButton')).toBeVisible()
})

test("customers have to accept the terms only once, even if the server doesn't save their consent", async ({
  app,
  page,
  login,
}) => {
  await app.control('POST', 'rules', { match: 'POST users/accept-tos*', status: 200, body: {} })
  await app.signIn('paul')
  await app.open()
  await page.getByTestId('auth.input.tosCheckbox').click()
  await page.getByTestId('button.submit').click()
  await expect(login.app).toBeVisible()
  await page.reload()
  await expect(login.app).toBeVisible()
  // The app asks again when the terms change or another field becomes required.
  await app.control('PATCH', 'settings', { auth: { current_tos_version: 7 } })
  await page.reload()
  await page.getByTestId('auth.input.tosCheckbox').click()
  await page.getByTestId('button.submit').click()
  await expect(login.app).toBeVisible()
  await app.control('PATCH', 'settings', { auth: { attributes: { street: { required: true } } } })
  await app.control('PATCH', 'users/paul', { profile: { address: { street: '' } } })
  await page.reload()
  await expect(login.field('street')).toBeVisible()
})

test('a phone number that belongs to another customer is marked as an error', async ({ app, page, login }) => {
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
  await login.field('phone').fill('06601234567')
  await page.getByTestId('button.submit').click()
  await login.answerAlert(german.errorMessages.phoneNumberTaken)
  await expect(login.field('phone')).toHaveAttribute('aria-invalid', 'true')
  await expect(page.getByRole('textbox')).toHaveCount(1)
  await page.getByTestId('button.submit').click()
  await expect(login.app).toBeVisible()
})

test.describe(() => {
  const phone = { required_conditions: [{ key: 'user.gender', allowed_values: ['female'] }] }
  test.beforeEach(async ({ app }) => {
    await app.control('PATCH', 'settings', { auth: { attributes: { gender: { required: true }, phone } } })
    await app.control('PATCH', 'users/mila', { profile: { gender: '', phone_number: '' } })
    await app.signIn('mila')
  })

  test('an answer can make another field required', async ({ app, page, login }) => {
    await app.open()
    await login.field('gender').click()
    await page.getByText(german.registerScreen.genderFemaleText, { exact: true }).click()
    await page.getByTestId('button.submit').click()
    await expect(login.field('gender')).toHaveCount(0)
    await login.field('phone').fill('06601234567')
    await page.getByTestId('button.submit').click()
    await expect(login.app).toBeVisible()
  })

  test("customers aren't locked out by a required field that no form contains", async ({ app, login }) => {
    const groups = [{ componentKey: 'about', attributes: [{ key: 'gender' }, { key: 'phone' }] }]
    const components = [{ key: 'about', props: { children: [{ components: [{ props: { key: 'phone' } }] }] } }]
    await app.control('PATCH', 'settings', {
      auth: { register_screen_name: 'GroupedRegisterScreen', signup_steps: [{ groups }] },
      navigation: { screens: { groupedRegisterScreen: { components } } },
    })
    await app.open()
    await expect(login.app).toBeVisible()
  })
})
