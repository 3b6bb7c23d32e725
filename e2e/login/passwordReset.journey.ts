import { intercept } from '../loyalty/loyaltyTest'
import { expect, test, testedLanguages } from './loginTest'

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('customers can request a new password by email, and correct a mistyped address', async ({ app, page, login }) => {
      await app.open()
      await login.openEmailLogin()
      await login.field('email').fill('mila@dorva.exmaple')
      await page.getByRole('link', { name: texts.emailLoginScreen.forgotPasswordText }).click()

      const email = page.getByLabel(texts.passwordResetScreen.emailPlaceholder)
      const reset = page.getByRole('button', { name: texts.passwordResetScreen.buttonText })
      await expect(email).toHaveValue('mila@dorva.exmaple')
      await expect(page.getByRole('heading', { name: 'Dorva', exact: true }).filter({ visible: true })).toBeVisible()
      const refusal = { match: 'POST clients/*', status: 400, body: { code: 'NO_EMAIL_FOUND' }, times: 1 }
      await app.control('POST', 'rules', refusal)
      for (const _status of [400, 200]) {
        await reset.click()
        await login.answerAlert(texts.passwordResetScreen.noEmailFoundErrorTitle)
      }
      await expect(email).toHaveValue('mila@dorva.exmaple')

      await email.fill('mila@dorva.example')
      await reset.dblclick()
      await login.answerAlert(texts.passwordResetScreen.successTitle)
      const typed = page.getByLabel(texts.emailLoginScreen.placeholderEmail, { exact: true })
      await expect(typed).toHaveValue('mila@dorva.exmaple')
      const sent = (await app.requests()).filter(({ path }) => path.includes('request-password-reset'))
      expect(sent).toHaveLength(3)
    })
  })
}

test("a late response to the request for a new password doesn't take the customer to another screen", async ({
  app,
  page,
  login,
}) => {
  const { emailLoginScreen, passwordResetScreen } = testedLanguages[0]!.texts
  const request = await intercept(page, 'POST', /request-password-reset/)
  await app.open()
  await login.openEmailLogin()
  await login.field('email').fill('mila@dorva.example')
  await page.getByRole('link', { name: emailLoginScreen.forgotPasswordText }).click()
  await page.getByRole('button', { name: passwordResetScreen.buttonText }).click()
  await expect(page.getByLabel(passwordResetScreen.emailPlaceholder)).not.toBeEditable()
  await page.goBack()
  await login.fill({ password: 'halb getippt' })
  await request.pass()
  await login.answerAlert(passwordResetScreen.successTitle)
  await login.expectFilled({ email: 'mila@dorva.example', password: 'halb getippt' })
})
