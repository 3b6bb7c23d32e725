import { linkTo } from '../account/accountTest'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, german, samplePassword, test, testedLanguages } from './flowTest'

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('customers can sign in with their password, and correct a wrong one', async ({ app, page, flow }) => {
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

test('customers can sign in with a code by email instead of a password', async ({ app, page, flow }) => {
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

test('customers who cancel a slow login link can still type the code from the same email', async ({ app, page, flow }) => {
  await page.route(/magic-link/, () => undefined)
  await app.open()
  await flow.identify('nora@dorva.example')
  const code = page.getByTestId('auth.input.code')
  await expect(code).toBeVisible()
  const link = `https://dorva.example${linkTo({ token: 'magic-nora', tosAccepted: true })}`
  await page.evaluate(address => (globalThis as any).dev.receivedLinks.open(address), link)
  await page.getByTestId('magicLink.cancel').click()
  await expect(code).toBeVisible()
})

test('a typed password is cleared when the email address changes', async ({ app, flow }) => {
  await app.open()
  await flow.identify('mila@dorva.example')
  await flow.input('login_screen_2.password').fill(samplePassword)
  await flow.back.click()
  await flow.input('login_screen_1.identifier').fill('jonas@dorva.example')
  await flow.next().click()
  await expect(flow.input('login_screen_2.password')).toHaveValue('')
})

test('a response that arrives after the customer has gone back is ignored', async ({ app, page, flow }) => {
  await app.open()
  const check = await intercept(page, 'POST', /check-identifier/)
  await flow.identify('mila@dorva.example')
  await check.isSent()
  await flow.back.click()
  const response = page.waitForResponse(/check-identifier/)
  await check.pass()
  await response
  await page.waitForTimeout(500)
  await expect(flow.screen('login_screen_0')).toBeVisible()
  await expect(flow.screen('login_screen_2')).toHaveCount(0)
})

test('if the connection is lost during the login, customers can retry without typing their password again', async ({
  app,
  context,
  flow,
}) => {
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
