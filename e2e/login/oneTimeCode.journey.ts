import { documentWithTabs, entry, withSettings } from '../clientDocument'
import { intercept } from '../loyalty/loyaltyTest'
import { expect, statusesOf, test, testedLanguages } from './loginTest'

for (const { language, locale, texts } of testedLanguages) {
  test.describe(`in ${language}`, () => {
    test.use({ locale })

    test('customers can sign in with a code by email, and correct a wrong one', async ({ app, page, login }) => {
      await app.open()
      await page.getByRole('button', { name: texts.optButtonText }).click()
      await page.getByRole('button', { name: texts.tosModalAcceptText }).click()
      await login.answerAlert(texts.tosNotAcceptedAlertText)
      await page.getByTestId('tosModal.checkbox').click()
      await page.getByRole('button', { name: texts.tosModalAcceptText }).click()

      const request = page.getByRole('button', { name: texts.otpScreen.getOtpButtonText })
      await expect(request).toBeDisabled()
      await expect(page.getByRole('heading', { name: 'Dorva', exact: true }).filter({ visible: true })).toBeVisible()
      await login.field('email').fill('jonas@dorva')
      await expect(request).toBeDisabled()
      await login.field('email').fill('mila@dorva.example')
      await request.dblclick()

      const code = page.getByLabel(texts.otpScreen.verificationPlaceholder, { exact: true })
      await expect(code).toHaveAttribute('autocomplete', 'one-time-code')
      await code.fill('654321')
      await login.answerAlert(texts.otpScreen.verificationErrorMessage)
      await expect(code).toHaveValue('654321')
      await code.fill('123456')
      await expect(login.app).toBeVisible()
      await login.expectNoTraceOf('654321')
      await login.expectNoTraceOf('123456')

      expect(await statusesOf(app, 'POST /users/request-otp/')).toEqual([200])
      expect(await statusesOf(app, 'GET /users/verify-otp/')).toEqual([400, 200])
    })
  })
}

test('customers can correct a mistyped email address after they have requested a code', async ({ app, page, login }) => {
  await app.open()
  await page.getByTestId('auth.otpButton').click()
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await login.field('email').fill('mila@dorva.exmaple')
  await app.control('POST', 'rules', { match: 'POST users/request-otp', status: 503, body: {}, times: 1 })
  const request = await intercept(page, 'POST', /request-otp/)
  await login.field('email').press('Enter')
  await expect(login.field('email')).not.toBeEditable()
  await request.pass()
  await login.answerAlert('Beim Senden der E-Mail ist ein Fehler aufgetreten.')
  await login.field('email').press('Enter')
  await page.getByRole('button', { name: 'mila@dorva.exmaple' }).click()
  await expect(login.field('email')).toHaveValue('mila@dorva.exmaple')
})

test.describe("as a client's only login", () => {
  const document = documentWithTabs([entry('Prämien', 'tarvik.loyalty.BountyListScreen')])
  test.use({ serverOptions: { document: withSettings(document, 'tarvik.auth', { allScreensProtected: false }) } })

  test('visitors who press a reward can go back to the list', async ({ app, page, login }) => {
    await app.control('PATCH', 'settings', { auth: { login_screen_name: 'OTPScreen' } })
    await app.open()
    const reward = page.getByTestId('reward.item.101')
    const arrow = page.getByTestId('button.header.back').filter({ visible: true })
    for (const leave of [() => page.goBack(), () => arrow.click()]) {
      await reward.click()
      await expect(login.field('email')).toBeVisible()
      await leave()
      await expect(reward).toBeVisible()
    }
  })
})
