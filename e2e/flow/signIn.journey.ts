import { expect, german, samplePassword, spoken, test } from './flowTest'

for (const { language, locale, texts } of spoken) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('a known customer is greeted; a wrong password is refused and stays, the right one opens the app', async ({
      app,
      page,
      flow,
    }) => {
      const { loginFlow, errorMessages } = texts
      await app.open()
      await page.getByRole('button', { name: loginFlow.entryButtonText }).click()
      const identifier = page.getByLabel(`${loginFlow.labels.identifier}*`)
      await expect(identifier).toBeFocused()
      await expect(identifier).toHaveAttribute('autocomplete', 'username')
      await flow.next(loginFlow.nextButtonText).click()
      await flow.answerAlert(errorMessages.invalidIdentifier)
      await identifier.fill('mila@dorva.example')
      await flow.next(loginFlow.nextButtonText).click()

      await expect(page.getByText(loginFlow.userLoginScreenTitle)).toBeVisible()
      const password = page.getByLabel(`${loginFlow.labels.password}*`)
      await expect(password).toHaveAttribute('autocomplete', 'current-password')
      await password.fill('falscher-kaffee')
      await flow.next(loginFlow.nextButtonText).click()
      await flow.answerAlert(errorMessages.invalidCredentials)
      await expect(password).toHaveValue('falscher-kaffee')

      await password.fill(samplePassword)
      await password.press('Enter')
      await expect(flow.app).toBeVisible()
      await flow.expectNoTraceOf('falscher-kaffee', samplePassword)
      await page.reload()
      await expect(flow.app).toBeVisible()
    })
  })
}

test('who has no password gets a code by e-mail; who has one may ask for a code, too', async ({ app, page, flow }) => {
  await app.open()
  await flow.identify('nora@dorva.example')
  const code = page.getByTestId('auth.input.code')
  await expect(page.getByText('nora@dorva.example')).toBeVisible()
  await flow.back.click()
  await flow.input('login_screen_1.identifier').fill('mila@dorva.example')
  await flow.next().click()
  await page.getByRole('link', { name: german.loginFlow.emailOtpButtonText }).click()
  await code.fill('111111')
  await flow.answerAlert(german.otpScreen.verificationErrorMessage)
  await code.fill('123456')
  await expect(flow.app).toBeVisible()
  await flow.expectNoTraceOf('nora@dorva.example')
})

test('a password is not carried over to another address', async ({ app, flow }) => {
  await app.open()
  await flow.identify('mila@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.back.click()
  await flow.input('login_screen_1.identifier').fill('jonas@dorva.example')
  await flow.next().click()
  await expect(flow.input('login_screen_2.password')).toHaveValue('')
})

test('an answer that comes after a step back leads nowhere', async ({ app, page, flow }) => {
  await app.open()
  await app.control('POST', 'rules', { match: 'POST users/check-identifier', delay: 3000 })
  const answer = page.waitForResponse(/check-identifier/)
  await flow.identify('mila@dorva.example')
  await flow.back.click()
  await answer
  await page.waitForTimeout(500)
  await expect(flow.screen('login_screen_0')).toBeVisible()
  await expect(flow.screen('login_screen_2')).toHaveCount(0)
})

test('without a connection nothing typed is lost', async ({ app, context, flow }) => {
  await app.open()
  await flow.identify('mila@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await context.setOffline(true)
  await flow.next().click()
  await flow.answerAlert('Keine Internetverbindung')
  await context.setOffline(false)
  await flow.next().dblclick()
  await expect(flow.app).toBeVisible()
})
