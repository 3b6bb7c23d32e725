import { documentWithTabs, entry, themePicker, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, statusesOf, test, testedLanguages } from './loginTest'

const optional = { editable: true, show_in_app: true, ask_after_login: true }
const settings = { auth: { attributes: { gender: optional, birthday: optional, country: optional } } }
const typed = {
  email: 'mila@dorva.example',
  emailRepeat: 'mila@dorva.example',
  firstName: 'Ida',
  lastName: 'Kern',
  password: 'kaffee-mit-milch',
  // The sample client requires the city.
  city: 'Linz',
}

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('if the email address is already in use, the registration returns to its first step', async ({ app, page, login }) => {
      await app.control('PATCH', 'settings', settings)
      await app.open()
      await page.getByRole('button', { name: texts.registerButtonText, exact: true }).click()
      const next = page.getByTestId('button.submit')
      await next.click()
      await login.answerAlert(texts.errorMessages.emptyFields)
      await login.fill({ ...typed, city: '' })
      await next.click()
      await login.answerAlert(texts.errorMessages.emptyFields)
      await login.fill(typed)
      await next.click()

      await login.field('gender').click()
      await page.getByText(texts.registerScreen.genderFemaleText, { exact: true }).click()
      await login.field('birthday').click()
      await page.locator('input[type=date]').fill('1994-03-31')
      await page.getByRole('button', { name: texts.vrelDatePicker.confirmButtonText }).click()
      await login.field('countryPicker').click()
      await page.getByLabel(texts.countryPicker.placeholder).fill(texts.countries.AT.toLowerCase())
      await page.getByTestId('country.AT').click()

      await next.click()
      await page.getByRole('button', { name: texts.tosModalRejectText }).click()
      await next.click()
      await login.acceptTerms()
      await login.answerAlert(texts.errorMessages.userAlreadyExists)
      await login.expectFilled(typed)

      await login.fill({ email: 'ida@dorva.example', emailRepeat: 'ida@dorva.example' })
      await next.click()
      await expect(login.field('birthday')).toHaveText('31.03.1994')
      await expect(login.field('countryPicker')).toContainText(texts.countries.AT)
      await next.click()
      // The box for the terms is still ticked. `acceptTerms` would untick it.
      await page.getByTestId('tosModal.acceptButton').dblclick()
      await expect(login.app).toBeVisible()
      await login.expectNoTraceOf(typed.password)
      expect(await statusesOf(app, 'POST /users/create/')).toEqual([400, 201])
    })
  })
}

test('customers can go back during the registration without losing what they have typed', async ({ app, page, login }) => {
  await app.control('PATCH', 'settings', settings)
  await app.open()
  await page.getByTestId('auth.registerButton').click()
  await login.fill(typed)
  await expect(login.field('password')).toHaveAttribute('autocomplete', 'new-password')
  await page.getByTestId('button.submit').click()
  await expect(login.field('birthday')).toBeVisible()
  const back = page.getByRole('button', { name: 'Zurück' }).filter({ visible: true })
  await back.click()
  await login.expectFilled(typed)

  await page.getByTestId('button.submit').click()
  await expect(login.field('birthday')).toBeVisible()
  // Goes back with the browser's button, which does the same as Android's back button.
  await page.goBack()
  await login.expectFilled(typed)
  await back.click()
  await expect(page.getByTestId('auth.registerButton')).toBeVisible()
})

test('customers see why their registration failed, and can retry', async ({ app, page, context, login }) => {
  await app.open()
  await page.getByTestId('auth.registerButton').click()
  await login.fill(typed)
  const submit = async () => {
    await page.getByTestId('button.submit').click()
    await page.getByTestId('tosModal.acceptButton').click()
  }
  await page.getByTestId('button.submit').click()
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.rejectButton').click()

  const { errorMessages } = testedLanguages[0]!.texts
  const errors: [object, string][] = [
    [{ code: 'INVALID_EMAIL' }, errorMessages.invalidEmail],
    [{ code: 'INVALID_PASSWORD' }, errorMessages.invalidPassword],
    [{ code: 'GENDER_REQUIRED' }, errorMessages.genderRequired],
    [{ code: 'UNVERIFIED_EMAIL' }, errorMessages.unverifiedEmail],
    [{ email: ['Diese Adresse nimmt keine Post an.'] }, 'Diese Adresse nimmt keine Post an.'],
    [{ code: 'SOMETHING_NEW' }, errorMessages.unexpectedError],
  ]
  for (const [data, text] of errors) {
    await app.control('POST', 'rules', { match: 'POST users/create', status: 400, body: { ...data, data }, times: 1 })
    await submit()
    await login.answerAlert(text)
    await login.expectFilled(typed)
    if ('email' in data) await expect(login.field('email')).toHaveAttribute('aria-invalid', 'true')
  }
  // The form has added this field after the error "GENDER_REQUIRED", although the client's settings don't require it.
  await expect(login.field('gender')).toBeVisible()
  await context.setOffline(true)
  await submit()
  await login.answerAlert('Keine Internetverbindung')
  await login.expectFilled(typed)
})

test("if the server requires one of the client's custom fields, the form asks for it", async ({ app, page, login }) => {
  await app.open()
  await page.getByTestId('auth.registerButton').click()
  await login.fill({ ...typed, email: 'ida@dorva.example', emailRepeat: 'ida@dorva.example' })
  await page.getByTestId('button.submit').click()
  const body = { custom_fields: [{ nickname: ['Pflichtfeld.'] }] }
  await app.control('POST', 'rules', { match: 'POST users/create', status: 400, body, times: 1 })
  await login.acceptTerms()
  await login.answerAlert('Name auf dem Becher: Pflichtfeld.')
  await login.fill({ nickname: 'Ida' })
  await page.getByTestId('button.submit').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await expect(login.app).toBeVisible()
  const { custom_fields } = await app.control('PATCH', 'users/ida', {})
  expect(custom_fields).toContainEqual({ key: 'nickname', value: 'Ida' })
})

test("if signing in fails right after the registration, a retry doesn't create a second account", async ({
  app,
  page,
  login,
}) => {
  await app.open()
  await page.getByTestId('auth.registerButton').click()
  await login.fill({ ...typed, email: 'ida@dorva.example', emailRepeat: 'ida@dorva.example' })
  await page.getByTestId('button.submit').click()
  await app.control('POST', 'rules', { match: 'GET users/profile', status: 503, body: {}, times: 1 })
  await login.acceptTerms()
  await login.answerAlert(testedLanguages[0]!.texts.errorMessages.unexpectedError)
  await page.getByTestId('button.submit').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await expect(login.app).toBeVisible()
  expect(await statusesOf(app, 'POST /users/create/')).toEqual([201])
  expect(await statusesOf(app, 'POST /users/token/')).toEqual([200])
})

test('customers who reload the page while registering can register again, and are signed in to the same account', async ({
  app,
  page,
  login,
}) => {
  const register = async () => {
    await page.getByTestId('auth.registerButton').click()
    await login.fill({ ...typed, email: 'ida@dorva.example', emailRepeat: 'ida@dorva.example' })
    await page.getByTestId('button.submit').click()
    await login.acceptTerms()
  }
  await app.open()
  const request = await intercept(page, 'POST', /users\/create/)
  await register()
  await request.isSent()
  await request.process()
  await page.reload()
  await register()
  await login.answerAlert(testedLanguages[0]!.texts.registerScreen.knownAccountMessage)
  await expect(login.app).toBeVisible()
})

for (const [form, screen] of [
  ['a registration form', 'RegisterScreen'],
  ['a registration form whose fields are grouped', 'GroupedRegisterScreen'],
]) {
  test.describe(`with ${form}`, () => {
    const document = documentWithTabs([themePicker(), entry('Mitmachen', `tarvik.auth.${screen}`)])
    test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

    test("customers are taken to the app's first tab after registering", async ({ app, page, login }) => {
      await app.open()
      await page.getByRole('tab', { name: 'Mitmachen' }).click()
      await expect(login.field('email')).toBeVisible()
      const email = 'ida@dorva.example'
      await login.answerQuestions({ ...typed, email, emailRepeat: email })
      expect(await statusesOf(app, 'POST /users/create/')).toEqual([201])
    })
  })
}
