import { documentWithTabs, entry } from '../clientDocument'
import { expect, samplePassword, statusesOf, test, testedLanguages } from './loginTest'

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('customers can sign in with their password, and correct a wrong one', async ({ app, page, login }) => {
      await app.open()
      await login.openEmailLogin()
      const email = page.getByLabel(texts.emailLoginScreen.placeholderEmail, { exact: true })
      const password = page.getByLabel(texts.emailLoginScreen.placeholderPassword)
      const submit = page.getByRole('button', { name: texts.loginButtonText, exact: true })

      // Password managers need these attributes to fill in the fields.
      await expect(email).toHaveAttribute('autocomplete', 'username')
      await expect(password).toHaveAttribute('autocomplete', 'current-password')

      await submit.click()
      await login.answerAlert(texts.errorMessages.emptyFields)
      await email.fill('mila@dorva.example')
      await password.fill('falscher-kaffee')
      await submit.click()
      await login.answerAlert(texts.errorMessages.invalidCredentials)
      await expect(email).toHaveValue('mila@dorva.example')
      await expect(password).toHaveValue('falscher-kaffee')

      await password.fill(samplePassword)
      await password.press('Enter')
      await expect(login.app).toBeVisible()
      await login.expectNoTraceOf('falscher-kaffee')
      await login.expectNoTraceOf(samplePassword)
      await page.reload()
      await expect(login.app).toBeVisible()
    })
  })
}

test('if the connection is lost during the login, customers can retry without typing their password again', async ({
  app,
  context,
  login,
}) => {
  await app.open()
  await login.openEmailLogin()
  await login.field('email').fill('mila@dorva.example')
  await login.field('password').fill(samplePassword)
  await context.setOffline(true)
  await login.field('login').click()
  await login.alert.getByRole('button').click()
  await expect(login.field('password')).toHaveValue(samplePassword)

  await context.setOffline(false)
  await login.field('login').dblclick()
  await expect(login.app).toBeVisible()
  expect(await statusesOf(app, 'POST /users/token/')).toEqual([200])
})

test('customers without a password get a code by email instead', async ({ app, page, login }) => {
  await app.open()
  await login.openEmailLogin()
  await login.field('email').fill('nora@dorva.example')
  await login.field('password').fill('irgendeines')
  await login.field('login').click()
  await expect(page.getByRole('button', { name: 'nora@dorva.example' })).toBeDisabled()
  await login.field('code').fill('123456')
  await expect(login.app).toBeVisible()
})

test.describe('in an app that visitors may open', () => {
  const forCustomers = entry('Verlauf', 'brivola.theme.ThemePickerScreen', { settings: { brivolaAuth: { protected: true } } })
  const document = JSON.stringify(documentWithTabs([entry('Sprache', 'brivola.i18n.SelectLanguageScreen'), forCustomers]))
  const openToAll = JSON.parse(document.replace('"allScreensProtected":true', '"allScreensProtected":false'))
  test.use({ serverOptions: { document: openToAll } })

  test('visitors have to sign in before they can open a protected tab', async ({ app, page, login }) => {
    await app.open()
    await page.getByRole('tab', { name: 'Verlauf' }).click()
    await login.openEmailLogin()
    await login.field('email').fill('mila@dorva.example')
    await login.field('password').fill(samplePassword)
    await login.field('login').click()
    await expect(login.app).toBeVisible()
  })
})
