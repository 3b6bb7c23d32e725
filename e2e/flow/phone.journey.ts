import { de } from '../../extensions/tarvik.firebase-phone-auth/app/translations/de'
import { linkTo } from '../account/accountTest'
import { expect, statusesOf, test } from './flowTest'

test('customers can sign in with a code by SMS, and use the same code again if the login fails', async ({ app, flow }) => {
  await app.open()
  await flow.identify('06601000001')
  const code = flow.screen('phone_auth_confirmation').getByRole('textbox')
  await code.fill('000000')
  await flow.answerAlert(de.errorMessages.codeVerificationErrorText)
  await app.control('POST', 'rules', { match: 'POST /api/v2/users/google-signin/', status: 500, times: 1 })
  await code.fill('12345')
  await code.fill('123456')
  await flow.answerAlert(de.errorMessages.loginErrorText)
  await flow.expectNoTraceOf('123456', '6601000001')
  await flow.next().click()
  await expect(flow.app).toBeVisible()
  expect(await statusesOf(app, 'POST /api/v2/users/google-signin/')).toEqual([500, 200])
})

test('on a slow connection, a phone number is also sent with its calling code', async ({ app, page, flow }) => {
  await app.open()
  await expect(page.getByTestId('login_screen_0.button.main')).toBeVisible()
  const isSent = page.waitForRequest(/check-identifier/)
  // From now on, the app's code only arrives after the press.
  await page.route('**/_expo/**/*.js', async route => {
    await isSent
    await route.continue()
  })
  await flow.identify('06601000001')
  await expect(flow.screen('phone_auth_confirmation')).toBeVisible()
})

test('if the phone number is verified automatically, the customer is signed in without entering a code', async ({
  app,
  flow,
}) => {
  await app.control('PATCH', 'users/theo', { profile: { phone_number: '+436601002222' } })
  await app.open()
  await flow.identify('06601002222')
  await expect(flow.app).toBeVisible()
})

test("customers who sign in by phone aren't warned about a second account on their device", async ({ app, flow }) => {
  const body = { is_phone_number: true, phone_number: '+436601000001', is_fraud: true }
  await app.control('POST', 'rules', { match: 'POST users/check-identifier', status: 200, body })
  await app.open()
  await flow.identify('06601000001')
  await flow.screen('phone_auth_confirmation').getByRole('textbox').fill('123456')
  await expect(flow.app).toBeVisible()
})

test("if a customer accepts the terms, this doesn't count for the next customer who signs in", async ({ app, page, flow }) => {
  await app.control('PATCH', 'users/nora', { profile: { accepted_tos_version: 1 } })
  await app.open()
  await flow.identify('06601234567')
  await page.getByTestId('tosModal.checkbox').click()
  await page.getByTestId('tosModal.acceptButton').click()
  await expect(flow.screen('phone_auth_confirmation')).toBeVisible()
  await flow.back.click()
  await flow.input('login_screen_1.identifier').fill('nora@dorva.example')
  await flow.next().click()
  await page.getByTestId('auth.input.code').fill('123456')
  expect(await flow.answerSteps()).toEqual(['consent'])
})

test('an expired login link that contains a phone number leads to the login by phone', async ({ app, page, flow }) => {
  await app.open(linkTo({ token: 'magic-over', phone: '+43 660 1000001', tosAccepted: true }))
  await expect(page.getByTestId('input.phonenumber')).toHaveValue('+43 660 1000001')
  await page.getByTestId('firebase-phone-auth.nextButton').click()
  await page.getByTestId('input.otp').fill('123456')
  await expect(flow.app).toBeVisible()
})
