import { clients, customStep } from '../clients'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, type Flow, german, statusesOf, test, testedLanguages } from './flowTest'

const email = 'ida@dorva.example'
const person = {
  'register_screen_0.first_name': 'Ida',
  'register_screen_0.last_name': 'Kern',
  'register_screen_0.password': 'kaffee-mit-milch',
}
const { errorMessages } = german

/** Fills in all steps of the registration, but doesn't press the last button. */
async function fillSteps(flow: Flow) {
  await flow.identify(email)
  await flow.fill(person)
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Linz')
  await flow.next().click()
  await flow.page.getByRole('checkbox').click()
}

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('new customers register in three steps, and missing fields are marked', async ({ app, page, flow }) => {
      const { loginFlow } = texts
      const next = flow.next(loginFlow.nextButtonText)
      // New accounts on the development server start with version 2 of the terms. The app has to send the consent to version 3.
      await app.control('PATCH', 'settings', { auth: { current_tos_version: 3 } })
      await app.open()
      await page.getByTestId('login_screen_0.button.main').click()
      await flow.input('login_screen_1.identifier').fill(email)
      await next.click()
      await expect(page.getByText(loginFlow.entryRegisterScreenTitle, { exact: true })).toBeVisible()
      await expect(page.getByText(/ 1\/3$/)).toBeVisible()
      await next.click()
      await flow.answerAlert(texts.errorMessages.emptyFields)
      await expect(page.getByText(texts.fieldMissing)).toHaveCount(3)

      await flow.fill(person)
      await expect(page.getByText(texts.fieldMissing)).toHaveCount(0)
      await next.click()
      await flow.input('register_screen_1.city').fill('Linz')
      await next.click()
      await expect(page.getByText(/ 3\/3$/)).toBeVisible()
      await next.click()
      await flow.answerAlert(texts.errorMessages.tosMissing)
      await page.getByRole('checkbox', { name: texts.groupedRegisterScreen.tosDescription }).click()
      await next.dblclick()
      await expect(flow.app).toBeVisible()
      expect(await statusesOf(app, 'POST /users/create/')).toEqual([201])
      const profile = await app.control('PATCH', 'users/ida', {})
      expect(profile).toMatchObject({
        email,
        first_name: 'Ida',
        last_name: 'Kern',
        address: { city: 'Linz' },
        accepted_tos_version: 3,
      })
      await flow.expectNoTraceOf('kaffee-mit-milch')
    })
  })
}

test('customers can go back and forward during the registration without losing what they have typed', async ({
  app,
  page,
  flow,
}) => {
  await app.open()
  await flow.identify(email)
  await flow.fill(person)
  await flow.next().click()
  await flow.input('register_screen_1.city').fill('Linz')
  await flow.back.click()
  await flow.expectFilled(person)
  await flow.input('register_screen_0.first_name').fill('Ada')
  await page.goBack()
  await expect(flow.input('login_screen_1.identifier')).toHaveValue(email)
  await flow.next().click()
  await flow.expectFilled({ ...person, 'register_screen_0.first_name': 'Ada' })
  await flow.next().click()
  await flow.expectFilled({ 'register_screen_1.city': 'Linz' })

  // Returning to the first screen clears the password, but nothing else.
  for (const screen of ['register_screen_0', 'login_screen_1', 'login_screen_0']) {
    await page.goBack()
    await expect(flow.screen(screen)).toBeVisible()
  }
  await page.getByTestId('login_screen_0.button.main').click()
  await expect(flow.input('login_screen_1.identifier')).toHaveValue(email)
  await flow.next().click()
  await flow.expectFilled({ ...person, 'register_screen_0.first_name': 'Ada', 'register_screen_0.password': '' })
})

test('a failed registration shows the reason, without losing what the customer has typed', async ({
  app,
  page,
  context,
  flow,
}) => {
  await app.open()
  await fillSteps(flow)

  await app.control('POST', 'rules', { match: 'POST users/create', status: 400, body: { code: 'INVALID_PASSWORD' }, times: 1 })
  await flow.next().click()
  await flow.answerAlert(errorMessages.invalidPassword)
  await context.setOffline(true)
  await flow.next().click()
  await flow.answerAlert('Keine Internetverbindung')
  await context.setOffline(false)
  await flow.back.click()
  await flow.expectFilled({ 'register_screen_1.city': 'Linz' })
  await flow.back.click()
  await flow.expectFilled(person)
  await expect(page.getByText(errorMessages.invalidPassword)).toBeVisible()
})

test("if signing in fails right after the registration, a retry doesn't create a second account", async ({ app, page, flow }) => {
  await app.open()
  await fillSteps(flow)
  await app.control('POST', 'rules', { match: 'GET users/profile', status: 503, body: {}, times: 1 })
  await flow.next().click()
  await flow.answerAlert(errorMessages.unexpectedError)

  const tryWith = async (password: string) => {
    for (const _ of [2, 1]) await flow.back.click()
    await flow.input('register_screen_0.password').fill(password)
    for (const _ of [1, 2]) await flow.next().click()
    await page.getByRole('checkbox').click()
    await flow.next().click()
  }
  await tryWith('tee-mit-zitrone')
  await flow.answerAlert(errorMessages.hasFirstPassword)
  await tryWith('kaffee-mit-milch')
  await expect(flow.app).toBeVisible()
  expect(await statusesOf(app, 'POST /users/create/')).toEqual([201, 400])
})

for (const course of [
  'the response is lost',
  'the request is processed after the app has given up',
  'the page is reloaded before the response',
]) {
  test(`if ${course}, a registration still creates only one account`, async ({ app, page, flow }) => {
    await app.open()
    await fillSteps(flow)
    const request = await intercept(page, 'POST', /users\/create/)
    await flow.next().click()
    await request.isSent()
    if (course === 'the request is processed after the app has given up') await request.lose()
    await request.process()
    if (course === 'the page is reloaded before the response') {
      await page.reload()
      await flow.identify(email)
      await flow.input('login_screen_2.password').fill('kaffee-mit-milch')
    } else {
      if (course === 'the response is lost') await request.lose()
      await flow.answerAlert('Keine Internetverbindung')
    }
    await flow.next().click()
    await expect(flow.app).toBeVisible()
    expect(await statusesOf(app, 'POST /users/create/')).toEqual([201])
  })
}

test('customers who register without a password can sign in with a code if the response is lost', async ({ app, page, flow }) => {
  const { screens } = clients.customStepsWithoutGender
  const register_screen_1 = customStep({ actionType: 'PERFORM_EMAIL_REGISTER' }, 'city')
  await app.control('PATCH', 'settings', { navigation: { screens: { ...screens, register_screen_1 } } })
  await app.open()
  await page.getByRole('button', { name: 'Zur Anmeldung' }).click()
  await flow.input('login_screen_1.identifier').fill(email)
  await flow.next().click()
  await flow.fill({ 'custom.first_name': 'Ida', 'custom.last_name': 'Kern' })
  await flow.next().click()
  await flow.fill({ 'custom.city': 'Linz' })
  await app.loseResponse('POST', /users\/create/)
  await flow.next().click()
  await flow.answerAlert('Keine Internetverbindung')
  await flow.next().click()
  await flow.answerAlert(german.loginFlow.codeOffer.message, german.otpScreen.getOtpButtonText)
  await page.getByTestId('auth.input.code').fill('123456')
  await expect(flow.app).toBeVisible()
  expect(await app.control('PATCH', 'users/ida', {})).toMatchObject({ first_name: 'Ida', has_password: false })
})

test('customers can fill in the registration and go back in browsers that lack newer functions', async ({ app, page, flow }) => {
  await page.addInitScript(() => {
    Reflect.deleteProperty(URL, 'canParse')
    Reflect.deleteProperty(Element.prototype, 'checkVisibility')
  })
  await app.open()
  await fillSteps(flow)
  await flow.back.click()
  await expect(flow.input('register_screen_1.city')).toHaveValue('Linz')
})

test('customers can register using only the keyboard', async ({ app, page, flow }) => {
  const type = (text: string) => page.keyboard.type(text)
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key)
  }
  /** Presses the Tab key until it reaches an element with this label. */
  const tabTo = async (name: string) => {
    for (let left = 12; left; left--) {
      await press('Tab')
      const label = await page.evaluate(
        () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent,
      )
      if (label?.startsWith(name)) return
    }
    throw new Error(`never reached: ${name}`)
  }
  await app.open()
  await expect(flow.screen('login_screen_0')).toBeVisible()
  const began = Date.now()
  await tabTo(german.loginFlow.entryButtonText)
  await press('Enter')
  await expect(flow.input('login_screen_1.identifier')).toBeFocused()
  await type(email)
  await press('Enter')
  await expect(flow.screen('register_screen_0')).toBeVisible()
  await tabTo('Vorname')
  await type('Ida')
  await press('Tab')
  await type('Kern')
  await press('Tab')
  await type('kaffee-mit-milch')
  await press('Enter')
  await expect(flow.screen('register_screen_1')).toBeVisible()
  await tabTo('Ort')
  await type('Linz')
  await press('Enter')
  await expect(flow.screen('register_screen_2')).toBeVisible()
  await tabTo(german.groupedRegisterScreen.tosDescription)
  await press('Space')
  await tabTo(german.loginFlow.nextButtonText)
  await press('Enter')
  await expect(flow.app).toBeVisible()
  expect(Date.now() - began).toBeLessThan(60_000)
})
